/*
 * Works out once per run what keeps the worker idle, hands it to the agent to show, and ends at
 * once.
 */
using Engine.Behaviour;
using Game.Models.GameZones;
using Game.ObjectComponents.Characters;

namespace Game.Tasks.Actions;

/// <summary>Says over the worker's head why he does nothing: the pile is full, or nothing has grown again.</summary>
public sealed class BotHarvestCheckShowUiStockErrorView : ActionTask<CcResourceHarvest>
{
    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    protected override void OnExecute()
    {
        // Looks for a missing resource only while he has no target, and then names just the first
        // of the first group.
        var missing = ResourceObject.Value is null && Agent.GetCollectedResources() is [[var first, ..], ..] ? first : null;
        Agent.ShowWhyIdle(IsPileFull(), missing?.CollectedCurrency?.Currency);
        End();
    }

    private bool IsPileFull()
    {
        if (Agent.CollectionZone is not { StockZone.StockFormation: { } pile } zone
            || zone.Entity.BuildingView.BuildingView.Level is not (> 0 and var level))
            return false;
        // With 12 places and a maximum of 8 at this level, the pile is full at 8.
        return pile.LootAnimations.Count >= Math.Min(pile.Items.Count, zone.MaxResourceAmount(level));
    }
}
