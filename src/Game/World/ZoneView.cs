namespace Game.World;

/// <summary>A marked patch of the level.</summary>
public abstract class ZoneView : SceneComponent
{
    /// <summary>What is written over the patch.</summary>
    public CanvasTriggerZone? CanvasTriggerZone { get; init; }

    public BoxCollider? BoxCollider => field ??= Get<BoxCollider>();
}
