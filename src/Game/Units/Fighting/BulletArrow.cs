/*
 * Moves a projectile in two phases that OnUpdate chooses between. Init stores the settings and
 * aims, and until then OnUpdate does nothing. In flight, the arrow advances along its forward axis
 * until it is close enough, and Arrive reports the hit. If a mesh and a trail are set,
 * _remainingTrailLength then switches OnUpdate to FollowTrail, and completion is reported only
 * once the trail has caught up.
 */
namespace Game.Units;

/// <summary>
/// Projectile that flies straight to the initial position of its target, or follows it. After the hit, it is removed as soon
/// as its trail has reached it.
/// </summary>
public sealed class BulletArrow : BulletFly
{
    private const float AttackDistanceOffsetDefault = 0.25f;

    private RangeAttackSettingsDto? _data;
    private Vector3 _targetPosition;
    private float _hitDistance;
    private float? _remainingTrailLength;

    public MeshRenderer? MeshRenderer { get; init; }

    public Transform? TransformTrail { get; init; }

    /// <summary>
    /// Needs _data, so Init must have run. The scatter offset counts only horizontally, which keeps
    /// the arrow at the height of the target point.
    /// </summary>
    private Vector3 Goal => _targetPosition + _data!.TargetDamageOffset with { Y = 0 };

    public override void Init(RangeAttackSettingsDto data)
    {
        _data = data;
        _targetPosition = data.TargetDamage.GetTargetPoint();
        // Large targets are hit further out: an offset of 2 ends the flight 2 units before the
        // goal, while an offset of 0 still gives 0.25.
        _hitDistance = MathF.Max(data.TargetDamage.AttackDistanceOffset, AttackDistanceOffsetDefault);
        Transform.LookAt(Goal);
    }

    protected override void OnUpdate()
    {
        if (_data is not { } data)
            return;

        if (_remainingTrailLength is { } remainingLength)
        {
            FollowTrail(data, remainingLength);
            return;
        }

        if (!AttackHelper.IsValidAttackTarget(data.TargetDamage))
        {
            // The arrow vanishes here without reporting a hit or a completed flight.
            Object.Destroy();
            return;
        }

        if (data.AlwaysHit)
        {
            _targetPosition = data.TargetDamage.GetTargetPoint();
            Transform.LookAt(Goal);
        }

        var step = data.Speed * Clock.Delta;

        // Don't fly past the target in a single frame.
        var distance = Vector3.Distance(Transform.Position, Goal);
        Transform.Position += Transform.Forward * MathF.Min(step, distance);
        // The distance was measured before the move. With 2.3 left, a step of 0.4 and a hit
        // distance of 2, 1.9 remains and the arrow arrives.
        if (distance - step <= _hitDistance)
            Arrive(data);
    }

    private void Arrive(RangeAttackSettingsDto data)
    {
        Hit(data);
        if (MeshRenderer is null || TransformTrail is null)
        {
            // Clearing the data stops OnUpdate, so the hit can't be reported again.
            _data = null;
            CompleteFly();
            return;
        }

        // A trail 2 units behind at speed 5 needs 0.4 seconds to close up. The mesh is hidden by
        // its own timer, independently of that.
        _remainingTrailLength = Vector3.Distance(TransformTrail.Position, Transform.Position);
        Loop.Timers.AfterUnscaled(data.DelayDestroy, () => MeshRenderer.Enabled = false).EndWith(this);
    }

    private void FollowTrail(RangeAttackSettingsDto data, float remainingLength)
    {
        var step = data.Speed * Clock.Delta;
        TransformTrail!.Position += Transform.Forward * step;
        _remainingTrailLength = remainingLength - step;
        if (_remainingTrailLength > 0)
            return;

        _data = null;
        CompleteFly();
    }
}
