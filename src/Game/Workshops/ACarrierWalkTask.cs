using Game.Units;

namespace Game.Workshops;

/// <summary>
/// Base class of tasks in which a carrier walks up to a pile or building. Carriers stop to the left or right of it, since
/// they would otherwise hide the goods and the sign.
/// </summary>
public abstract class ACarrierWalkTask<TAgent> : ADisableColliderWhenExecuteActionTask<TAgent> where TAgent : CcCarrierBase
{
    private const float Tolerance = 0.1f;

    private Vector3 _place;
    private Vector3? _side;

    public Parameter<float> DistanceLimit { get; init; } = 1;

    /// <summary>Position of the pile or building, which the carrier faces while he stands there.</summary>
    public Parameter<Vector3> Point { get; init; } = Bound<Vector3>();

    protected override void OnExecute()
    {
        base.OnExecute();
        _place = default;
    }

    /// <returns>Whether the carrier has arrived.</returns>
    protected bool GoTo(Vector3 place)
    {
        var carrier = Agent.Entity.CharacterView.Value;
        if (_place != place)
        {
            _place = place;
            _side = FindSide(place);
            Point.Value = place;
            carrier.SetStoppingDistance(_side is null ? DistanceLimit.Value : 0);
        }

        return carrier.GoTo(_side ?? place, Tolerance + (_side is null ? DistanceLimit.Value : 0));
    }

    /// <summary>Returns the nearest position beside the target that the carrier can reach, if there is one.</summary>
    private Vector3? FindSide(Vector3 place)
    {
        var offset = new Vector3(Transform.Position.X < place.X ? -DistanceLimit.Value : DistanceLimit.Value, 0, 0);
        foreach (var side in (ReadOnlySpan<Vector3>)[place + offset, place - offset])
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
