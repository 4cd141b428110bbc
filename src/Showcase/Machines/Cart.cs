namespace Showcase.Machines;

/// <summary>A full cart. With a ticket, the hero only has to wait beside it to get the goods.</summary>
public sealed class Cart : HomeBuildingExhibit
{
    public override float PictureAfter => 4;

    protected override Vector2 HeroPosition => new(0, -8.4f);

    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings => [("BuildingCart", new(0, -6), 3)];

    public override IEnumerable<ExhibitStep> Steps() => [new("Take it", () => Owner.Earn("Tickets", 1), 6)];
}
