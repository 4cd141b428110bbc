using Game.Units;

namespace Game.Harvest;

/// <summary>Shows above a worker why he is idle: the stock is full, or there is nothing to harvest at the moment.</summary>
public sealed class BotHarvestCheckShowUiStockErrorView : ActionTask<CcResourceHarvest>
{
    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    protected override void OnExecute()
    {
        var hasNoTarget = ResourceObject.Value is null;
        var missingResource = hasNoTarget && Agent.GetCollectedResources() is [[var first, ..], ..] ? first : null;
        Agent.ShowWhyIdle(Agent.IsStockFull, missingResource?.CollectedCurrency?.Currency);
        End();
    }
}
