using Game.Goods;
using Game.Units;

namespace Game.Workshops;

/// <summary>A building that porters supply.</summary>
/// <param name="place">Where they stand there.</param>
/// <param name="isOpen">Whether it takes goods at the moment.</param>
/// <param name="unload">Called in every frame in which a porter stands there.</param>
public sealed class PorterGoal(Stock stock, Transform place, Func<bool> isOpen, Action<CharacterView> unload)
{
    public Vector3 Place => place.Position;

    /// <summary>Goods are on their way from a back to the shelves.</summary>
    public bool IsBusy => stock.Goods.Any(static good => good.SpendCurrencyTween is not null);

    /// <summary>What it has room for.</summary>
    public IEnumerable<CurrencyAmount> Wanted => isOpen() ? stock.Room : [];

    public bool Takes(CurrencyAmount goods) => Wanted.Any(want => want.Id == goods.Id && want.Amount >= goods.Amount);

    public void Unload(CharacterView porter) => unload(porter);
}
