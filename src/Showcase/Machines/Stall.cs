using Game.Trade;

namespace Showcase.Machines;

/// <summary>Customers come from their house, queue and pay. If the stall is empty, they show what they want.</summary>
public sealed class Stall : HomeBuildingExhibit
{
    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingHouse1", new(-7, -4), 2), ("BuildingStall1", new(4, -5), 2)];

    public override IEnumerable<ExhibitStep> Steps() => [new("Bring wood", Begin, 8), LevelUpStep()];

    protected override void Begin() => GetRole<OcTradeTent>("BuildingStall1").Stock.Add("Wood", 12);
}
