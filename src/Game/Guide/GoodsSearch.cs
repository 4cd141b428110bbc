using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// Whoever asks where a good comes from sees the place, and an arrow leads him there, and on to the next one, until he has
/// enough of it or something else to do.
/// </summary>
public sealed class GoodsSearch(Lazy<IResourceTargetProvider> sources, ITargetIndicatorsController indicators,
    ICurrencyController currencies, ICharactersController characters, IBuildingsProvider buildings, SpareGoods spareGoods,
    SignalBus signalBus)
{
    /// <summary>For less nobody walks to a pile or to the stall.</summary>
    private const int Load = 5;

    private TargetIndicatorBase? _arrow;
    private Transform? _place;
    private IDisposable? _gains;

    public void Begin(string currency, Func<bool> isLacking)
    {
        End();
        PointTo(Find(currency));
        if (_place is null)
            return;
        signalBus.Fire(new SignalMoveCameraToTarget(_place, IsAsked: true));
        _gains = currencies.OnCurrencyChange.AsUnitObservable().Merge(characters.OnStack.AsUnitObservable()).Subscribe(_ =>
        {
            if (isLacking())
                PointTo(Find(currency));
            else
                End();
        });
    }

    public void End()
    {
        _gains?.Dispose();
        PointTo(null);
    }

    /// <summary>His largest pile, or else where the good comes from. Coins come from a bare stall only when he has filled it.</summary>
    private Transform? Find(string currency) => FindPile(currency)
        ?? (currency == GameData.REGULAR_COINS ? FindSale() : null) ?? sources.Value.GetResourceTransformForCurrency(currency);

    private Transform? FindPile(string currency)
    {
        using var _ = buildings.GetCollectionZones(out var owners);
        var (pile, amount) = owners.Select(static owner => owner.BuildingCollectionZone.Data)
            .Select(pile => (pile, Amount: pile.StockZone?.StockFormation?.GetCurrencyAmountsFromLootAnimations()
                .Where(good => good.Id == currency).Sum(static good => good.Amount) ?? 0))
            .MaxBy(static pile => pile.Amount);
        return amount < Load ? null : pile.CollectTriggerZone?.Transform;
    }

    private Transform? FindSale()
    {
        if (buildings.GetTradeTent() is not { BuildingView.BuildingView.Level: > 0, TradeTent.Data: { Stock.Sum: 0 } stall })
            return null;
        return stall.Stock.Kinds.Any(good => spareGoods.Count(good) >= Load) ? stall.CollectTriggerZone?.Transform
            : stall.Stock.Kinds.OrderByDescending(good => currencies.GetAmountWithUpgrade(good.Id))
                .Select(good => Find(good.Id)).FirstOrDefault(static place => place is not null);
    }

    private void PointTo(Transform? place)
    {
        if (place == _place && _arrow.Exists())
            return;
        if (_arrow.Exists())
            _arrow.Object.Destroy();
        (_place, _arrow) = (place, place is null ? null : indicators.CreateIndicatorCommon(place));
        _arrow?.IsLesson = true;
    }
}
