namespace Game.Units;

/// <summary>
/// Bolt of a ballista. It follows the trajectory curve, and continues straight if the curve ends early. It hits after flying
/// the distance to its target, whatever is there.
/// </summary>
public sealed class BulletBallista : BulletFly
{
    private const float MinSpeed = 0.01f;

    private RangeAttackSettingsDto? _data;
    private Vector3 _startPosition;
    private Vector3 _targetPosition;
    private Vector3 _lastDirection;
    private float _currentDistance;
    private bool _isOnCurve;

    public override void Init(RangeAttackSettingsDto data)
    {
        _data = data;
        _startPosition = Transform.Position;
        _targetPosition = data.TargetDamage.GetTargetPoint();
        _currentDistance = 0;
        _isOnCurve = true;
        Transform.LookAt(UpdateGoal(data));
    }

    protected override void OnUpdate()
    {
        if (_data is not { } data)
            return;

        var goal = UpdateGoal(data);
        var range = Vector3.Distance(_startPosition, goal);
        if (range <= _currentDistance)
        {
            _data = null;
            Hit(data);
            CompleteFly();
            return;
        }

        var step = GetStepLength(data, _currentDistance / range);
        _currentDistance += step;
        var nextPosition = CalculateNextPosition(data, goal, range, step);
        _lastDirection = nextPosition - Transform.Position;
        Transform.Position = nextPosition;
        if (_lastDirection.LengthSquared() >= 1e-10f)
            Transform.Forward = _lastDirection;
    }

    /// <summary>Returns the position where the bolt hits. Bolts that always hit follow their target.</summary>
    private Vector3 UpdateGoal(RangeAttackSettingsDto data)
    {
        if (data.AlwaysHit && AttackHelper.IsValidAttackTarget(data.TargetDamage))
            _targetPosition = data.TargetDamage.GetTargetPoint();
        return _targetPosition + data.TargetDamageOffset;
    }

    private float GetStepLength(RangeAttackSettingsDto data, float progress) =>
        Clock.Delta * MathF.Max((data.SpeedAnimationCurve?.At(progress) ?? 1) * data.Speed, MinSpeed);

    private Vector3 CalculateNextPosition(RangeAttackSettingsDto data, Vector3 goal, float range, float step)
    {
        var curve = data.AnimationCurve;
        var curveLength = range * (curve?.LastTime ?? 1);
        if (_currentDistance <= curveLength)
            return GetPointOnCurve(_currentDistance);

        // After the end of the curve, the bolt keeps its last direction.
        if (_isOnCurve)
            _lastDirection = GetPointOnCurve(curveLength) - GetPointOnCurve(0.9f * curveLength);
        _isOnCurve = false;

        var movement = _lastDirection.Length() > 1e-5f ? Vector3.Normalize(_lastDirection) * step : Vector3.Zero;
        return Transform.Position + movement;

        Vector3 GetPointOnCurve(float distance) => Vector3.Lerp(_startPosition, goal, distance / range)
            + new Vector3(0, range * (curve?.At(distance / range) ?? 0), 0);
    }
}
