using Game.Goods;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>A technology: what its next level gives, and what can be done for it now.</summary>
public sealed class UiItemCastleUpgradesCastle : UiLearningCard
{
    /// <summary>Shines behind a technology that is ready to be taken.</summary>
    public SceneObject StateDone { get; set; } = null!;

    /// <summary>Another one is being researched.</summary>
    public SceneObject ButtonLocked { get; set; } = null!;

    public Text TextName { get; set; } = null!;

    /// <summary>The level of the castle that opens it.</summary>
    public Text TextCastleLevel { get; set; } = null!;

    public Text TextDescription { get; set; } = null!;

    public UiCurrencyView CurrencyViewUpgradesPrice { get; set; } = null!;

    /// <summary>Where that money comes from, if nobody can tell by its look.</summary>
    public Text TextPriceSource { get; set; } = null!;

    /// <summary>Has the clips "pop" and "collapse".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    /// <summary>The id of the technology.</summary>
    public string Type { get; set; } = "";

    public string Label { get; set; } = "";

    public string Description { get; set; } = "";

    /// <summary>Counts up, or down, to what was just learned.</summary>
    public Tween? Tweener { get; set; }

    /// <summary>It has been pressed, and its number counts.</summary>
    public bool HasUpgradeProcess { get; set; }

    /// <inheritdoc cref="UiItemCastleUpgradesHeader.IsDestroy"/>
    public bool IsDestroy { get; set; }

    protected override string Id => Type;

    public override bool CanBeHad => base.CanBeHad && !ButtonLocked.Active;

    public override void ResetItemState()
    {
        base.ResetItemState();
        Tweener?.Kill();
        Tweener = null;
        StateDone.Active = HasUpgradeProcess = IsDestroy = false;
        ButtonClaim.Interactable = true;
        ZindleAnimator.Transform.LocalScale = Vector3.One;
    }

    /// <inheritdoc cref="UiCharUpgradeItemView.ShowTime"/>
    public void ShowTime((double Left, int Total)? time)
    {
        var (isRunning, isReady) = (time is { Left: > 0 }, time is { Left: 0 });
        StateDone.Active = ButtonClaim.Object.Active = isReady;
        UiTimerSpeedUp.Object.Active = isRunning;
        ButtonUpgrade.Object.Active = time is null;
        if (isRunning)
            UiTimerSpeedUp.UpdateTimer(time!.Value.Left, time.Value.Total);
    }
}
