namespace Game.Harvest;

/// <summary>Turns a worker to the resource that he harvests, as soon as it is in range.</summary>
public sealed class BotRotationToTarget : RotationToResourceObject
{
    public Parameter<float> CollectDistance { get; init; } = Bound<float>();

    protected override void OnUpdate()
    {
        if (ResourceObject.Value?.GetHarvestDistance(Transform.Position) <= CollectDistance.Value)
            base.OnUpdate();
    }
}
