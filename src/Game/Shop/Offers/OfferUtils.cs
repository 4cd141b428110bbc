/*
 * Gives access to the offers that haven't ended. OfferUtils keeps a group of them and copies it to
 * a pooled list, and the extension methods narrow this copy down by state, place or category. The
 * list belongs to the returned lease: dispose the lease when done, and don't use the list after
 * that. Methods that return a single offer handle the lease themselves.
 */
namespace Game.Shop;

public interface IOfferUtils
{
    /// <summary>Returns all offers that haven't ended.</summary>
    ListLease<OfferEntity> GetOffers(out List<OfferEntity> offers);
}

/// <inheritdoc/>
public sealed class OfferUtils(OfferContext offerContext) : IOfferUtils
{
    /// <summary>
    /// Requiring a Guid leaves out the static entity, which has no settings that the filters could
    /// read.
    /// </summary>
    private readonly Group<OfferEntity> _offers =
        offerContext.GetGroup(OfferMatcher.AllOf(OfferMatcher.Guid).NoneOf(OfferMatcher.Destroyed));

    public ListLease<OfferEntity> GetOffers(out List<OfferEntity> offers)
    {
        var lease = ListPool<OfferEntity>.Get(out offers);
        // Callers get a copy, so they can end offers while looping over it, although this changes
        // the group.
        _offers.GetEntities(offers);
        return lease;
    }
}

public static class OfferUtilsExtensions
{
    public static ListLease<OfferEntity> GetActiveOffers(this IOfferUtils utils, out List<OfferEntity> offers) =>
        utils.Get(static offer => offer.IsActive, out offers);

    /// <summary>Returns the active offers that are shown at this place after their window was closed.</summary>
    /// <param name="place"><see cref="EOfferShowElements.Button"/> or <see cref="EOfferShowElements.Shop"/>.</param>
    public static ListLease<OfferEntity> GetActiveOffers(this IOfferUtils utils, EOfferShowElements place,
        out List<OfferEntity> offers) =>
        utils.Get(offer => offer.IsActive && offer.Settings.Value.IsShownAt(place), out offers);

    public static ListLease<OfferEntity> GetWaitShowOffers(this IOfferUtils utils, out List<OfferEntity> offers) =>
        utils.Get(static offer => offer.IsWaitShow, out offers);

    public static ListLease<OfferEntity> GetOffersInCategory(this IOfferUtils utils, string category,
        out List<OfferEntity> offers) => utils.Get(offer => offer.IsIn(category), out offers);

    /// <summary>
    /// This can return several offers, until InactiveOffersWithLowPrioritySystem has dealt with a
    /// new activation.
    /// </summary>
    public static ListLease<OfferEntity> GetActiveOffersInCategory(this IOfferUtils utils, string category,
        out List<OfferEntity> offers) => utils.Get(offer => offer.IsActive && offer.IsIn(category), out offers);

    public static ListLease<OfferEntity> GetInactiveOffersInCategory(this IOfferUtils utils, string category,
        out List<OfferEntity> offers) => utils.Get(offer => !offer.IsActive && offer.IsIn(category), out offers);

    /// <summary>
    /// Returns null for an empty list and the first of those with equal priority. Each offer must
    /// have a Priority, which CreateOffer adds along with the category.
    /// </summary>
    public static OfferEntity? GetMostPriority(this List<OfferEntity> offers) =>
        offers.MaxBy(static offer => offer.Priority.Value);

    public static OfferEntity? GetActiveOfferInCategory(this IOfferUtils utils, string category)
    {
        // The list goes back to the pool on return. The entity isn't affected by that and can be
        // kept.
        using var _ = utils.GetActiveOffersInCategory(category, out var offers);
        return offers.GetMostPriority();
    }

    public static OfferEntity? GetMostPriorityInactiveOfferInCategory(this IOfferUtils utils, string category)
    {
        // Ended offers aren't in the list, so they can't be chosen again.
        using var _ = utils.GetInactiveOffersInCategory(category, out var offers);
        return offers.GetMostPriority();
    }

    /// <summary>
    /// One-shot offers end when their window is closed, so there is nothing to show afterwards. All
    /// is a separate bit and is added to the mask: for Shop the mask is 4 | 1 = 5, which accepts
    /// All (1) and Shop (4) but not Button (2).
    /// </summary>
    private static bool IsShownAt(this OfferVo offer, EOfferShowElements place) =>
        offer.DurationType != EOfferDurationType.OneShot
        && (offer.Info.ShowElements & (place | EOfferShowElements.All)) != 0;

    /// <summary>
    /// HasCategory comes first, since offers without a category have no Category component to read.
    /// </summary>
    private static bool IsIn(this OfferEntity offer, string category) => offer.HasCategory && offer.Category.Value == category;

    private static ListLease<OfferEntity> Get(this IOfferUtils utils, Predicate<OfferEntity> isWanted,
        out List<OfferEntity> offers)
    {
        var lease = utils.GetOffers(out offers);
        // Changes just the copy made by GetOffers, not the group.
        offers.RemoveAll(offer => !isWanted(offer));
        return lease;
    }
}
