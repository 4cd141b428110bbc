using Game.Entities;

namespace Game.Harvest;

/// <summary>The level remembers that the object is gone.</summary>
public sealed class SaveDestroyedMapGuidValues
{
    public MapGuid? MapGuid { get; set; }
}
