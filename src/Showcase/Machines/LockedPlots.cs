namespace Showcase.Machines;

/// <summary>A plot that waits for another building, with a visitor who reads for which.</summary>
public sealed class LockedPlots : MachineExhibit
{
    protected override IEnumerable<(string Id, Vector2 Place, int Level)> Places =>
        [("BuildingBlacksmithUnlock", new(-5, -6), 0), ("BuildingWeaponsmith", new(5, -6), 0)];

    protected override Vector2 Visitor => new(5, -9);
}
