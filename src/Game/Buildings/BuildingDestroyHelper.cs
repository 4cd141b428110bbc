using Game.Effects;

namespace Game.Buildings;

/// <summary>Ruins that sink into the ground, and are gone shortly before they are out of sight.</summary>
public sealed class BuildingDestroyHelper : SceneComponent
{
    public const string TRIGGER = "destroyed";

    private const float Early = 0.5f;

    protected override void OnEnabled()
    {
        var clips = new ModelClips(Object);
        if (!clips.Has(TRIGGER))
            return;
        clips.Play(TRIGGER);
        Loop.Timers.AfterUnscaled(clips.Seconds(TRIGGER) - Early, Object.Destroy).EndWith(this);
    }
}
