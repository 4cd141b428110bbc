using Game.Units;

namespace Content.Units;

/// <summary>
/// Changes how a body is seen: it can step aside, turn to the player and lean into turns. The game rules use the position
/// and direction of the unit, which stay the same.
/// </summary>
public sealed class Posture(SceneObject body) : SceneComponent
{
    /// <summary>Maximum angle by which the body leans into a turn, in degrees.</summary>
    private const float MaxLean = 13;

    /// <summary>Angle by which the body leans for each degree per second that the unit turns.</summary>
    private const float LeanPerTurnSpeed = 0.05f;

    /// <summary>How quickly the body leans. Higher is faster.</summary>
    private const float LeanSpeed = 9;

    private const float TurnSeconds = 0.15f;

    private float _previousYaw;
    private float _lean;
    private float _directionYaw;

    /// <summary>How far the body has turned to <see cref="Direction"/>, from 0 to 1.</summary>
    private float _directionFraction;

    private Vector3 _shownOffset;

    /// <summary>Angle between the body and the direction of the unit, in degrees.</summary>
    public float Turn { get; set; }

    /// <summary>Angle by which the body leans back, in degrees.</summary>
    public float BackwardLean { get; set; }

    /// <summary>Offset of the body from the position of the unit, in world units.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>Horizontal direction that the body faces temporarily. Null if it doesn't.</summary>
    public Vector3? Direction { get; set; }

    /// <summary>The direction that the body visibly faces.</summary>
    public Vector3 Ahead => body.Transform.Forward;

    /// <summary>Angle from the direction of the unit to the player, in degrees.</summary>
    public float PlayerAngle =>
        Turning.SignedAngle(Transform.Forward, Loop.Module<MainCamera>().View.Position - Transform.Position);

    private float Yaw => Transform.EulerAngles.Y;

    /// <summary>Returns the position where a unit is seen.</summary>
    public static Vector3 GetShownPosition(SceneObject unit) =>
        unit.Transform.Position + (unit.GetInChildren<Posture>()?.Offset ?? default);

    protected override void OnEnabled() => _previousYaw = Yaw;

    protected override void OnLateUpdate()
    {
        if (Clock.Delta <= 0)
            return;

        var yaw = Yaw;
        var turnSpeed = MathF.IEEERemainder(yaw - _previousYaw, 360) / Clock.Delta;
        _previousYaw = yaw;

        var targetLean = Math.Clamp(-turnSpeed * LeanPerTurnSpeed, -MaxLean, MaxLean);
        _lean += (targetLean - _lean) * MathF.Min(1, Clock.Delta * LeanSpeed);

        // Most people stand still most of the time. Exactly 0 keeps their transforms unchanged.
        if (MathF.Abs(_lean) < 0.05f)
            _lean = 0;
        body.Transform.LocalRotation = Rotations.Euler(-BackwardLean, Turn + GetDirectionTurn(yaw), _lean);

        // The unit may turn without moving, and the offset doesn't turn with it.
        if (Offset != _shownOffset || Offset != default)
        {
            _shownOffset = Offset;
            body.Transform.LocalPosition = Vector3.Transform(Offset, Quaternion.Inverse(Transform.Rotation));
        }
    }

    private float GetDirectionTurn(float yaw)
    {
        if (Direction is { } direction)
            _directionYaw = Rotations.YawOf(new Vector2(direction.X, direction.Z));
        var turnSeconds = Direction is null ? -TurnSeconds : TurnSeconds;
        _directionFraction = Math.Clamp(_directionFraction + Clock.Delta / turnSeconds, 0, 1);
        return _directionFraction > 0 ? MathF.IEEERemainder(_directionYaw - yaw - Turn, 360) * _directionFraction : 0;
    }
}
