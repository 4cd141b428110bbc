using Engine.Scenes;
using Zindle.Animator;

namespace Game.Utils;

/// <summary>Ruins that sink into the ground, and are gone shortly before they are out of sight.</summary>
public sealed class BuildingDestroyHelper : SceneComponent
{
    public const string TRIGGER = "destroyed";

    private const float Early = 0.5f;

    protected override void OnEnabled()
    {
        if (Get<ZindleAnimator>() is { } animator)
            Loop.Timers.After(animator.GetClipDuration(TRIGGER) - Early, Object.Destroy, unscaled: true).EndWith(this);
    }
}
