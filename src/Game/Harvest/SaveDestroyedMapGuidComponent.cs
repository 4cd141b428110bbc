/*
 * Entity component for the map guid that SaveDestroyedMapGuidSystem stores when the entity is
 * destroyed.
 */
using Game.Entities;

namespace Game.Harvest;

public sealed class SaveDestroyedMapGuidComponent : EpComponent<SaveDestroyedMapGuidValues>
{
    /// <summary>
    /// Without values or a guid, only the prefix is printed.
    /// </summary>
    public override string ToString() => $"SaveWhenDestroy: {Values?.MapGuid?.Guid}";
}
