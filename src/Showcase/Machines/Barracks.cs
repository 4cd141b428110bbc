namespace Showcase.Machines;

/// <summary>Soldiers leave the barracks one by one and line up. Higher levels train more and better ones.</summary>
public sealed class Barracks : HomeBuildingExhibit
{
    protected override bool IsWide => true;

    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingBarracks1", new(-10.4f, -6), 1), ("BuildingBarracks2", new(-2, -3), 2), ("BuildingBarracks3", new(8, -6), 3)];

    public override IEnumerable<ExhibitStep> Steps() => [LevelUpStep(seconds: 9)];
}
