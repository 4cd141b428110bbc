using Content.Buildings;
using Game.Balancing;
using Game.Tables;
using Game.World;

namespace Content.Tests.Rules;

/// <summary>Each castle level announces exactly the buildings that it unlocks.</summary>
public sealed class LevelNews : ContentRule
{
    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var told = gameData.GetDataBase<LevelsData>().LevelsConfigData.Where(static row => row.LevelUpgrades > 0)
            .Select(static row => (Level: row.LevelUpgrades, Building: row.Icon)).ToArray();

        // The cart is left out, as it comes by itself.
        var opened = HomeLooks.All.Keys.Select(id => gameData.GetBuildingData(id)!).SelectMany(static building => building.RequiredBuildings
            .Where(static need => need is { BuildingId: BuildingData.CastleId, Level: > 1 })
            .Select(need => (need.Level, Building: building.Id))).ToArray();
        foreach (var (level, building) in told.Except(opened))
            errors.Add(nameof(LevelsData), 0, "LevelUpgrades", $"level {level} announces {building}, but doesn't unlock it");
        foreach (var (level, building) in opened.Except(told))
            errors.Add(nameof(LevelsData), 0, "LevelUpgrades", $"level {level} unlocks {building}, but doesn't announce it");
    }
}
