using Zindle.Animator;

namespace Game.Ui;

/// <summary>Shows or hides a part of a view. It is hidden after its animation, but shown at once.</summary>
public sealed class PartSwitch(SceneObject part)
{
    private readonly ZindleAnimator? _animator = part.Get<ZindleAnimator>();
    private TimedCall? _hideTimer;

    private bool IsHiding => _hideTimer is { HasEnded: false };

    public void Set(bool isVisible, string hideClip = "hide")
    {
        if (!isVisible && IsHiding)
            return;

        if (!isVisible && _animator is not null && part.IsActiveInHierarchy)
        {
            _hideTimer = _animator.PlayFor(hideClip, () => part.Active = false);
            return;
        }

        if (IsHiding)
        {
            // Deactivate the part first, so that its animations start again.
            _hideTimer!.Kill();
            part.Active = false;
        }

        part.Active = isVisible;
    }
}
