using Game.Goods;
using Game.Rewards;
using Game.Ui;
using Game.Upgrades;

namespace Game.UiViews;

/// <summary>What the hero can be trained in.</summary>
public sealed class UiUpgradesSkillsView : UiViewCanvasGroup
{
    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public UiCharUpgradeView UiCharUpgradeView { get; set; } = null!;

    public UiCurrenciesShowView UiCurrenciesShowView { get; set; } = null!;
}

/// <summary>The hero's lines, and coins for those who lack them.</summary>
public sealed class UiCharUpgradeView : UiView
{
    public UiCollection<UiCharUpgradeItemView> CollectionCharUpgradeItem { get; set; } = null!;

    public ButtonRewardSmart ButtonReward { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    /// <summary>On the button for an advertisement.</summary>
    public UiCurrencyView CurrencyView { get; set; } = null!;

    public UiCurrencyView CurrencyViewTickets { get; set; } = null!;
}

/// <summary>A line: the hero's value now and after the next level, and what can be done for it.</summary>
public sealed class UiCharUpgradeItemView : UiLearningCard
{
    /// <summary>Shines behind what is ready to be taken.</summary>
    public SceneObject StateClaim { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    /// <summary>Names the missing building.</summary>
    public Text TextNeedBuilding { get; set; } = null!;

    public Text TextLevelNumber { get; set; } = null!;

    public SceneObject StatsRoot { get; set; } = null!;

    public Text TextStatOld { get; set; } = null!;

    public Text TextStatNew { get; set; } = null!;

    /// <summary>The price, all of which has to be paid.</summary>
    public UiCollection<UiCurrencyView> CollectionCurrencyView { get; set; } = null!;

    /// <summary>The hero has learned it all.</summary>
    public SceneObject MaxLevel { get; set; } = null!;

    /// <summary>The player's own level is too low.</summary>
    public SceneObject NeedLevel { get; set; } = null!;

    public Text TextNeedLevel { get; set; } = null!;

    public UpgradeSequence Line { get; set; } = null!;

    protected override string Id => $"{Line.Type}";

    /// <param name="time">Null if the hero isn't training for it; nothing is left once it is ready.</param>
    public void ShowTime((double Left, int Total)? time)
    {
        var (isRunning, isReady) = (time is { Left: > 0 }, time is { Left: 0 });
        StateClaim.Active = ButtonClaim.Object.Active = isReady;
        UiTimerSpeedUp.Object.Active = isRunning;
        StatsRoot.Active = !MaxLevel.Active;
        ButtonUpgrade.Object.Active = time is null && !MaxLevel.Active && !NeedLevel.Active;
        if (isRunning)
            UiTimerSpeedUp.UpdateTimer(time!.Value.Left, time.Value.Total);
    }
}
