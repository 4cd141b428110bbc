using System.Diagnostics.CodeAnalysis;
using Game.Effects;
using R3;
using Zindle.Animator;

namespace Game.Ui;

/// <summary>
/// A screen or a part of one as it is seen. It holds its elements and decides nothing; that is what its presenter is
/// for. The function that lays a view out fills its fields.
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

    /// <summary>The text shows what the key means in the player's language.</summary>
    public void Localize(Text text, string key) => _localizationFields.Add(new LocalizationItem(text, key));

    /// <summary>Called when the view is handed out again as an item of a list.</summary>
    public virtual void ResetItemState()
    {
    }

    /// <summary>Whoever listens is told also if nothing changes.</summary>
    public void Show(bool isShow)
    {
        Object.Active = isShow;
        (isShow ? _onShow : _onHide).OnNext(this);
    }

    public void Hide()
    {
        if (IsShow())
            Show(false);
    }

    /// <summary>Whatever its parents are.</summary>
    public bool IsShow() => this.Exists() && Object.Active;

    public bool GetAnimator([NotNullWhen(true)] out IAnimator? animator) =>
        (animator = _animator ??= Object.GetInChildren<IAnimator>()) is not null;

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
