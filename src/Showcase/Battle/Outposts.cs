/*
 * Places the hero's helpers, such as the forge and the camps, near the start, and raider buildings
 * with a small band behind them. CreateObjects joins both groups and shares one Squad between the
 * band and the infirmary. The steps search the stage for units at the moment they run, so they
 * also reach units that appeared after the build. They need the Stage that the base class sets in
 * its Build.
 */
using Content.Levels;
using Content.Models;
using Content.Models.Raiders;
using Content.Outposts;
using Game.Battle;
using Game.Units;

namespace Showcase.Battle;

/// <summary>Everything that helps the hero on islands and, behind it, the buildings of the raiders.</summary>
public sealed class Outposts : OutpostExhibit
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Forge weapons", ForgeWeapons, 2),
        new("Offer recruits", OfferRecruits),
    ];

    protected override IEnumerable<(SceneObject Object, Vector2 Position)> CreateObjects(Assets assets)
    {
        var raider = assets.Get<Template<CharacterView>>("Prefabs/Characters/EnemyRaider").Build().Object;
        // The same instance goes to the infirmary and to the band. With two separate squads, the
        // infirmary would refer to a group without this raider.
        var squad = new Squad();
        return
        [
            .. CreateHelpfulObjects(assets),
            .. CreateRaiderBuildings(assets, squad),
            (new SceneObject("Band") { Components = { squad }, Children = { raider } }, new(0, 12)),
        ];
    }

    private void ForgeWeapons()
    {
        // Leaves out enemies and units that are not initialised yet; those get no upgrade, even if
        // they become ready later.
        var units = Stage.FindAll<CharacterView>().FindAll(static unit => unit is { HasInit: true, IsEnemy: false });
        units.ForEach(static unit => unit.UpgradeDamage(0));
    }

    private void OfferRecruits()
    {
        // Picks units by data id, the same "SoldierArcher" that the recruit camp is built with. If
        // the camp gets another kind of soldier, this id must change as well, or the step does
        // nothing.
        var recruits = Stage.FindAll<CharacterView>().FindAll(static unit => unit.CharacterDataId == "SoldierArcher");
        recruits.ForEach(static unit => unit.ReplaceMaterial(Surfaces.Collectable));
    }

    /// <summary>
    /// The watchtower borrows the attack of the character EnemyTowerArcher. That character must
    /// have a MakeAttackSettings function, since calling a null one throws here and stops the whole
    /// build.
    /// </summary>
    private static IEnumerable<(SceneObject Object, Vector2 Position)> CreateRaiderBuildings(Assets assets, Squad squad) =>
    [
        (TestIsland.CreateBuilding(Palisades.Watchtower, health: 200, new OcBuildingAttack
        {
            AttackSetting = assets.Get<CharacterData>("Game/Characters/EnemyTowerArcher").MakeAttackSettings!(),
        }), new(-8, 11)),
        (TestIsland.CreateBuilding(CampGear.Infirmary, health: 200, new OcSquadRepair { Squad = squad }), new(7, 12)),
        (TestIsland.CreateBuilding(ShipKeeps.ShipKeep, health: 400, new OcCastleMainLevel()), new(0, 18)),
    ];

    private static IEnumerable<(SceneObject Object, Vector2 Position)> CreateHelpfulObjects(Assets assets) =>
    [
        (WeaponStand.Build(assets), new(-5, -7)),
        (RecruitCamp.Build(assets, "SoldierArcher", soldierCount: 2), new(5, -8)),
        (Forge.Build(assets), new(-5, 0)),
        (TrainingCamp.Build(assets, ["SoldierMilitia", "SoldierMilitia2", "SoldierMilitia3"], soldierCount: 3), new(2, 0)),
        (SiegeBallista.Build(assets, new Vector3(0, 0, 6), new Vector3(20, 0, 16)), new(8, -2)),
    ];
}
