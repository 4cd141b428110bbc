using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>How a battle on an island has ended.</summary>
public abstract class UiBattleResultBase : UiViewCanvasGroup
{
    /// <summary>The currency that is multiplied.</summary>
    public const string PriorityRewardCurrency = GameData.REGULAR_COINS;

    /// <summary>Takes the reward as it is.</summary>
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

    /// <summary>Experience within the level: what there was, and what the battle adds.</summary>
    public SceneObject ProgressBarXpRoot { get; set; } = null!;

    public Slider SliderXp { get; set; } = null!;

    public Slider SliderAddXp { get; set; } = null!;

    public Text TextProgressXp { get; set; } = null!;

    public Text TextLevelXp { get; set; } = null!;

    /// <summary>Shown when the battle is enough for the next level.</summary>
    public SceneObject ProgressBarXpNextLevelRoot { get; set; } = null!;

    public Text TextNextLevelXp { get; set; } = null!;

    /// <summary>Shown when there is no next level.</summary>
    public SceneObject ProgressBarMaxLevel { get; set; } = null!;

    public Text TextMaxLevelXp { get; set; } = null!;

    /// <summary>Seconds until the gains appear.</summary>
    public const float SpawnResourcesDelay = 0.5f;

    /// <summary>Seconds between two of them.</summary>
    public const float SpawnResourceItemDelay = 0.2f;

    /// <summary>By then the sheet has come to rest: what costs nothing doesn't wait for long.</summary>
    public const float ShowButtonCloseDelay = 0.5f;

    public const float ShowXpDelay = 0.5f;

    /// <summary>Seconds until the old experience follows the new.</summary>
    public const float ShowSliderDelay = 1.2f;

    public const float SliderAnimationDuration = 1;
}
