using Engine.Scenes;

namespace Game.Models.GameZones;

/// <summary>What is written over a zone.</summary>
public class CanvasTriggerZone : SceneComponent
{
    /// <summary>Shown while the zone is blocked.</summary>
    public SceneObject? LockSceneObject { get; init; }
}
