// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

/// <summary>
/// Finds the offers that are purchased, open or static, each treated as held by at most one entity.
/// The getters look up the holder through a matcher's group, and the setters pass it to SetUnique.
/// </summary>
public sealed class OfferContext()
    : Context<OfferEntity>(Description, static id => new OfferEntity(id))
{
    private static readonly ContextInfo Description =
        new("Offer", OfferComponentsLookup.ComponentNames, OfferComponentsLookup.ComponentTypes);

    public OfferEntity? PurchasedEntity =>
        GetGroup(OfferMatcher.Purchased).GetSingleEntity();

    public bool IsPurchased
    {
        get => PurchasedEntity is not null;
        // The lambda sets the flag on the entity it is given, so the context and the entity share
        // one component.
        set => SetUnique(PurchasedEntity, value, static entity => entity.IsPurchased = true);
    }

    public OfferEntity? OpenEntity =>
        GetGroup(OfferMatcher.Open).GetSingleEntity();

    public bool IsOpen
    {
        get => OpenEntity is not null;
        set => SetUnique(OpenEntity, value, static entity => entity.IsOpen = true);
    }

    public OfferEntity? StaticEntity =>
        GetGroup(OfferMatcher.Static).GetSingleEntity();

    public bool IsStatic
    {
        get => StaticEntity is not null;
        set => SetUnique(StaticEntity, value, static entity => entity.IsStatic = true);
    }
}
