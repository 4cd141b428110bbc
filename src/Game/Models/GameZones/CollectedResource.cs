using Engine.Scenes;

namespace Game.Models.GameZones;

/// <summary>Something that can be harvested.</summary>
public abstract class CollectedResource : SceneComponent;
