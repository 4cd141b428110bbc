namespace Showcase.Machines;

/// <summary>Plots that need another building first. The hero stands at one, so that its sign is visible.</summary>
public sealed class LockedPlots : HomeBuildingExhibit
{
    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingBlacksmithUnlock", new(-5, -6), 0), ("BuildingWeaponsmith", new(5, -6), 0)];

    protected override Vector2 HeroPosition => new(5, -9);
}
