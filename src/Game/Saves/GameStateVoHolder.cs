using R3;

namespace Game.Saves;

public interface IGameStateVoHolder
{
    /// <summary>
    /// Raised once, when the saved lists are available. If they already are, subscribers are called immediately.
    /// </summary>
    Observable<Unit> OnInit { get; }

    void SetDirty();
}

public interface IOfferStateVoHolder : IGameStateVoHolder
{
    List<OfferStateVo> Offers { get; set; }

    List<PurchasedOfferStateVo> PurchasedOffers { get; set; }
}

public interface IPurchaseStateVoHolder : IGameStateVoHolder
{
    List<string> PurchasedProductIds { get; set; }
}

/// <summary>Gives access to the lists of offers and purchases in the saved game.</summary>
public sealed class GameStateVoHolder(IGameDataController gameDataController)
    : IOfferStateVoHolder, IPurchaseStateVoHolder
{
    public Observable<Unit> OnInit => gameDataController.OnSetLoadedData.Take(1).AsUnitObservable();

    public List<OfferStateVo> Offers
    {
        get => Record.Offers;
        set => Record.Offers = value;
    }

    public List<PurchasedOfferStateVo> PurchasedOffers
    {
        get => Record.PurchasedOffers;
        set => Record.PurchasedOffers = value;
    }

    public List<string> PurchasedProductIds
    {
        get => Record.PurchasesProductId;
        set => Record.PurchasesProductId = value;
    }

    private GameDataVo Record => gameDataController.CurrentGameData;

    public void SetDirty() => gameDataController.Save();
}
