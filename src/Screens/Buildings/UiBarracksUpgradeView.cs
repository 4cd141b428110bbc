using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The squad of a barracks, and what its next level costs.</summary>
public sealed class UiBarracksUpgradeView : UiViewCanvasGroup
{
    public Text TextCaption { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    /// <summary>The first levels can be had in other ways too.</summary>
    public UiPriceButton ButtonUpgrade { get; set; } = null!;

    public UiPriceButton ButtonUpgradeHugeNormal { get; set; } = null!;

    /// <summary>Each fourth level is a step to be proud of.</summary>
    public UiPriceButton ButtonUpgradeHuge { get; set; } = null!;

    public ButtonRewardSmart ButtonUpgradeFree { get; set; } = null!;

    public ButtonRewardSmart ButtonUpgradeFreeCoins { get; set; } = null!;

    public Button ButtonUpgradeTickets { get; set; } = null!;

    public Button ButtonUpgradeTicketCoins { get; set; } = null!;

    /// <summary>What the two buttons for coins give.</summary>
    public IReadOnlyList<UiCurrencyView> CurrencyViewCoins { get; set; } = [];

    public Transform SpawnPointSquad { get; set; } = null!;

    /// <summary>From a place in the squad to the ground there.</summary>
    public Func<Vector3, Vector3> OnGround { get; set; } = null!;

    public UiCollection<UiView> CollectionStars { get; set; } = null!;

    /// <summary>Seconds between two stars after an upgrade.</summary>
    public const float StarShowDuration = 0.5f;

    public Text TextSquadPower { get; set; } = null!;

    /// <summary>How strong the squad of the next level is.</summary>
    public Text TextNextPower { get; set; } = null!;

    /// <summary>There is such a squad.</summary>
    public SceneObject RootNextPower { get; set; } = null!;

    /// <summary>There is no next level.</summary>
    public SceneObject MaxRankRoot { get; set; } = null!;

    /// <summary>Another building comes first.</summary>
    public SceneObject MaxLvlRoot { get; set; } = null!;

    public UiConditionBarracksView UiConditionBarracksView { get; set; } = null!;

    public const string AnimationTriggerCharacterUpgrade = "victory";

    /// <summary>Seconds in which the strength of the better squad is counted.</summary>
    public const float DelayShowAfterUpgradeActions = 2;
}

/// <summary>Which building has to rise first.</summary>
public sealed class UiConditionBarracksView : UiView
{
    public Text TextCaption { get; set; } = null!;

    public Text TextLevelNumber { get; set; } = null!;

    /// <summary>The star of the player's own level.</summary>
    public SceneObject RootIconLevelStar { get; set; } = null!;
}

/// <summary>A button with a whole price on it.</summary>
public sealed class UiPriceButton : UiView
{
    public Button Button { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionPrice { get; set; } = null!;

    /// <summary>It can be pressed when the player has all of it; otherwise he sees what he lacks.</summary>
    public void Set(IReadOnlyList<CurrencyAmount> price, ICurrencyController purse, GameData colors)
    {
        CollectionPrice.Clear();
        foreach (var amount in price)
        {
            var item = CollectionPrice.AddItem();
            item.Set(amount.Currency, amount.Amount);
            item.TextAmount.Color = purse.HasCurrency(amount) ? colors.ColorCurrencyEnough : colors.ColorCurrencyNotEnough;
        }

        Button.Interactable = purse.HasCurrency(price);
    }
}
