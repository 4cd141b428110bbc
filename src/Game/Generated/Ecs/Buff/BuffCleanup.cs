// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

public sealed class DestroyBuffEntitiesWithDestroyedSystem(BuffContext context)
    : DestroyMembersSystem<BuffEntity>(context.GetGroup(BuffMatcher.Destroyed));

public sealed class BuffCleanupSystems : SystemGroup
{
    public BuffCleanupSystems(BuffContext context) => Add(new DestroyBuffEntitiesWithDestroyedSystem(context));
}
