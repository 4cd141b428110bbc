public static class ContextsExtensions
{
    /// <summary>Returns the offers of a category. The set is updated when they change.</summary>
    public static EntitySet<OfferEntity> GetEntitiesWithCategory(this OfferContext context, string value) =>
        ((MultiEntityIndex<OfferEntity, string>)context.GetEntityIndex(OfferComponentsLookup.Category))
        .GetEntities(value);

    public static OfferEntity? GetEntityWithGuid(this OfferContext context, string value) =>
        ((PrimaryEntityIndex<OfferEntity, string>)context.GetEntityIndex(OfferComponentsLookup.Guid)).GetEntity(value);
}
