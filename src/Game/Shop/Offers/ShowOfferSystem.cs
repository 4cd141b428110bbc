using Game.App;

namespace Game.Shop;

/// <summary>Opens the windows of new offers, one at a time.</summary>
public sealed class ShowOfferSystem(OfferContext offerContext, IOfferUtils offerUtils,
    ISceneController sceneController) : IUpdateSystem
{
    public void Update()
    {
        // Only the home level has a window for offers.
        if (offerContext.IsOpen || sceneController.IsTravelLevel)
            return;

        using var _ = offerUtils.GetWaitShowOffers(out var waitingOffers);
        if (waitingOffers.Count == 0)
            return;

        waitingOffers[0].IsWaitShow = false;
        waitingOffers[0].IsOpen = true;
    }
}
