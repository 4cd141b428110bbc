using Game.Tables;
using Game.Units;
using Game.Workshops;

namespace Game.Trade;

/// <summary>A building to which porters bring goods.</summary>
/// <param name="unloadPoint">Where porters stand to unload.</param>
/// <param name="isOpen">Whether it takes goods at the moment.</param>
/// <param name="unload">Called in every frame while a porter stands there.</param>
public sealed class PorterDestination(
    Stock stock,
    Transform unloadPoint,
    Func<bool> isOpen,
    Action<CharacterView> unload)
{
    public Vector3 Position => unloadPoint.Position;

    /// <summary>Whether goods are flying to the building.</summary>
    public bool IsBusy => stock.Goods.Any(static good => good.SpendCurrencyTween is not null);

    /// <summary>The goods that the building has space for.</summary>
    public IEnumerable<CurrencyAmount> Wanted => isOpen() ? stock.SpaceLeft : [];

    public bool Takes(CurrencyAmount goods) => isOpen() && stock.HasSpaceFor(goods);

    public void Unload(CharacterView porter) => unload(porter);
}
