// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

/// <summary>
/// Hands the group of entities with Destroyed to the base class, so setting IsDestroyed only marks
/// an entity until this system runs.
/// </summary>
public sealed class DestroyAttributeEntitiesWithDestroyedSystem(AttributeContext context)
    : DestroyMembersSystem<AttributeEntity>(context.GetGroup(AttributeMatcher.Destroyed));

public sealed class AttributeCleanupSystems : SystemGroup
{
    public AttributeCleanupSystems(AttributeContext context) => Add(new DestroyAttributeEntitiesWithDestroyedSystem(context));
}
