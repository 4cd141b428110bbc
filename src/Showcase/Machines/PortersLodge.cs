using Game.Workshops;

namespace Showcase.Machines;

/// <summary>The porter carries wood from the hut to the sawmill. If there is none, he shows what is missing.</summary>
public sealed class PortersLodge : HomeBuildingExhibit
{
    protected override bool IsWide => true;

    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingLumberHut", new(-8, -7), 1), ("BuildingPorters", new(0, -2), 1), ("BuildingSawmill", new(8, -7), 1)];

    public override IEnumerable<ExhibitStep> Steps() =>
        [new("Empty the pile", () => Owner.PileUp(GetRole<OcCollectionZone>("BuildingLumberHut"), "Wood", 0), 8), LevelUpStep()];

    protected override void Begin() => Owner.PileUp(GetRole<OcCollectionZone>("BuildingLumberHut"), "Wood", 12);
}
