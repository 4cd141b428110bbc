using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Base class of the windows that show the result of a battle.</summary>
public abstract class UiBattleResultBase : UiViewCanvasGroup
{
    /// <summary>The currency of which more is given for an advertisement.</summary>
    public const string PriorityRewardCurrency = GameData.REGULAR_COINS;

    /// <summary>Seconds until the first reward appears.</summary>
    public const float SpawnResourcesDelay = 0.5f;

    /// <summary>Seconds between two rewards.</summary>
    public const float SpawnResourceItemDelay = 0.2f;

    /// <summary>Seconds until <see cref="ButtonClose"/> appears. By then, the window has stopped moving.</summary>
    public const float ShowButtonCloseDelay = 0.5f;

    public const float ShowXpDelay = 0.5f;

    /// <summary>Seconds until the bar of the previous experience follows the bar of the new one.</summary>
    public const float ShowSliderDelay = 1.2f;

    public const float SliderAnimationDuration = 1;

    /// <summary>Takes the reward without multiplying it.</summary>
    public Button ButtonClose { get; set; } = null!;

    public ButtonRewardSmart ButtonReward { get; set; } = null!;

    public Text TextButtonRewardGetX { get; set; } = null!;

    public UiCurrencyView CurrencyViewButtonReward { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    public Text TextButtonTicketsGetX { get; set; } = null!;

    public UiCurrencyView CurrencyViewButtonTickets { get; set; } = null!;

    public UiCollection<SlotItemView> CollectionSlotInventoryCells { get; set; } = null!;

    public UiCollection<SlotItemCurrencyView> CollectionSlotCurrencyView { get; set; } = null!;

    public UiStarsView StarsView { get; set; } = null!;

    /// <summary>Progress within the current level: the experience before the battle, and the amount gained.</summary>
    public SceneObject ProgressBarXpRoot { get; set; } = null!;

    public Slider SliderXp { get; set; } = null!;

    public Slider SliderAddXp { get; set; } = null!;

    public Text TextProgressXp { get; set; } = null!;

    public Text TextLevelXp { get; set; } = null!;

    /// <summary>Shown if the player reaches the next level.</summary>
    public SceneObject ProgressBarXpNextLevelRoot { get; set; } = null!;

    /// <summary>The current level. The next one is only reached when the reward is taken.</summary>
    public Text TextNextLevelXp { get; set; } = null!;

    /// <summary>Shown if the player has the highest level.</summary>
    public SceneObject ProgressBarMaxLevel { get; set; } = null!;

    public Text TextMaxLevelXp { get; set; } = null!;
}
