using Game.Units;

namespace Game.Harvest;

/// <summary>Whether the unit can hit the resource from its current position.</summary>
public sealed class CheckResourceCanCollect : ConditionTask<CharacterView>
{
    /// <summary>
    /// The hero only hits resources on his left if they are within this angle, in degrees. Those on his right can be at any
    /// angle.
    /// </summary>
    private const float MaxAngle = 3;

    /// <summary>Maximum speed at which a unit counts as standing, as a fraction of its full speed.</summary>
    private const float MaxStandingSpeed = 0.1f;

    public Parameter<CollectedResource> ResourceObject { get; init; } = Bound<CollectedResource>();

    public Parameter<float> CollectDistance { get; init; } = Bound<float>();

    public Parameter<float> CurrentNormalizedSpeed { get; init; } = Bound<float>();

    protected override bool OnCheck()
    {
        if (ResourceObject.Value is not { CanCollect: true } resource)
            return false;

        var position = resource.Transform.Position;
        if (Agent.IsMainPlayer && IsHeroPreparing(position))
            return false;

        if (!Agent.HasEntity || !Agent.Entity.HasCharacterResourceHarvest)
        {
            return CurrentNormalizedSpeed.Value <= MaxStandingSpeed
                && resource.GetHarvestDistance(Transform.Position) <= CollectDistance.Value;
        }

        // Harvesters only get as close as the walkable ground allows, for example to the shore or the foot of a rock.
        CharactersHelper.HasPositionOnNavMesh(position, out var nearestPosition, CharactersHelper.GetPathMaskWalkable);
        return Vector3.Distance(Transform.Position, nearestPosition) <= CollectDistance.Value;
    }

    /// <summary>Whether the hero is still changing his weapon, or turning to the resource.</summary>
    private bool IsHeroPreparing(Vector3 resourcePosition) => Agent.IsBlockAttackTimer
        || Turning.SignedAngle(resourcePosition - Transform.Position, Transform.Forward) >= MaxAngle;
}
