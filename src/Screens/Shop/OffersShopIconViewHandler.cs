/*
 * Keeps the offer tiles at the top of the shop in step with the offers active now. Fill builds the
 * tiles and wires their buy buttons. Update compares them with the active offers and either
 * refreshes them in place or calls Fill.
 */
using Game.Online;
using Game.Shop;
using R3;

namespace Game.UiViews;

/// <summary>Controls the active offers at the top of the shop.</summary>
public sealed class OffersShopIconViewHandler(UiShopView window, IOfferUtils offerUtils, OfferSales offerSales)
{
    public void Fill()
    {
        window.OfferShopIconCollection.Clear();
        using var _ = offerUtils.GetActiveOffers(EOfferShowElements.Shop, out var activeOffers);
        window.OfferShopIconCollection.CollectionRoot.Active = activeOffers.Count > 0;
        foreach (var entity in activeOffers)
        {
            var tile = window.OfferShopIconCollection.AddItem();
            tile.Link(entity);
            var offer = entity.Settings.Value;
            offerSales.Fill(tile, offer, offer.Info.ShopIcon);
            tile.ButtonBuy.Clicked.Subscribe(_ => offerSales.BuyOffer(tile, AnalyticEvents.Offers.EPurchaseSource.shop))
                .EndWith(tile.Object);
        }
    }

    /// <summary>Called every second.</summary>
    public void Update()
    {
        using var _ = offerUtils.GetActiveOffers(EOfferShowElements.Shop, out var activeOffers);
        var tiles = window.OfferShopIconCollection.GetItems();
        // Order counts too: with tiles A, B and active offers B, A the list is rebuilt. If nothing
        // differs, the tiles and their click subscriptions are kept.
        if (activeOffers.SequenceEqual(tiles.Select(static tile => tile.Entity)))
        {
            foreach (var tile in tiles)
                offerSales.Update(tile);
        }
        else
        {
            Fill();
        }
    }
}
