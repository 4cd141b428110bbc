namespace Game.Models.GameZones;

/// <summary>A tree, a rock: struck until it falls, and mostly there again after a while.</summary>
public class InteractiveObject : CollectedResource
{
    public virtual void InitLevelView()
    {
    }

    public virtual void PlayAnimationAndDestroy() => Object.Destroy();

    public virtual void ShowBacklight(bool value)
    {
    }
}
