using Game.Goods;
using Game.Tables;
using Game.Units;

namespace Game.Workshops;

/// <summary>Lets the hero deliver goods to a building.</summary>
/// <param name="carrierDelivery">Unloads the goods on the hero's back.</param>
/// <param name="isOpen">Whether the building takes goods now. If null, it always does.</param>
/// <param name="getPrice">Returns the price of goods that are sold there.</param>
public sealed class StockDelivery(
    Stock stock,
    Transform dropPoint,
    CarrierDelivery carrierDelivery,
    Func<bool>? isOpen = null,
    Func<string, long>? getPrice = null) : IGoodsReceiver
{
    public Vector3 Position => dropPoint.Position;

    public bool IsQuick { get; init; }

    public long GetPrice(string currencyId) => getPrice?.Invoke(currencyId) ?? 0;

    public IEnumerable<CurrencyData> AcceptedGoods => isOpen?.Invoke() == false ? [] : stock.AcceptedGoods;

    public IEnumerable<CurrencyAmount> AcceptedAmounts => isOpen?.Invoke() == false ? [] : stock.SpaceLeft;

    public void Unload(CharacterView hero)
    {
        if (isOpen?.Invoke() != false)
            carrierDelivery.Unload(hero, stock, dropPoint);
    }

    public void Receive(CurrencyAmount amount) => stock.Add(amount.Id, amount.Amount);
}
