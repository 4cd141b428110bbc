using Game.Goods;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>The card of a technology, with the effect of its next level and the available actions.</summary>
public sealed class UiItemCastleUpgradesCastle : UiUpgradeCard
{
    /// <summary>Background of a technology that can be claimed.</summary>
    public SceneObject StateDone { get; set; } = null!;

    /// <summary>Shown while another technology is being researched.</summary>
    public SceneObject ButtonLocked { get; set; } = null!;

    public Text TextName { get; set; } = null!;

    /// <summary>Level of the castle that unlocks the technology.</summary>
    public Text TextCastleLevel { get; set; } = null!;

    public Text TextDescription { get; set; } = null!;

    public UiCurrencyView CurrencyViewUpgradesPrice { get; set; } = null!;

    /// <summary>Needs the clips "pop" and "collapse".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    /// <summary>Id of the technology.</summary>
    public string Type { get; set; } = "";

    public string Label { get; set; } = "";

    public string Description { get; set; } = "";

    /// <summary>Animates the value in the description to that of the next level.</summary>
    public Tween? Tweener { get; set; }

    /// <summary>Whether the value is being animated after a click.</summary>
    public bool HasUpgradeProcess { get; set; }

    /// <inheritdoc cref="UiItemCastleUpgradesHeader.IsDestroy"/>
    public bool IsDestroy { get; set; }

    protected override string Id => Type;

    public override bool CanBuyOrClaim => base.CanBuyOrClaim && !ButtonLocked.Active;

    public override void ResetItemState()
    {
        base.ResetItemState();
        Tweener?.Kill();
        Tweener = null;
        IsDestroy = false;
        HasUpgradeProcess = false;
        StateDone.Active = false;

        ButtonClaim.Interactable = true;
        ZindleAnimator.Transform.LocalScale = Vector3.One;
    }

    /// <summary>Greys out the price while another technology is being researched.</summary>
    public void ShowWaiting(bool isWaiting)
    {
        ButtonLocked.Active = isWaiting;
        ButtonUpgrade.Body!.Desaturation = isWaiting ? 0.75f : 0;
    }

    /// <inheritdoc cref="UiCharUpgradeItemView.ShowTime"/>
    public void ShowTime((double RemainingSeconds, int TotalSeconds)? time)
    {
        var isRunning = time is { RemainingSeconds: > 0 };
        var isReady = time is { RemainingSeconds: 0 };
        ButtonClaim.Object.Active = isReady;
        StateDone.Active = isReady;
        UiTimerSpeedUp.Object.Active = isRunning;
        ButtonUpgrade.Object.Active = time is null;
        if (isRunning)
            UiTimerSpeedUp.UpdateTimer(time!.Value.RemainingSeconds, time.Value.TotalSeconds);
    }
}
