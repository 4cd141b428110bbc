/*
 * Finds offer entities in the context and builds new ones from the settings in the tables.
 */
namespace Game.Shop;

public static class OfferExtensions
{
    /// <summary>Returns the entity for listeners to the events of all offers.</summary>
    public static OfferEntity GetStaticEntity(this OfferContext context)
    {
        if (context.StaticEntity is { } staticEntity)
            return staticEntity;

        var entity = context.CreateEntity();
        entity.IsStatic = true;
        return entity;
    }

    public static bool HasOffer(this OfferContext context, string offerId) => context.GetEntityWithGuid(offerId) is not null;

    public static OfferEntity CreateOffer(this OfferContext context, OfferVo offer, long startTimeS)
    {
        var entity = context.CreateEntity();
        entity.AddSettings(offer);
        // Category and Priority are added together, because GetMostPriority reads the priority of
        // any offer found by category.
        if (offer.CategoryId.Length > 0)
        {
            entity.AddCategory(offer.CategoryId);
            entity.AddPriority(offer.Priority);
        }

        // OfferTimerSystem handles just the offers with a start time, so the other duration types
        // don't expire.
        if (offer.DurationType == EOfferDurationType.Temporary)
            entity.AddStartTime(startTimeS);

        // Added last: Guid makes the entity appear in the group of OfferUtils, whose users expect
        // the settings to be there.
        entity.AddGuid(offer.Id);
        return entity;
    }
}
