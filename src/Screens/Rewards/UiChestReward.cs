using Game.Goods;

namespace Game.UiViews;

/// <summary>A chest, and what it holds.</summary>
public sealed class UiChestReward : UiRewardBase
{
    public UiCurrencyView UiCurrencyView { get; set; } = null!;
}
