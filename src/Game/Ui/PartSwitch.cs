using Zindle.Animator;

namespace Game.Ui;

/// <summary>Shows or hides a part of a view. It is hidden after its animation, but shown at once.</summary>
public sealed class PartSwitch(SceneObject part)
{
    private readonly ZindleAnimator? _animator = part.Get<ZindleAnimator>();
    private TimedCall? _hiding;

    private bool IsHiding => _hiding is { HasEnded: false };

    public void Set(bool value, string hide = "hide")
    {
        if (!value && IsHiding)
            return;

        if (!value && _animator is not null && part.IsActiveInHierarchy)
        {
            _hiding = _animator.PlayFor(hide, () => part.Active = false);
            return;
        }

        if (IsHiding)
        {
            // Deactivate the part first, so that its animations start again.
            _hiding!.Kill();
            part.Active = false;
        }

        part.Active = value;
    }
}
