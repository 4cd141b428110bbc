using Game.Units;

namespace Game.Harvest;

/// <summary>Selects the next object to harvest, once a second.</summary>
public sealed class BotSetMiningTarget : ActionTask<CcResourceHarvest>
{
    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    protected override void OnUpdate()
    {
        if (Clock.EveryThirtieths(30))
            ResourceObject.Value = Agent.ChooseResource();
    }
}
