using Game.App;

namespace Game.Shop;

/// <summary>Opens the windows of new offers, one at a time.</summary>
public sealed class ShowOfferSystem(OfferContext context, IOfferUtils utils,
    ISceneController sceneController) : IUpdateSystem
{
    public void Update()
    {
        // Only the home level has a window for offers.
        if (context.IsOpen || sceneController.IsTravelLevel)
            return;

        using var _ = utils.GetWaitShowOffers(out var waiting);
        if (waiting.Count == 0)
            return;

        waiting[0].IsWaitShow = false;
        waiting[0].IsOpen = true;
    }
}
