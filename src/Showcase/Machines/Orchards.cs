/*
 * Compares two orchards: the first grows fruit from the start, while the second is given 400 plums
 * to show a full pile.
 */
using Game.Workshops;

namespace Showcase.Machines;

/// <summary>Fruit grows until the pile is full.</summary>
public sealed class Orchards : HomeBuildingExhibit
{
    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingOrchard1", new(-5, -6), 1), ("BuildingOrchard2", new(5, -6), 2)];

    public override IEnumerable<ExhibitStep> Steps() => [LevelUpStep()];

    protected override void Begin() => Owner.PileUp(GetRole<OcCollectionZone>("BuildingOrchard2"), "Plum", 400);
}
