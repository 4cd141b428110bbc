using Game.Trade;

namespace Showcase.Machines;

/// <summary>
/// Customers fetch goods from the counters and pay at the desk. The hero can bring more goods and collect the money.
/// </summary>
public sealed class MarketHall : HomeBuildingExhibit
{
    public override float PictureAfter => 13;

    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings =>
        [("BuildingMarketHall", new(3.6f, -4.5f), 1), ("BuildingCashier", new(-8, -4.5f), 1)];

    public override IEnumerable<ExhibitStep> Steps() => [new("Fill", Begin, 12), LevelUpStep(6)];

    protected override void Begin()
    {
        foreach (var goods in new[] { "Plank", "Brick", "Cloth" })
            GetRole<OcCounter>("BuildingMarketHall").Stock.Add(goods, 20);
    }
}
