using Zindle.Animator;

namespace Game.Ui;

/// <summary>A view that fades in and out. An animator beside its fade group shows it in a way of its own.</summary>
public class UiViewCanvasGroup : UiView
{
    [Inject]
    private readonly SignalBus? _signalBus = null;

    private int _shows;

    /// <summary>What swells when the view appears.</summary>
    public RectTransform Body { get; set; } = null!;

    public FadeGroup FadeGroup { get; set; } = null!;

    /// <summary>The one that shows or hides the view now.</summary>
    public Tween? Tween { get; private set; }

    private ZindleAnimator? OwnAnimator => FadeGroup.Get<ZindleAnimator>();

    public Tween? ShowAnimation(IUiPresenter? presenter = null, Action? complete = null)
    {
        _shows++;
        _signalBus?.Fire(new SignalWindowOpen(this));
        var isNew = !Object.IsActiveInHierarchy;
        if (isNew)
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
            return Tween = null;
        }

        return Tween = this.FadeIn(Body, FadeGroup, complete, isNew);
    }

    /// <param name="complete">Called while the view can still be seen.</param>
    public Tween? HideAnimation(IUiPresenter? presenter = null, Action? complete = null)
    {
        Tween?.Kill();
        if (OwnAnimator is { } animator)
        {
            animator.Play("hide", Finish);
            return Tween = null;
        }

        return Tween = this.FadeOut(FadeGroup, Finish);

        void Finish()
        {
            var shows = _shows;
            complete?.Invoke();
            // Whoever waited may have opened the view anew.
            if (_shows != shows || !IsShow())
                return;
            if (presenter is null)
                Hide();
            else
                presenter.Hide();
        }
    }
}
