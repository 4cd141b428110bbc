using Game.Workshops;

namespace Showcase.Machines;

/// <summary>Shows all piles. While the hero stands here, the player can have their goods delivered.</summary>
public sealed class Warehouse : HomeBuildingExhibit
{
    protected override Vector2 HeroPosition => new(0, -13);

    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingWarehouse", new(4, -7), 2), ("BuildingOrchard1", new(-5.5f, -7), 2)];

    public override IEnumerable<ExhibitStep> Steps() => [LevelUpStep()];

    protected override void Begin() => Owner.PileUp(GetRole<OcCollectionZone>("BuildingOrchard1"), "Apple", 400);
}
