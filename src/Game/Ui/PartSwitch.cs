using Zindle.Animator;

namespace Game.Ui;

/// <summary>Shows a part of a view at once, and hides it when its clip for that has been seen.</summary>
public sealed class PartSwitch(SceneObject part)
{
    private readonly ZindleAnimator? _animator = part.Get<ZindleAnimator>();
    private TimedCall? _hiding;

    private bool IsHiding => _hiding is { IsOver: false };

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
            // Wanted again, it appears anew.
            _hiding!.Kill();
            part.Active = false;
        }

        part.Active = value;
    }
}
