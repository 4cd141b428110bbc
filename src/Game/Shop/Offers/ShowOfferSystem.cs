using Game.World;

namespace Game.Shop;

/// <summary>Opens offers that want to be seen, one at a time.</summary>
public sealed class ShowOfferSystem(OfferContext context, IOfferUtils utils,
    ISceneController sceneController) : IUpdateSystem
{
    public void Update()
    {
        // Islands have no window for them.
        if (context.IsOpen || sceneController.IsTravelLevel)
            return;
        using var _ = utils.GetWaitShowOffers(out var waiting);
        if (waiting.Count == 0)
            return;
        waiting[0].IsWaitShow = false;
        waiting[0].IsOpen = true;
    }
}
