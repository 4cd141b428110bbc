using Game.Tables;
using Game.Units;

namespace Game.Harvest;

/// <summary>Shows above a worker why he is idle: the stock is full, or there is nothing to harvest at the moment.</summary>
public sealed class BotHarvestCheckShowUiStockErrorView : ActionTask<CcResourceHarvest>
{
    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    protected override void OnExecute()
    {
        CurrencyData? missingGoods = null;
        if (ResourceObject.Value is null && Agent.GetCollectedResources() is [[var firstResource, ..], ..])
            missingGoods = firstResource.CollectedCurrency?.Currency;

        Agent.ShowWhyIdle(Agent.IsStockFull, missingGoods);
        End();
    }
}
