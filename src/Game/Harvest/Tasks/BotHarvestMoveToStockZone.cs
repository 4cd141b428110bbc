using Game.Workshops;

namespace Game.Harvest;

/// <summary>Lets a worker carry what he has harvested to the stock.</summary>
public sealed class BotHarvestMoveToStockZone : ACarrierWalkTask<CcResourceHarvest>
{
    protected override void OnUpdate()
    {
        if (Agent.UnloadingPlace is { } stock && GoTo(stock.Position))
            End();
    }
}
