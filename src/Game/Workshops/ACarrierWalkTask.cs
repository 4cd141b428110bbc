using Game.Units;

namespace Game.Workshops;

/// <summary>
/// Base class of tasks in which a carrier walks up to a pile or building. Carriers stop to the left or right of it, since
/// they would otherwise hide the goods and the sign.
/// </summary>
public abstract class ACarrierWalkTask<TAgent> : ADisableColliderWhenExecuteActionTask<TAgent> where TAgent : CcCarrierBase
{
    /// <summary>Maximum distance to a position at which a carrier counts as standing there, in world units.</summary>
    private const float Tolerance = 0.1f;

    private Vector3 _targetPosition;

    /// <summary>Position beside the target where the carrier stops. Null if it can't be reached.</summary>
    private Vector3? _sidePosition;

    /// <summary>Distance from the target at which the carrier stops, in world units.</summary>
    public Parameter<float> DistanceLimit { get; init; } = 1;

    /// <summary>Position of the pile or building, which the carrier faces while he stands there.</summary>
    public Parameter<Vector3> Point { get; init; } = Bound<Vector3>();

    private float StoppingDistance => _sidePosition is null ? DistanceLimit.Value : 0;

    protected override void OnExecute()
    {
        base.OnExecute();
        _targetPosition = default;
    }

    /// <returns>Whether the carrier has arrived.</returns>
    protected bool GoTo(Vector3 position)
    {
        var carrier = Agent.Entity.CharacterView.Value;
        if (_targetPosition != position)
        {
            _targetPosition = position;
            _sidePosition = FindSidePosition(position);
            Point.Value = position;
            carrier.SetStoppingDistance(StoppingDistance);
        }

        return carrier.GoTo(_sidePosition ?? position, Tolerance + StoppingDistance);
    }

    /// <summary>Returns the nearest position beside the target that the carrier can reach, if there is one.</summary>
    private Vector3? FindSidePosition(Vector3 target)
    {
        var offset = new Vector3(Transform.Position.X < target.X ? -DistanceLimit.Value : DistanceLimit.Value, 0, 0);
        foreach (var side in (ReadOnlySpan<Vector3>)[target + offset, target - offset])
        {
            if (CharactersHelper.HasPositionOnNavMesh(side, out var ground)
                && CharactersHelper.FlatDistance(side, ground) < Tolerance
                && CharactersHelper.HasPath(Transform.Position, side, CharactersHelper.GetPathMaskWalkable))
            {
                return side;
            }
        }

        return null;
    }
}
