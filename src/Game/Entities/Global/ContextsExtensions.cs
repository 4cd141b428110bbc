public static class ContextsExtensions
{
    /// <summary>The living set of the category's offers.</summary>
    public static EntitySet<OfferEntity> GetEntitiesWithCategory(this OfferContext context, string value) =>
        ((MultiEntityIndex<OfferEntity, string>)context.GetEntityIndex(OfferComponentsLookup.Category))
        .GetEntities(value);

    public static OfferEntity? GetEntityWithGuid(this OfferContext context, string value) =>
        ((PrimaryEntityIndex<OfferEntity, string>)context.GetEntityIndex(OfferComponentsLookup.Guid)).GetEntity(value);
}
