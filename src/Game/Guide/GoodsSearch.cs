using Game.Goods;
using Game.Units;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// Whoever asks where a good comes from sees the place, and an arrow leads him there, and on to the next one, until he has
/// enough of it or something else to do.
/// </summary>
public sealed class GoodsSearch(Lazy<IResourceTargetProvider> sources, ITargetIndicatorsController indicators,
    ICurrencyController currencies, ICharactersController characters, SignalBus signalBus)
{
    private TargetIndicatorBase? _arrow;
    private Transform? _place;
    private IDisposable? _gains;

    public void Begin(string currency, Func<bool> isLacking)
    {
        End();
        PointTo(sources.Value.GetResourceTransformForCurrency(currency));
        if (_place is null)
            return;
        signalBus.Fire(new SignalMoveCameraToTarget(_place, IsAsked: true));
        _gains = currencies.OnCurrencyChange.AsUnitObservable().Merge(characters.OnStack.AsUnitObservable()).Subscribe(_ =>
        {
            if (isLacking())
                PointTo(sources.Value.GetResourceTransformForCurrency(currency));
            else
                End();
        });
    }

    public void End()
    {
        _gains?.Dispose();
        PointTo(null);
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
