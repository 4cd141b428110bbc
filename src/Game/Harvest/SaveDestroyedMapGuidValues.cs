using Game.Entities;

namespace Game.Harvest;

/// <summary>Marks an object that doesn't appear again once it was collected.</summary>
public sealed class SaveDestroyedMapGuidValues
{
    public MapGuid? MapGuid { get; set; }
}
