using Zindle.Animator;

namespace Game.Ui;

/// <summary>Shows a part of a view at once, and hides it when its clip for that has been seen.</summary>
public sealed class PartSwitch(SceneObject part)
{
    private readonly ZindleAnimator? _animator = part.Get<ZindleAnimator>();
    private bool _isWanted;
    private bool _isHiding;

    public void Set(bool value, string hide = "hide")
    {
        _isWanted = value;
        if (_isHiding)
            return;
        if (value || _animator is null || !part.IsActiveInHierarchy)
        {
            part.Active = value;
            return;
        }

        _isHiding = true;
        _animator.PlayFor(hide, Finish);
    }

    private void Finish()
    {
        _isHiding = false;
        // Off and on: what is wanted again appears anew.
        part.Active = false;
        part.Active = _isWanted;
    }
}
