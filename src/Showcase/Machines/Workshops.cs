/*
 * Sets up a sawmill, a kiln and a weaver, each in a different state: the sawmill gets wood to work
 * with, the weaver gets a pile of cloth, and the kiln gets no stone until the first step brings
 * it.
 */
using Game.Workshops;

namespace Showcase.Machines;

/// <summary>Three workshops: one is working, one has no material, and the pile of the third is full.</summary>
public sealed class Workshops : HomeBuildingExhibit
{
    protected override bool IsWide => true;

    protected override Vector2 HeroPosition => new(0, -10);

    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingSawmill", new(-8.6f, -6), 2), ("BuildingKiln", new(0, -2), 2), ("BuildingWeaver", new(8.6f, -6), 2)];

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Bring stone", () => GetRole<OcResourceConverter>("BuildingKiln").Stock.Add("Stone", 20), 4),
        LevelUpStep(),
    ];

    protected override void Begin()
    {
        GetRole<OcResourceConverter>("BuildingSawmill").Stock.Add("Wood", 20);
        Owner.PileUp(GetRole<OcCollectionZone>("BuildingWeaver"), "Cloth", 60);
    }
}
