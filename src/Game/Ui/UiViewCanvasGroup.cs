using Zindle.Animator;

namespace Game.Ui;

/// <summary>
/// A view with animations for showing and hiding. An animator on the object of its fade group replaces the default ones.
/// </summary>
public class UiViewCanvasGroup : UiView
{
    [Inject]
    private readonly SignalBus? _signalBus = null;

    private int _showCount;

    /// <summary>The part that is scaled when the view appears.</summary>
    public RectTransform Body { get; set; } = null!;

    public FadeGroup FadeGroup { get; set; } = null!;

    /// <summary>The current animation for showing or hiding the view.</summary>
    public Tween? Tween { get; private set; }

    private ZindleAnimator? OwnAnimator => FadeGroup.Get<ZindleAnimator>();

    public Tween? ShowAnimation(IUiPresenter? presenter = null, Action? complete = null)
    {
        _showCount++;
        _signalBus?.Fire(new SignalWindowOpen(this));
        if (!Object.IsActiveInHierarchy)
        {
            if (presenter is null)
                Show(true);
            else
                presenter.Show();
        }

        Tween?.Kill();
        if (OwnAnimator is { } animator)
        {
            animator.Play("show", complete);
            Tween = null;
            return null;
        }

        Tween = this.FadeIn(Body, FadeGroup, complete);
        return Tween;
    }

    /// <param name="complete">Called while the view is still visible.</param>
    public Tween? HideAnimation(IUiPresenter? presenter = null, Action? complete = null)
    {
        Tween?.Kill();
        if (OwnAnimator is { } animator)
        {
            animator.Play("hide", Finish);
            Tween = null;
            return null;
        }

        Tween = this.FadeOut(FadeGroup, Finish);
        return Tween;

        void Finish()
        {
            var previousShowCount = _showCount;
            complete?.Invoke();

            // The callback may have shown the view again.
            if (_showCount != previousShowCount || !IsShow())
                return;

            if (presenter is null)
                Hide();
            else
                presenter.Hide();
        }
    }
}
