using Game.Units;

namespace Content.Units;

/// <summary>
/// How a body is seen, while for the rules its unit stands where it stood and looks where it looked: it steps aside, turns to
/// the player, and leans into the turns that it takes.
/// </summary>
public sealed class Posture(SceneObject body) : SceneComponent
{
    private const float MostDegrees = 13;
    private const float DegreesPerTurn = 0.05f;
    private const float TurnSeconds = 0.15f;

    /// <summary>Degrees by which it is turned from where the unit looks.</summary>
    public float Turn { get; set; }

    /// <summary>Degrees by which it leans back.</summary>
    public float Back { get; set; }

    /// <summary>Units by which it is away from where the unit stands.</summary>
    public Vector3 Aside { get; set; }

    /// <summary>Over the ground: there it looks for the moment.</summary>
    public Vector3? Way { get; set; }

    /// <summary>Where it is seen to look.</summary>
    public Vector3 Ahead => body.Transform.Forward;

    /// <summary>Degrees from where the unit looks to the player.</summary>
    public float ToPlayer =>
        Turning.SignedAngle(Transform.Forward, Loop.Module<MainCamera>().View.Position - Transform.Position);

    private float _yaw;
    private float _lean;
    private float _wayYaw;
    private float _turned;
    private Vector3 _shown;

    /// <summary>Where a unit is seen.</summary>
    public static Vector3 PlaceOf(SceneObject unit) =>
        unit.Transform.Position + (unit.GetInChildren<Posture>()?.Aside ?? default);

    protected override void OnEnabled() => _yaw = Yaw();

    protected override void OnLateUpdate()
    {
        if (Clock.Delta <= 0)
            return;
        var yaw = Yaw();
        var turned = MathF.IEEERemainder(yaw - _yaw, 360) / Clock.Delta;
        _yaw = yaw;
        var wanted = Math.Clamp(-turned * DegreesPerTurn, -MostDegrees, MostDegrees);
        _lean += (wanted - _lean) * MathF.Min(1, Clock.Delta * 9);
        // Most people stand most of the time: their bodies needn't be placed anew.
        if (MathF.Abs(_lean) < 0.05f)
            _lean = 0;
        body.Transform.LocalRotation = Rotations.Euler(-Back, Turn + ToWay(yaw), _lean);
        // He may turn where he stands.
        if (Aside != _shown || Aside != default)
            body.Transform.LocalPosition = Vector3.Transform(_shown = Aside, Quaternion.Inverse(Transform.Rotation));
    }

    private float ToWay(float yaw)
    {
        if (Way is { } way)
            _wayYaw = Rotations.Along(new Vector2(way.X, way.Z));
        _turned = Math.Clamp(_turned + Clock.Delta / (Way is null ? -TurnSeconds : TurnSeconds), 0, 1);
        return _turned > 0 ? MathF.IEEERemainder(_wayYaw - yaw - Turn, 360) * _turned : 0;
    }

    private float Yaw() => Transform.EulerAngles.Y;
}
