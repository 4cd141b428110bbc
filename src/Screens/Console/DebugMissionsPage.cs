using Game.Buildings;
using Game.Missions;
using Game.UiViews.Console.Completion;
using Utils;

namespace Game.UiViews.Console;

/// <summary>Jumps to any mission, and shows the parameters of the current one.</summary>
public sealed class DebugMissionsPage(IMissionsController missions, IBuildingsProvider buildingsProvider,
    MissionCompleteService completion) : IConsolePage
{
    private const int Nearby = 20;

    public string Name => "Missions";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        var current = missions.GetCurrentMissionIndex();
        yield return new($"{current}: {completion.GetMissionName()}", Go);
        if (missions.CurrentMission is { IsMockMission: true } mission)
            yield return ConsoleEntry.Fact($"Replaces {mission.OriginalMissionParams}");
        yield return new("Next mission", () => Go(current + 1));
        yield return new("Previous mission", () => Go(current - 1));
        yield return ConsoleEntry.Switch("Button to complete it", completion.HasButton, value => completion.HasButton = value);
        yield return ConsoleEntry.Switch("Parameters on the screen", completion.HasName, value => completion.HasName = value);
        yield return new("Show its card and arrow", missions.ShowMissionUi);
        yield return new("Hide its card and arrow", missions.HideMissionUi);
        yield return new("Log all buildings", WriteBuildings);
        for (var index = Math.Max(0, current - Nearby); index <= Math.Min(missions.GetMaxMissionIndex(), current + Nearby); index++)
        {
            var target = index;
            yield return new($"Mission {index}", () => Go(target));
        }
    }

    private void Go(string text)
    {
        if (int.TryParse(text, out var index))
            Go(index);
        else
            Log.Error($"'{text}' isn't the number of a mission");
    }

    private void Go(int index) => missions.SetNewMissionIndexDebug(Math.Clamp(index, 0, missions.GetMaxMissionIndex()));

    private void WriteBuildings()
    {
        var table = new TablePrinter("Name", "Level");
        using var lent = buildingsProvider.GetAllBuildings(out var buildings);
        foreach (var building in buildings)
        {
            if (building.HasBuildingView)
                table.Push(building.BuildingView.BuildingView.BuildingData.Id, $"{building.BuildingView.BuildingView.Level}");
        }

        Log.Info($"Buildings table\n{table.Print()}");
    }
}
