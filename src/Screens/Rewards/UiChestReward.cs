using Game.Goods;

namespace Game.UiViews;

/// <summary>Shows a chest and its content.</summary>
public sealed class UiChestReward : UiRewardBase
{
    public UiCurrencyView UiCurrencyView { get; set; } = null!;
}
