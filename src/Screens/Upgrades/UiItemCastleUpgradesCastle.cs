using System.Numerics;
using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Game.Goods;
using Game.Guide;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>A technology: what its next level gives, and what can be done for it now.</summary>
public sealed class UiItemCastleUpgradesCastle : UiView
{
    public SceneObject StateRegularRoot { get; set; } = null!;

    public SceneObject StateLockedRoot { get; set; } = null!;

    /// <summary>Shines behind a technology that is ready to be taken.</summary>
    public SceneObject StateDone { get; set; } = null!;

    /// <summary>Another one is being researched.</summary>
    public SceneObject ButtonLocked { get; set; } = null!;

    public UiTimerSpeedUpItem UiTimerSpeedUp { get; set; } = null!;

    /// <summary>Has the colour of the technology.</summary>
    public Image Plate { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Image IconLocked { get; set; } = null!;

    public Text TextName { get; set; } = null!;

    public Text TextNameLocked { get; set; } = null!;

    public Text TextDescription { get; set; } = null!;

    /// <summary>Around the description.</summary>
    public SceneObject DescriptionRoot { get; set; } = null!;

    public UiCurrencyView CurrencyViewUpgradesPrice { get; set; } = null!;

    public Button ButtonUpgrade { get; set; } = null!;

    public Button ButtonClaim { get; set; } = null!;

    /// <summary>Has the clips "pop" and "collapse".</summary>
    public ZindleAnimator ZindleAnimator { get; set; } = null!;

    /// <summary>Lit while a mission asks for this technology.</summary>
    public UiTutorialBacklightIndicatorView IndicatorGo { get; set; } = null!;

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

    public override void ResetItemState()
    {
        Tweener?.Kill();
        Tweener = null;
        HasUpgradeProcess = IsDestroy = false;
        ButtonClaim.Interactable = true;
        Transform.LocalScale = Vector3.One;
        IndicatorGo.Object.Active = false;
    }

    /// <inheritdoc cref="UiCharUpgradeItemView.ShowTime"/>
    public void ShowTime((double Left, int Total)? time)
    {
        var (isRunning, isReady) = (time is { Left: > 0 }, time is { Left: 0 });
        StateDone.Active = ButtonClaim.Object.Active = isReady;
        UiTimerSpeedUp.Object.Active = isRunning;
        DescriptionRoot.Active = !isRunning;
        ButtonUpgrade.Object.Active = time is null;
        if (isRunning)
            UiTimerSpeedUp.UpdateTimer(time!.Value.Left, time.Value.Total);
    }
}
