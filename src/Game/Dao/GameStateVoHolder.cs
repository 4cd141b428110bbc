/*
 * Hands the offer and purchase lists of the loaded save to callers that see only one of two narrow
 * interfaces. Initialize waits for loaded data, takes the three lists from it and then raises
 * OnInit; until then the lists are null. Callers wait for OnInit, change the lists and call
 * SetDirty to save.
 */
using Engine.Composition;
using Game.Dto;
using R3;

namespace Game.Dao;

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
    : IOfferStateVoHolder, IPurchaseStateVoHolder, IInitialize, IDisposable
{
    private readonly Subject<Unit> _onInit = new();
    private IDisposable _disposable = Disposable.Empty;
    private bool _initialized;

    public Observable<Unit> OnInit => _initialized ? Observable.Return(Unit.Default) : _onInit;

    public List<OfferStateVo> Offers { get; set; } = null!;

    public List<PurchasedOfferStateVo> PurchasedOffers { get; set; } = null!;

    public List<string> PurchasedProductIds { get; set; } = null!;

    public void Initialize() => _disposable = gameDataController.OnSetLoadedData.Take(1).Subscribe(loaded =>
    {
        // The flag and the lists are set before the event, so that its handlers can read the
        // lists, and one that subscribes from now on gets its value at once.
        _initialized = true;
        Offers = loaded.GameDataVo.Offers;
        PurchasedOffers = loaded.GameDataVo.PurchasedOffers;
        PurchasedProductIds = loaded.GameDataVo.PurchasesProductId;
        _onInit.OnNext(Unit.Default);
    });

    public void Dispose()
    {
        _onInit.Dispose();
        _disposable.Dispose();
    }

    public void SetDirty() => gameDataController.Save();
}
