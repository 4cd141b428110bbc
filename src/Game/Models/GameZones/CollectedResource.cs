using Engine.Scenes;

namespace Game.Models.GameZones;

/// <summary>Something that can be harvested.</summary>
public abstract class CollectedResource : SceneComponent
{
    /// <summary>There is something left to take.</summary>
    public virtual bool CanCollect { get; set; } = true;
}
