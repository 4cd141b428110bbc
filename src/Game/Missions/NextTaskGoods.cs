using System.Globalization;
using Engine.Composition;
using Game.Buildings;
using Game.Goods;
using Game.Saves;
using Game.Tables;

namespace Game.Missions;

/// <summary>
/// Whoever brings apples to a stall doesn't want to sell the wood for which he is asked next: what the next building of his
/// tasks costs stays with him.
/// </summary>
public sealed class NextTaskGoods(TaskGoods taskGoods, GameData gameData, IGameDataController gameDataController,
    IBuildingsProvider buildings, OpenSteps openSteps) : IInitialize
{
    public void Initialize() => taskGoods.Later = PriceOf;

    private long PriceOf(string good)
    {
        // Until a reward is taken the task that is done counts as the player's own.
        var rows = gameData.GetDataBase<MissionsData>().MissionsDatas
            .Skip(gameDataController.CurrentGameData.MissionIndex).Take(2).ToArray();
        return IsToBeSold(good, rows) ? 0 : rows.Select(FindBuilding).OfType<GameEntity>()
            .SelectMany(openSteps.PriceOf).Where(price => price.Id == good).Select(static price => price.Amount)
            .DefaultIfEmpty().Max();
    }

    private static bool IsToBeSold(string good, MissionData[] rows) => rows is [var task, ..] && task.ParamY == good
        && task.MissionType is MissionTypes.SpendXResOfTypeYInZ or MissionTypes.SpendXResOfTypeYInZTutorial;

    /// <summary>Null for other tasks, and if all is paid.</summary>
    private GameEntity? FindBuilding(MissionData row)
    {
        var level = row.MissionType switch
        {
            MissionTypes.BuildBuildingX => 1,
            MissionTypes.UpgradeBuildingXToLevelY => int.Parse(row.ParamY, CultureInfo.InvariantCulture),
            _ => 0,
        };
        return level > 0 && buildings.GetBuildingEntityByBuildingDataId(row.ParamX) is { } building
            && building.BuildingView.BuildingView is { HasBuildProcess: false, HasUpgradeProcess: false } view
            && view.Level < level && (view.Level == 0 ? building.HasBuildTrigger : building.HasUpgradeTrigger)
                ? building : null;
    }
}
