using Game.Workshops;

namespace Showcase.Machines;

/// <summary>A woodcutter and a shepherd at work, and a quarrier whose pile is full.</summary>
public sealed class Huts : HomeBuildingExhibit
{
    protected override bool IsWide => true;

    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingLumberHut", new(-7.5f, -6), 2), ("BuildingQuarryHut", new(1, -4), 2), ("BuildingShepherd", new(10, -6), 2)];

    public override IEnumerable<ExhibitStep> Steps() => [LevelUpStep()];

    protected override void Begin() => Owner.PileUp(GetRole<OcCollectionZone>("BuildingQuarryHut"), "Stone", 400);
}
