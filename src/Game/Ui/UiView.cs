using System.Diagnostics.CodeAnalysis;
using Game.Effects;
using R3;
using Zindle.Animator;

namespace Game.Ui;

/// <summary>
/// Base class of screens and parts of screens. A view only contains the elements, and a presenter controls them. The
/// function that creates the layout also sets the properties of the view.
/// </summary>
public class UiView : SceneComponent
{
    private readonly Subject<UiView> _onShow = new();
    private readonly Subject<UiView> _onHide = new();
    private readonly List<LocalizationItem> _localizationFields = [];
    private IAnimator? _animator;

    public IReadOnlyList<LocalizationItem> LocalizationFields => _localizationFields;

    public Observable<UiView> OnShow => _onShow;

    public Observable<UiView> OnHide => _onHide;

    public Template<FeedbackPlayer>? FeedbackShow { get; init; }

    public Template<FeedbackPlayer>? FeedbackHide { get; init; }

    /// <summary>Sets the key of a text, which is then translated automatically.</summary>
    public void Localize(Text text, string key) => _localizationFields.Add(new LocalizationItem(text, key));

    /// <summary>Called when the view is added to a list, where it may have been used before.</summary>
    public virtual void ResetItemState()
    {
    }

    /// <summary>Shows or hides the view. The event is raised even if nothing changes.</summary>
    public void Show(bool isShow)
    {
        Object.Active = isShow;
        var subject = isShow ? _onShow : _onHide;
        subject.OnNext(this);
    }

    public void Hide()
    {
        if (IsShow())
            Show(false);
    }

    /// <summary>Whether the view is active, regardless of its parents.</summary>
    public bool IsShow() => this.Exists() && Object.Active;

    public bool GetAnimator([NotNullWhen(true)] out IAnimator? animator)
    {
        _animator ??= Object.GetInChildren<IAnimator>();
        animator = _animator;
        return animator is not null;
    }

    public void AnimationShow()
    {
        Show(true);
        if (GetAnimator(out var animator))
            animator.Play("show");
    }

    public void AnimationHide()
    {
        if (GetAnimator(out var animator))
            animator.Play("hide", Hide);
        else
            Hide();
    }
}
