using Game.Units;

namespace Game.Harvest;

/// <summary>Turns a unit to the resource that it harvests.</summary>
public sealed class RotationToResourceObject : ActionTask
{
    /// <summary>Turning speed, as a fraction of the remaining angle per second.</summary>
    public Parameter<float> SpeedRotate { get; init; } = Bound<float>();

    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    protected override void OnUpdate()
    {
        if (ResourceObject.Value is { } resource)
            Turning.Towards(Transform, resource.Transform.Position - Transform.Position, Clock.Delta * SpeedRotate.Value);
    }
}
