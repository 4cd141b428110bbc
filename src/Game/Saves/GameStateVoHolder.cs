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
    List<OfferStateVo> Offers { get; }

    List<PurchasedOfferStateVo> PurchasedOffers { get; }
}

public interface IPurchaseStateVoHolder : IGameStateVoHolder
{
    List<string> PurchasedProductIds { get; }
}

/// <summary>Gives access to the lists of offers and purchases in the saved game.</summary>
public sealed class GameStateVoHolder(IGameDataController gameDataController)
    : IOfferStateVoHolder, IPurchaseStateVoHolder
{
    public Observable<Unit> OnInit => gameDataController.OnSetLoadedData.Take(1).AsUnitObservable();

    public List<OfferStateVo> Offers => Record.Offers;

    public List<PurchasedOfferStateVo> PurchasedOffers => Record.PurchasedOffers;

    public List<string> PurchasedProductIds => Record.PurchasesProductId;

    private GameDataVo Record => gameDataController.CurrentGameData;

    public void SetDirty() => gameDataController.Save();
}
