namespace Showcase.Machines;

/// <summary>
/// Buys all goods of the hero if he steps off the ring and on it again. From the third level on, it opens the market.
/// </summary>
public sealed class Scales : HomeBuildingExhibit
{
    protected override bool IsWide => true;

    protected override Vector2 HeroPosition => new(-2.7f, -10.4f);

    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingScales", new(0, -6), 1)];

    public override IEnumerable<ExhibitStep> Steps() => [LevelUpStep(), LevelUpStep()];

    protected override void Begin() => Owner.Earn("Wood", 40);
}
