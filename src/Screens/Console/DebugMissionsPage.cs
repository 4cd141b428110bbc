/*
 * Builds a list of jumps around the current mission, together with switches for the on-screen
 * controls of MissionCompleteService. Each jump ends in GoToMission(int), which keeps the index
 * within the existing missions. The current index is read once per listing, so the entries are
 * relative to the mission at that time.
 */
using Game.Buildings;
using Game.Missions;
using Game.UiViews.Console.Completion;
using Utils;

namespace Game.UiViews.Console;

/// <summary>Jumps to any mission, and shows the parameters of the current one.</summary>
public sealed class DebugMissionsPage(IMissionsController missionsController, IBuildingsProvider buildingsProvider,
    MissionCompleteService missionCompleteService) : IConsolePage
{
    /// <summary>Number of missions that are listed before and after the current one.</summary>
    private const int ListedMissions = 20;

    public string Name => "Missions";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        var currentIndex = missionsController.GetCurrentMissionIndex();
        // The text from the input field is taken as the index to jump to.
        yield return new($"{currentIndex}: {missionCompleteService.GetMissionName()}", GoToMission);
        // Only a mock mission stands in for another one, whose parameters are shown here.
        if (missionsController.CurrentMission is { IsMockMission: true } mission)
            yield return ConsoleEntry.Fact($"Replaces {mission.OriginalMissionParams}");
        // Needs no check at the last mission, because the index is clamped. Clicking again before
        // the entries are rebuilt leads to the same mission.
        yield return new("Next mission", () => GoToMission(currentIndex + 1));
        yield return new("Previous mission", () => GoToMission(currentIndex - 1));

        yield return ConsoleEntry.Switch("Button to complete it", missionCompleteService.IsButtonVisible,
            value => missionCompleteService.IsButtonVisible = value);
        yield return ConsoleEntry.Switch("Parameters on the screen", missionCompleteService.IsNameVisible,
            value => missionCompleteService.IsNameVisible = value);
        yield return new("Show its card and arrow", missionsController.ShowMissionUi);
        yield return new("Hide its card and arrow", missionsController.HideMissionUi);
        yield return new("Log all buildings", LogBuildings);

        // For mission 5 the list starts at 0 and not at -15, and ends at 25 or at the last mission
        // if that comes first.
        var firstIndex = Math.Max(0, currentIndex - ListedMissions);
        for (var i = firstIndex; i <= Math.Min(missionsController.GetMaxMissionIndex(), currentIndex + ListedMissions); i++)
        {
            // The lambda needs its own copy: a for loop has a single variable, so all buttons
            // would otherwise use its final value.
            var index = i;
            yield return new($"Mission {index}", () => GoToMission(index));
        }
    }

    private void GoToMission(string text)
    {
        if (int.TryParse(text, out var index))
            GoToMission(index);
        else
            Log.Error($"'{text}' isn't the number of a mission");
    }

    private void GoToMission(int index) =>
        missionsController.SetNewMissionIndexDebug(Math.Clamp(index, 0, missionsController.GetMaxMissionIndex()));

    private void LogBuildings()
    {
        var table = new TablePrinter("Name", "Level");
        using var _ = buildingsProvider.GetAllBuildings(out var buildings);
        foreach (var building in buildings)
        {
            // Entities without a building view have no id or level to print.
            if (building.HasBuildingView)
                table.Push(building.Building.BuildingData.Id, $"{building.Building.Level}");
        }

        Log.Info($"Buildings table\n{table.Print()}");
    }
}
