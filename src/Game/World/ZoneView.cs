namespace Game.World;

/// <summary>Base class of marked areas on the ground.</summary>
public abstract class ZoneView : SceneComponent
{
    /// <summary>The sign over the area.</summary>
    public CanvasTriggerZone? CanvasTriggerZone { get; init; }

    public BoxCollider? BoxCollider => field ??= Get<BoxCollider>();
}
