using Game.Units;

namespace Game.Goods;

/// <summary>A place to which the hero brings goods: a price to pay, a stock to fill, a sale.</summary>
public interface ITakesGoods
{
    /// <summary>Where the goods fly.</summary>
    Vector3 Place { get; }

    /// <summary>
    /// What is in the air when the hero leaves still arrives. Places without this are paid one at a time, however many he
    /// stands in.
    /// </summary>
    bool TakesLateItems { get; }

    /// <summary>All of a kind leaves his hands within a second.</summary>
    bool IsQuick => false;

    /// <summary>What one of it brings; 0 where it is no sale.</summary>
    long PriceOf(string good) => 0;

    /// <summary>All that it takes, whether there is room for more or not.</summary>
    IEnumerable<CurrencyData> Kinds => Wanted.Select(static wanted => wanted.Currency!);

    /// <summary>What it would take at the moment.</summary>
    IEnumerable<CurrencyAmount> Wanted { get; }

    /// <summary>So much of what is in the air may land.</summary>
    long StillTakes(string good) => Wanted.FirstOrDefault(wanted => wanted.Id == good)?.Amount ?? 0;

    /// <summary>So much has landed. The hero has it no longer.</summary>
    void Take(CurrencyAmount landed);

    /// <summary>Called again and again: he may have some of it on his back.</summary>
    void Unload(CharacterView hero)
    {
    }
}
