using Game.ObjectComponents;

namespace Game.Ecs.Game.Features.SaveDestroyedMapGuid.Components;

/// <summary>The level remembers that the object is gone.</summary>
public sealed class SaveDestroyedMapGuidValues
{
    public MapGuid? MapGuid { get; set; }
}
