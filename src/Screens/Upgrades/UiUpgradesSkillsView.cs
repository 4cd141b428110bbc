using Game.Goods;
using Game.Rewards;
using Game.Ui;
using Game.Units;

namespace Game.UiViews;

/// <summary>The window with the hero's upgrades.</summary>
public sealed class UiUpgradesSkillsView : UiViewCanvasGroup
{
    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public UiCharUpgradeView UiCharUpgradeView { get; set; } = null!;

    public UiCurrenciesShowView UiCurrenciesShowView { get; set; } = null!;
}

/// <summary>The list of the hero's upgrades, and buttons that give coins.</summary>
public sealed class UiCharUpgradeView : UiView
{
    public UiCollection<UiCharUpgradeItemView> CollectionCharUpgradeItem { get; set; } = null!;

    public ButtonRewardSmart ButtonReward { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    /// <summary>Amount on the button for an advertisement.</summary>
    public UiCurrencyView CurrencyView { get; set; } = null!;

    public UiCurrencyView CurrencyViewTickets { get; set; } = null!;
}

/// <summary>The card of an upgrade, with the current value, the next one and the available actions.</summary>
public sealed class UiCharUpgradeItemView : UiUpgradeCard
{
    /// <summary>Background of an upgrade that can be claimed.</summary>
    public SceneObject StateClaim { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    /// <summary>Names the building that is required.</summary>
    public Text TextNeedBuilding { get; set; } = null!;

    public Text TextLevelNumber { get; set; } = null!;

    public SceneObject StatsRoot { get; set; } = null!;

    public Text TextStatOld { get; set; } = null!;

    public Text TextStatNew { get; set; } = null!;

    /// <summary>The unit of both values, shown for tools.</summary>
    public SceneObject PerStroke { get; set; } = null!;

    /// <summary>The price. It can consist of several currencies.</summary>
    public UiCollection<UiCurrencyView> CollectionCurrencyView { get; set; } = null!;

    /// <summary>Shown if the hero has reached the highest level.</summary>
    public SceneObject MaxLevel { get; set; } = null!;

    /// <summary>Shown if the player's level is too low.</summary>
    public SceneObject NeedLevel { get; set; } = null!;

    public Text TextNeedLevel { get; set; } = null!;

    public UpgradeSequence Line { get; set; } = null!;

    protected override string Id => $"{Line.Type}";

    /// <param name="time">
    /// Remaining and total seconds until the upgrade can be claimed. Null if it wasn't bought yet, and 0 seconds remain when
    /// it can be claimed.
    /// </param>
    public void ShowTime((double RemainingSeconds, int TotalSeconds)? time)
    {
        var isRunning = time is { RemainingSeconds: > 0 };
        var isReady = time is { RemainingSeconds: 0 };
        ButtonClaim.Object.Active = isReady;
        StateClaim.Active = isReady;

        UiTimerSpeedUp.Object.Active = isRunning;
        StatsRoot.Active = !MaxLevel.Active;
        ButtonUpgrade.Object.Active = time is null && !MaxLevel.Active && !NeedLevel.Active;
        if (isRunning)
            UiTimerSpeedUp.UpdateTimer(time!.Value.RemainingSeconds, time.Value.TotalSeconds);
    }
}
