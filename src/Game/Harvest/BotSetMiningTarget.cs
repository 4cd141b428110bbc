namespace Game.Harvest;

/// <summary>Once a second a worker looks what to harvest next.</summary>
public sealed class BotSetMiningTarget : ActionTask<CcResourceHarvest>
{
    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    protected override void OnUpdate()
    {
        if (Clock.EveryThirtieths(30))
            ResourceObject.Value = Agent.ChooseResource();
    }
}
