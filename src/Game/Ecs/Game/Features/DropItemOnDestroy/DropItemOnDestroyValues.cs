/*
 * Has no settings; it only fills the type parameter of DropItemOnDestroyComponent.
 */
namespace Game.Ecs.Game.Features.DropItemOnDestroy;

public sealed class DropItemOnDestroyValues;
