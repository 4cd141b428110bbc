using Game.Units;

namespace Game.Workshops;

/// <summary>
/// Carriers come near enough to throw their goods. They stand beside the place: before it or on it they would hide the
/// goods and what is written there.
/// </summary>
public abstract class ACarrierWalkTask<TAgent> : ADisableColliderWhenExecuteActionTask<TAgent> where TAgent : CcCarrierBase
{
    private const float Tolerance = 0.1f;

    private Vector3 _place;
    private Vector3? _side;

    public Parameter<float> DistanceLimit { get; init; } = 1;

    protected override void OnExecute()
    {
        base.OnExecute();
        _place = default;
    }

    /// <returns>Whether he is there.</returns>
    protected bool GoTo(Vector3 place)
    {
        var carrier = Agent.Entity.CharacterView.Value;
        if (_place != place)
        {
            (_place, _side) = (place, FindSide(place));
            carrier.SetStoppingDistance(_side is null ? DistanceLimit.Value : 0);
        }

        if (carrier.HasCome(_side ?? place, Tolerance + (_side is null ? DistanceLimit.Value : 0)))
            return true;
        carrier.SetDestination(_side ?? place);
        return false;
    }

    /// <summary>The nearer one, if he can stand there.</summary>
    private Vector3? FindSide(Vector3 place)
    {
        var aside = new Vector3(Transform.Position.X < place.X ? -DistanceLimit.Value : DistanceLimit.Value, 0, 0);
        foreach (var side in (ReadOnlySpan<Vector3>)[place + aside, place - aside])
        {
            if (CharactersHelper.HasPositionOnNavMesh(side, out var ground)
                && CharactersHelper.FlatDistance(side, ground) < Tolerance
                && CharactersHelper.HasPath(Transform.Position, side, CharactersHelper.GetPathMaskWalkable))
                return side;
        }

        return null;
    }
}
