using Game.Tables;
using Game.Units;

namespace Game.Goods;

/// <summary>A place where the hero delivers goods, such as a price to be paid, a stock or a shop.</summary>
public interface IGoodsReceiver
{
    /// <summary>Target of the flying goods.</summary>
    Vector3 Position { get; }

    /// <summary>
    /// Whether this is a price. The hero only pays one at a time, even if he stands in several zones, and nothing from his
    /// back. Items that are still flying when he leaves are removed.
    /// </summary>
    bool IsPrice => false;

    /// <summary>Whether all goods of a kind start to fly within a second.</summary>
    bool IsQuick => false;

    /// <summary>Selling price of a single item, or 0 if it isn't sold here.</summary>
    long GetPrice(string currencyId) => 0;

    /// <summary>All currencies that are accepted here, even if there is no space left for them.</summary>
    IEnumerable<CurrencyData> AcceptedGoods => AcceptedAmounts.Select(static amount => amount.Currency!);

    /// <summary>Amounts that are accepted at the moment.</summary>
    IEnumerable<CurrencyAmount> AcceptedAmounts { get; }

    /// <summary>Amount that is still accepted from items that land now.</summary>
    long GetAcceptedAmount(string currencyId) =>
        AcceptedAmounts.FirstOrDefault(amount => amount.Id == currencyId)?.Amount ?? 0;

    /// <summary>Called when goods have landed. They are subtracted from the balance afterwards.</summary>
    void Receive(CurrencyAmount amount);

    /// <summary>Called repeatedly while the hero is here, to unload goods that he carries on his back.</summary>
    void Unload(CharacterView hero)
    {
    }
}
