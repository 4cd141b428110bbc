using Game.Effects;

namespace Game.Buildings;

/// <summary>
/// Plays the animation in which ruins sink into the ground, and destroys the object shortly before the animation ends.
/// </summary>
public sealed class BuildingDestroyHelper : SceneComponent
{
    public const string TRIGGER = "destroyed";

    private const float SecondsBeforeEnd = 0.5f;

    protected override void OnEnabled()
    {
        var clips = new ModelClips(Object);
        if (!clips.Has(TRIGGER))
            return;

        clips.Play(TRIGGER);
        Loop.Timers.AfterUnscaled(clips.Seconds(TRIGGER) - SecondsBeforeEnd, Object.Destroy).EndWith(this);
    }
}
