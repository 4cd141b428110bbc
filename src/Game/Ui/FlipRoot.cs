using R3;

namespace Game.Ui;

/// <summary>
/// The two sides of a card. A click turns the card over. After a few seconds, or at the next click, it turns back.
/// </summary>
public sealed class FlipRoot : SceneComponent
{
    /// <summary>Seconds for each half of the turn.</summary>
    private const float DurationFlipAnimation = 0.2f;

    /// <summary>Seconds for which the back is shown.</summary>
    private const float DurationShowRootBack = 3;

    private static readonly Vector3 Flat = new(1, 0, 1);

    private Sequence? _flip;
    private TimedCall? _backTimer;

    public required RectTransform RootFront { get; init; }

    public required RectTransform RootBack { get; init; }

    public required Button Button { get; init; }

    public bool IsInFlipAnimationProcess => _flip is { HasEnded: false };

    /// <summary>Whether the back is visible.</summary>
    public bool IsFlipBackAnimationFlag => RootBack.Object.Active;

    public void FlipAndBack()
    {
        if (IsInFlipAnimationProcess)
            return;

        _backTimer?.Kill();
        if (IsFlipBackAnimationFlag)
        {
            Flip(RootBack, RootFront);
            return;
        }

        Flip(RootFront, RootBack);
        _backTimer = Loop.Timers.AfterUnscaled(2 * DurationFlipAnimation + DurationShowRootBack, FlipAndBack).EndWith(this);
    }

    protected override void OnCreated()
    {
        Button.Clicked.Subscribe(_ => FlipAndBack()).EndWith(this);
        ShowFront();
    }

    protected override void OnDisabled()
    {
        // Lists reuse their cards.
        _flip?.Kill();
        _backTimer?.Kill();
        ShowFront();
    }

    private void Flip(RectTransform visibleSide, RectTransform nextSide) => _flip = new Sequence()
        .Append(visibleSide.ScaleTo(Flat, DurationFlipAnimation).Eased(Ease.InQuad))
        .Call(() =>
        {
            visibleSide.Object.Active = false;
            nextSide.Object.Active = true;
            nextSide.LocalScale = Flat;
        })
        .Append(nextSide.ScaleTo(Vector3.One, DurationFlipAnimation).Eased(Ease.OutQuad)).Unscaled().EndWith(this);

    private void ShowFront()
    {
        RootFront.Object.Active = true;
        RootBack.Object.Active = false;
        RootFront.LocalScale = Vector3.One;
    }
}
