// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

/// <summary>
/// Destroys the offer entities in the group matched by Destroyed, with DestroyMembersSystem doing
/// the work; OfferCleanupSystems registers this system.
/// </summary>
public sealed class DestroyOfferEntitiesWithDestroyedSystem(OfferContext context)
    : DestroyMembersSystem<OfferEntity>(context.GetGroup(OfferMatcher.Destroyed));

public sealed class OfferCleanupSystems : SystemGroup
{
    public OfferCleanupSystems(OfferContext context) => Add(new DestroyOfferEntitiesWithDestroyedSystem(context));
}
