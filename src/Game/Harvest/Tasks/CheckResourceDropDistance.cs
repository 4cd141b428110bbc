namespace Game.Harvest;

/// <summary>Whether the worker is close enough to the stock to unload what he has harvested.</summary>
public sealed class CheckResourceDropDistance : ConditionTask<CcResourceHarvest>
{
    public Parameter<float> CollectDistance { get; init; } = Bound<float>();

    protected override bool OnCheck() => Agent.UnloadingPlace is { } stock
        && Vector3.Distance(Transform.Position, stock.Position) <= CollectDistance.Value;
}
