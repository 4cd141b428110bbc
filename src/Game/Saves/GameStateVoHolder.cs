using R3;

namespace Game.Saves;

public interface IGameStateVoHolder
{
    /// <summary>Tells once that the saved lists are there; at once, if they are already.</summary>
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

/// <summary>The way of the offers to their lists in the saved game.</summary>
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
