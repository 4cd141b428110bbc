/*
 * Has no settings; it only fills the type parameter of GiveItemOnDestroyComponent.
 */
namespace Game.Ecs.Game.Features.GiveItemOnDestroy;

public sealed class GiveItemOnDestroyValues;
