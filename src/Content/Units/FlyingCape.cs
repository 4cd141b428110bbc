namespace Content.Units;

/// <summary>A cape that rises when the hero runs, swings out when he turns, and moves in the wind.</summary>
internal sealed class FlyingCape(Transform hem) : SceneComponent
{
    /// <summary>Angle between the cape and the back at rest, in degrees.</summary>
    private const float RestAngle = 7;

    /// <summary>Angle between the cape and the back when the hero runs, in degrees.</summary>
    private const float RunningAngle = 38;

    /// <summary>Angle between the cape and the back when the hero carries goods there, in degrees.</summary>
    private const float LoadedAngle = 3;

    /// <summary>Fraction of the angle between cape and back by which the hem hangs down again.</summary>
    private const float Droop = 0.6f;

    /// <summary>Amplitude of the hem's movement at rest, in degrees.</summary>
    private const float WindAmplitude = 3;

    /// <summary>Frequency of the hem's movement at rest, in radians per second.</summary>
    private const float WindFrequency = 2.1f;

    /// <summary>Amplitude of the hem's movement when the hero runs, in degrees.</summary>
    private const float FlutterAmplitude = 13;

    /// <summary>Frequency of the hem's movement when the hero runs, in radians per second.</summary>
    private const float FlutterFrequency = 13;

    /// <summary>Fraction of the hem's movement that the upper part follows.</summary>
    private const float TopWaveFraction = 0.3f;

    /// <summary>Maximum angle to the side, in degrees.</summary>
    private const float MaxSideAngle = 26;

    /// <summary>Angle to the side for each degree per second that the hero turns.</summary>
    private const float SideAnglePerSpeed = 0.07f;

    /// <summary>Fraction of the angle to the side by which the hem swings out even farther.</summary>
    private const float HemSideFraction = 0.4f;

    /// <summary>How quickly the cape follows the hero. Higher is faster.</summary>
    private const float FollowSpeed = 7;

    /// <summary>Position of the cape, relative to the body.</summary>
    private static readonly Vector3 CapePosition = new(0, 0.57f, -0.2f);

    /// <summary>Position of the hem, relative to the cape.</summary>
    private static readonly Vector3 HemPosition = new(0, -0.44f, 0);

    private StateAnimator? _animator;
    private float _backAngle = RestAngle;
    private float _sideAngle;
    private float _previousYaw;

    public static SceneObject Of(Mesh top, Mesh hem)
    {
        var hemObject = new SceneObject("Hem")
        {
            Transform = { LocalPosition = HemPosition },
            Components = { new MeshRenderer(hem) { IsDynamic = true } },
        };
        return new SceneObject("Cape")
        {
            Transform = { LocalPosition = CapePosition },
            Components = { new MeshRenderer(top) { IsDynamic = true }, new FlyingCape(hemObject.Transform) },
            Children = { hemObject },
        };
    }

    protected override void OnUpdate()
    {
        _animator ??= Object.GetInParents<StateAnimator>()!;
        var yaw = _animator.Transform.EulerAngles.Y;
        var turnSpeed = Clock.Delta > 0 ? MathF.IEEERemainder(yaw - _previousYaw, 360) / Clock.Delta : 0;
        _previousYaw = yaw;

        var speed = _animator.GetFloat(FigureAnimator.Speed);
        var isLoaded = _animator.GetFloat(FigureAnimator.Stack) > 0;
        var targetBackAngle = isLoaded ? LoadedAngle : float.Lerp(RestAngle, RunningAngle, speed);
        var targetSideAngle = Math.Clamp(turnSpeed * SideAnglePerSpeed, -MaxSideAngle, MaxSideAngle);
        var followFraction = MathF.Min(1, Clock.Delta * FollowSpeed);
        _backAngle += (targetBackAngle - _backAngle) * followFraction;
        _sideAngle += (targetSideAngle - _sideAngle) * followFraction;

        var time = (float)Clock.Time;
        var wind = WindAmplitude * MathF.Sin(time * WindFrequency);
        var flutter = FlutterAmplitude * MathF.Sin(time * FlutterFrequency);
        var wave = float.Lerp(wind, flutter, speed);
        Transform.LocalRotation = Rotations.Euler(_backAngle + wave * TopWaveFraction, 0, _sideAngle);
        hem.LocalRotation = Rotations.Euler(isLoaded ? 0 : wave - _backAngle * Droop, 0, _sideAngle * HemSideFraction);
    }
}
