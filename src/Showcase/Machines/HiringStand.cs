using Game.Workshops;

namespace Showcase.Machines;

/// <summary>
/// The hero has a ticket and stays until the porter is hired, who then carries apples from the orchard to the stall.
/// </summary>
public sealed class HiringStand : HomeBuildingExhibit
{
    public override float PictureAfter => 12;

    protected override Vector2 HeroPosition => new(0, -8.4f);

    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingOrchard1", new(-8, -5), 2), ("BuildingPorterPost", new(0, -6), 1), ("BuildingStall1", new(8, -5), 1)];

    protected override void Begin()
    {
        Owner.Earn("Tickets", 1);
        Owner.PileUp(GetRole<OcCollectionZone>("BuildingOrchard1"), "Apple", 10);
    }
}
