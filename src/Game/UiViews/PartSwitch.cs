using Engine.Scenes;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>Shows a part of a view at once, and hides it when its clip "hide" has been seen.</summary>
public sealed class PartSwitch(SceneObject part)
{
    private const string Hide = "hide";

    private readonly ZindleAnimator? _animator = part.Get<ZindleAnimator>();
    private bool _isWanted;

    public void Set(bool value)
    {
        _isWanted = value;
        if (_animator is { CurrentClipKey: Hide } && part.IsActiveInHierarchy)
            return;
        if (value || _animator is null || !part.IsActiveInHierarchy)
            part.Active = value;
        else
            _animator.Play(Hide, Finish);
    }

    private void Finish()
    {
        // Off and on: what is wanted again appears anew.
        part.Active = false;
        part.Active = _isWanted;
    }
}
