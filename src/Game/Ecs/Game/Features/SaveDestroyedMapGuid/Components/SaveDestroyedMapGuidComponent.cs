/*
 * Attaches the map guid to an entity; the text leaves it blank if the values or the guid are null.
 */
using Game.EcsCore.Components.Impls;

namespace Game.Ecs.Game.Features.SaveDestroyedMapGuid.Components;

public sealed class SaveDestroyedMapGuidComponent : EpComponent<SaveDestroyedMapGuidValues>
{
    public override string ToString() => $"SaveWhenDestroy: {Values?.MapGuid?.Guid}";
}
