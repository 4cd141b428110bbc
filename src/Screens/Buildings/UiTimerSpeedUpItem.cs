using Engine.Composition;
using Engine.Ui;
using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Something takes its time, and can be hurried.</summary>
public sealed class UiTimerSpeedUpItem : UiTimeUpdate
{
    /// <summary>Missing where screens are only shown.</summary>
    [Inject]
    private readonly ICurrencyController? _currencies = null;

    [Inject]
    private readonly IAdController? _ads = null;

    public Button ButtonSpeedup { get; set; } = null!;

    protected override void OnUpdate() => ButtonSpeedup.Object.Active = _currencies is null || _ads is null
        || _currencies.CanHurry(_ads, AdPlacement.AdRewardedTimeSkipUpgrade);
}
