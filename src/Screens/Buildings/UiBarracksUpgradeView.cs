using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.Units;

namespace Game.UiViews;

/// <summary>The squad of a barracks, and the buttons for its upgrade.</summary>
public sealed class UiBarracksUpgradeView : UiViewCanvasGroup
{
    public const float StarShowDuration = 0.5f;

    public const string AnimationTriggerCharacterUpgrade = UnitAnimations.Victory;

    /// <summary>Seconds in which the strength counts up after an upgrade.</summary>
    public const float DelayShowAfterUpgradeActions = 2;

    public Text TextCaption { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    /// <summary>Shown for the first levels, which can also be had for an advertisement.</summary>
    public UiPriceButton ButtonUpgrade { get; set; } = null!;

    /// <summary>Shown for all later levels that don't give a new rank.</summary>
    public UiPriceButton ButtonUpgradeHugeNormal { get; set; } = null!;

    /// <summary>Shown for every fourth level, which gives the squad a new rank.</summary>
    public UiPriceButton ButtonUpgradeHuge { get; set; } = null!;

    public UiMissingButton ButtonMissing { get; set; } = null!;

    public ButtonRewardSmart ButtonUpgradeFree { get; set; } = null!;

    public ButtonRewardSmart ButtonUpgradeFreeCoins { get; set; } = null!;

    public Button ButtonUpgradeTickets { get; set; } = null!;

    public Button ButtonUpgradeTicketCoins { get; set; } = null!;

    /// <summary>The amounts on the two buttons that give coins.</summary>
    public IReadOnlyList<UiCurrencyView> CurrencyViewCoins { get; set; } = [];

    public Transform SpawnPointSquad { get; set; } = null!;

    /// <summary>Projects a local position in the squad onto the ground.</summary>
    public Func<Vector3, Vector3> OnGround { get; set; } = null!;

    public UiCollection<UiGradeItemView> CollectionStars { get; set; } = null!;

    public Text TextSquadPower { get; set; } = null!;

    /// <summary>Strength of the squad at the next level.</summary>
    public Text TextNextPower { get; set; } = null!;

    /// <summary>Parent of the strength at the next level. Hidden at the highest level.</summary>
    public SceneObject RootNextPower { get; set; } = null!;

    /// <summary>Shown at the highest level.</summary>
    public SceneObject MaxRankRoot { get; set; } = null!;

    /// <summary>Shown while another building has to be upgraded first.</summary>
    public SceneObject MaxLvlRoot { get; set; } = null!;

    public UiConditionBarracksView UiConditionBarracksView { get; set; } = null!;
}

/// <summary>A star of the squad, which has one for each of its levels.</summary>
public sealed class UiGradeItemView : UiView
{
    public SceneObject StateOpened { get; set; } = null!;

    /// <summary>Shown instead for the star of the next level.</summary>
    public SceneObject StateNext { get; set; } = null!;

    public bool IsNext => StateNext.Active;

    public void SetOpened()
    {
        StateOpened.Active = true;
        StateNext.Active = false;
    }

    public void SetNext()
    {
        StateOpened.Active = false;
        StateNext.Active = true;
    }

    public override void ResetItemState() => SetOpened();
}

/// <summary>The building that has to be upgraded first, and its required level.</summary>
public sealed class UiConditionBarracksView : UiView
{
    public Text TextCaption { get; set; } = null!;

    public Text TextLevelNumber { get; set; } = null!;

    /// <summary>Shown if the requirement is the player's level and not a building.</summary>
    public SceneObject RootIconLevelStar { get; set; } = null!;
}

/// <summary>A button that shows a price in one or more currencies.</summary>
public sealed class UiPriceButton : UiView
{
    public Button Button { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionPrice { get; set; } = null!;

    /// <summary>Updates the price. Missing amounts are highlighted, and the button is disabled if there are any.</summary>
    public void Set(IReadOnlyList<CurrencyAmount> price, ICurrencyController currencyController, GameData gameData)
    {
        CollectionPrice.Clear();
        foreach (var amount in price)
        {
            var item = CollectionPrice.AddItem();
            item.Set(amount.Currency, amount.Amount);
            item.TextAmount.Color = currencyController.HasCurrency(amount)
                ? gameData.ColorCurrencyEnough
                : gameData.ColorCurrencyNotEnough;
        }

        Button.Interactable = currencyController.HasCurrency(price);
    }
}
