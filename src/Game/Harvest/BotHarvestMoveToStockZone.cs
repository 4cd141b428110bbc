/*
 * Walks towards the stock zone in each update and ends once GoTo returns true; without a zone it
 * keeps running.
 */
using Game.Workshops;

namespace Game.Harvest;

/// <summary>Carries the harvest to the pile.</summary>
public sealed class BotHarvestMoveToStockZone : ACarrierWalkTask<CcResourceHarvest>
{
    protected override void OnUpdate()
    {
        if (Agent.CollectionZone?.StockZone is { } pile && GoTo(pile.Transform.Position))
            End();
    }
}
