using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

public enum ECastleState
{
    Done,
    Next,
    Locked,
}

/// <summary>An island on the map, with its castle.</summary>
public sealed class UiMapCastleView : UiView
{
    private const float ScaleSeconds = 0.5f;

    /// <summary>Scale of the next castle.</summary>
    private const float NextScale = 1.6f;

    /// <summary>Tint of islands that can't be reached yet.</summary>
    private static readonly Color LockedTint = Color.Hex("#E4F2FF").WithAlpha(0.14f);

    /// <summary>Ground of the island.</summary>
    public Image BgVisual { get; set; } = null!;

    public UiCastleVisual CastleVisual { get; set; } = null!;

    /// <summary>The label that invites the player to attack this castle.</summary>
    public UiMapAttackView UiMapAttackView { get; set; } = null!;

    public UiStarsView UiStarsView { get; set; } = null!;

    public bool IsHard { get; set; }

    /// <param name="isLarge">Whether the castle is as large as the next one, whatever its state.</param>
    public void SetState(ECastleState state, bool isAnimated = false, bool isLarge = false)
    {
        CastleVisual.Picture.Picture = state == ECastleState.Done ? CastleVisual.Captured : CastleVisual.Occupied;
        CastleVisual.RootLocked.Active = state == ECastleState.Locked;
        CastleVisual.RootDone.Active = state == ECastleState.Done;
        CastleVisual.RootSelect.Active = state == ECastleState.Next;
        CastleVisual.RootIsHard.Active = IsHard && state == ECastleState.Next;

        var tint = state == ECastleState.Locked ? LockedTint : Color.Clear;
        CastleVisual.Picture.ColorOverride = tint;
        BgVisual.ColorOverride = tint;

        var scale = isLarge || state == ECastleState.Next ? NextScale : 1;
        if (isAnimated)
            Transform.ScaleTo(scale, ScaleSeconds).Eased(Ease.OutBack).Unscaled();
        else
            Transform.LocalScale = new Vector3(scale);
    }
}

/// <summary>The castle, with its selection button and the markers of its state.</summary>
public sealed class UiCastleVisual : SceneComponent
{
    public Image Picture { get; set; } = null!;

    /// <summary>Texture of the castle before it was captured.</summary>
    public Picture? Occupied { get; set; }

    /// <summary>Texture of the castle after it was captured.</summary>
    public Picture? Captured { get; set; }

    public Button ButtonSelect { get; set; } = null!;

    public SceneObject RootSelect { get; set; } = null!;

    public SceneObject RootLocked { get; set; } = null!;

    public SceneObject RootDone { get; set; } = null!;

    public SceneObject RootFxDone { get; set; } = null!;

    public SceneObject RootIsHard { get; set; } = null!;

    /// <summary>Has the clips "arrive", "mapCastleDone" and "mapCastleUnlock".</summary>
    public ZindleAnimator Animator { get; set; } = null!;

    public void ShowArriveAnimation() => Animator.Play("arrive");

    public void ShowDoneAnimation(Action complete) => Animator.PlayFor("mapCastleDone", complete);

    public void ShowUnlockAnimation(Action complete) => Animator.PlayFor("mapCastleUnlock", complete);
}

public sealed class UiMapAttackView : UiView
{
    private PartSwitch? _switch;

    public void ShowWithAnimation(bool isVisible)
    {
        _switch ??= new PartSwitch(Object);
        _switch.Set(isVisible);
    }
}
