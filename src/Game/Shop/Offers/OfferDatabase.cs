using Game.Tables;

namespace Game.Shop;

/// <summary>All offers in the tables.</summary>
public interface IOffersDatabase
{
    IReadOnlyList<OfferVo> Offers { get; }

    OfferVo? GetById(string id);
}

/// <inheritdoc cref="IOffersDatabase"/>
public sealed class OfferDatabase(GameData gameData) : IOffersDatabase
{
    public IReadOnlyList<OfferVo> Offers => gameData.GetDataBase<OffersData>()?.Offers ?? [];

    public OfferVo? GetById(string id) => Offers.FirstOrDefault(offer => offer.Id == id);
}
