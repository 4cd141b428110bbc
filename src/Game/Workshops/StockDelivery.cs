using Game.Goods;
using Game.Units;

namespace Game.Workshops;

/// <summary>The hero fills the stock of a building.</summary>
/// <param name="carriers">Empties his back.</param>
/// <param name="isOpen">Without it the building takes goods whenever they fit.</param>
/// <param name="prices">For goods that are sold there.</param>
public sealed class StockDelivery(Stock stock, Transform place, CarrierDelivery carriers,
    Func<bool>? isOpen = null, Func<string, long>? prices = null) : ITakesGoods
{
    public Vector3 Place => place.Position;

    public bool TakesLateItems => true;

    public bool IsQuick { get; init; }

    public long PriceOf(string good) => prices?.Invoke(good) ?? 0;

    public IEnumerable<CurrencyData> Kinds => isOpen?.Invoke() == false ? [] : stock.Kinds;

    public IEnumerable<CurrencyAmount> Wanted => isOpen?.Invoke() == false ? [] : stock.Room;

    public void Unload(CharacterView hero)
    {
        if (isOpen?.Invoke() != false)
            carriers.Unload(hero, stock, place);
    }

    public void Take(CurrencyAmount landed) => stock.Add(landed.Id, landed.Amount);
}
