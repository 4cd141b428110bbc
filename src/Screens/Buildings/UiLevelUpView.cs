using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The new level of the player, with its reward and what it unlocks.</summary>
public sealed class UiLevelUpView : UiViewCanvasGroup
{
    public Text TextLevel { get; set; } = null!;

    public Text TextReward { get; set; } = null!;

    public UiCurrencyViewBase RewardUiCurrencyViewBase { get; set; } = null!;

    /// <summary>Takes the reward without multiplying it.</summary>
    public Button ButtonNoThanks { get; set; } = null!;

    /// <summary>Shown if there is no reward.</summary>
    public Button ButtonContinue { get; set; } = null!;

    public ButtonRewardSmart ButtonRewardSmart { get; set; } = null!;

    public Text TextButtonRewardCaption { get; set; } = null!;

    public UiCurrencyView CurrencyViewButtonReward { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    public Text TextButtonTicketsCaption { get; set; } = null!;

    public UiCurrencyView CurrencyViewButtonTickets { get; set; } = null!;

    /// <summary>Contains the buildings that the level unlocks, and their heading.</summary>
    public SceneObject RootUnlocked { get; set; } = null!;

    public UiCollection<UiLevelUpUnlockedGenericUpgradeItem> CollectionLevelUpUnlockedGenericUpgradeItem { get; set; } = null!;
}
