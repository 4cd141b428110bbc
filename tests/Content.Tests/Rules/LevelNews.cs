/*
 * Builds two lists of pairs, each with a castle level and a building: one from the announcements
 * in the level table, one from the castle levels that buildings require. It then reports the pairs
 * that are in only one list. Buildings that require just castle level 1 aren't expected to be
 * announced.
 */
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
        var announced = gameData.GetDataBase<LevelsData>().LevelsConfigData.Where(static row => row.LevelUpgrades > 0)
            .Select(static row => (Level: row.LevelUpgrades, Building: row.Icon)).ToArray();

        // The cart is left out, as it comes by itself.
        var unlocked = (
            from building in HomeLooks.All.Keys.Select(id => gameData.GetBuildingData(id)!)
            from need in building.RequiredBuildings
            where need is { BuildingId: BuildingData.CastleId, Level: > 1 }
            select (need.Level, Building: building.Id)).ToArray();

        // Level and building are compared together, so a building announced at level 3 but
        // unlocked at 4 gives two errors, one from each loop.
        foreach (var (level, building) in announced.Except(unlocked))
            errors.Add(nameof(LevelsData), 0, "LevelUpgrades", $"level {level} announces {building}, but doesn't unlock it");
        foreach (var (level, building) in unlocked.Except(announced))
            errors.Add(nameof(LevelsData), 0, "LevelUpgrades", $"level {level} unlocks {building}, but doesn't announce it");
    }
}
