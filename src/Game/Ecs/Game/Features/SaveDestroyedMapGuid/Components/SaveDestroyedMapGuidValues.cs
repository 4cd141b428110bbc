namespace Game.Ecs.Game.Features.SaveDestroyedMapGuid.Components;

public sealed class SaveDestroyedMapGuidValues;
