namespace Game.Harvest;

/// <summary>Says over the worker's head why he does nothing: the pile is full, or nothing has grown again.</summary>
public sealed class BotHarvestCheckShowUiStockErrorView : ActionTask<CcResourceHarvest>
{
    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    protected override void OnExecute()
    {
        var missing = ResourceObject.Value is null && Agent.GetCollectedResources() is [[var first, ..], ..] ? first : null;
        Agent.ShowWhyIdle(Agent.CollectionZone?.IsFull == true, missing?.CollectedCurrency?.Currency);
        End();
    }
}
