/*
 * Finds offers by id, category or product in the list that OffersData builds from its rows. Each
 * lookup scans the list in table order, and those for a single offer return the first match, or
 * null if there is none.
 */
using System.Diagnostics.CodeAnalysis;
using Game.Tables;

namespace Game.Shop;

/// <summary>All offers in the tables.</summary>
public interface IOffersDatabase
{
    IReadOnlyList<OfferVo> Offers { get; }

    OfferVo? GetById(string id);
}

public static class OfferDatabaseExtensions
{
    /// <summary>
    /// An empty categoryId would match the offers without a category, so check for that before
    /// calling.
    /// </summary>
    public static IEnumerable<string> GetAllOfferIdWithCategory(this IOffersDatabase database, string categoryId) =>
        database.Offers.Where(offer => offer.CategoryId == categoryId).Select(static offer => offer.Id);

    public static bool TryGetOfferWithProductId(this IOffersDatabase database, string productId,
        [NotNullWhen(true)] out OfferVo? offer)
    {
        offer = database.Offers.FirstOrDefault(candidate => candidate.ProductId == productId);
        return offer is not null;
    }
}

/// <inheritdoc cref="IOffersDatabase"/>
public sealed class OfferDatabase(GameData gameData) : IOffersDatabase
{
    /// <summary>
    /// Fetched on each access instead of being stored, so it follows what GameData holds at that
    /// time.
    /// </summary>
    public IReadOnlyList<OfferVo> Offers => gameData.GetDataBase<OffersData>().Offers;

    public OfferVo? GetById(string id) => Offers.FirstOrDefault(offer => offer.Id == id);
}
