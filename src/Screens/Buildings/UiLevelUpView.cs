using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>A new level of the player: what it gives, and what it opens.</summary>
public sealed class UiLevelUpView : UiViewCanvasGroup
{
    public Text TextLevel { get; set; } = null!;

    /// <summary>The heading of the reward.</summary>
    public Text TextReward { get; set; } = null!;

    public UiCurrencyViewBase RewardUiCurrencyViewBase { get; set; } = null!;

    /// <summary>Takes the reward as it is.</summary>
    public Button ButtonNoThanks { get; set; } = null!;

    /// <summary>Shown when there is no reward.</summary>
    public Button ButtonContinue { get; set; } = null!;

    public ButtonRewardSmart ButtonRewardSmart { get; set; } = null!;

    public Text TextButtonRewardCaption { get; set; } = null!;

    public UiCurrencyView CurrencyViewButtonReward { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    public Text TextButtonTicketsCaption { get; set; } = null!;

    public UiCurrencyView CurrencyViewButtonTickets { get; set; } = null!;

    public UiCollection<UiLevelUpUnlockedGenericUpgradeItem> CollectionLevelUpUnlockedGenericUpgradeItem { get; set; } = null!;
}
