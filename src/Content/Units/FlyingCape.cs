namespace Content.Units;

/// <summary>A cape that rises when the hero runs, swings out when he turns, and moves in the wind.</summary>
internal sealed class FlyingCape(Transform hem) : SceneComponent
{
    /// <summary>Angle between the cape and the back in degrees: at rest, when running, and over a load.</summary>
    private const float Hanging = 7, Flying = 38, Loaded = 3;

    /// <summary>Fraction of this angle by which the hem hangs down again.</summary>
    private const float Droop = 0.6f;

    /// <summary>Amplitude of the hem's movement in degrees, at rest and when running.</summary>
    private const float Wind = 3, Flutter = 13;

    /// <summary>Frequency of these movements, in radians per second.</summary>
    private const float WindFrequency = 2.1f, FlutterFrequency = 13;

    /// <summary>Maximum angle to the side in degrees, and the angle for each degree per second that the hero turns.</summary>
    private const float MaxSideAngle = 26, Swing = 0.07f;

    /// <summary>How quickly the cape follows the hero. Higher is faster.</summary>
    private const float FollowSpeed = 7;

    private static readonly Vector3 Shoulders = new(0, 0.57f, -0.2f), Edge = new(0, -0.44f, 0);

    private StateAnimator? _animator;
    private float _lift = Hanging, _sideAngle;
    private float _yaw;

    public static SceneObject Of(Mesh top, Mesh hem)
    {
        var end = new SceneObject("Hem")
        {
            Transform = { LocalPosition = Edge },
            Components = { new MeshRenderer(hem) { IsDynamic = true } },
        };
        return new SceneObject("Cape")
        {
            Transform = { LocalPosition = Shoulders },
            Components = { new MeshRenderer(top) { IsDynamic = true }, new FlyingCape(end.Transform) },
            Children = { end },
        };
    }

    protected override void OnUpdate()
    {
        _animator ??= Object.GetInParents<StateAnimator>()!;
        var yaw = _animator.Transform.EulerAngles.Y;
        var turned = Clock.Delta > 0 ? MathF.IEEERemainder(yaw - _yaw, 360) / Clock.Delta : 0;
        _yaw = yaw;
        var speed = _animator.GetFloat(FigureAnimator.Speed);
        var isLoaded = _animator.GetFloat(FigureAnimator.Stack) > 0;
        var follow = MathF.Min(1, Clock.Delta * FollowSpeed);
        _lift += ((isLoaded ? Loaded : float.Lerp(Hanging, Flying, speed)) - _lift) * follow;
        _sideAngle += (Math.Clamp(turned * Swing, -MaxSideAngle, MaxSideAngle) - _sideAngle) * follow;
        var time = (float)Clock.Time;
        var wave = float.Lerp(Wind * MathF.Sin(time * WindFrequency), Flutter * MathF.Sin(time * FlutterFrequency), speed);
        Transform.LocalRotation = Rotations.Euler(_lift + wave * 0.3f, 0, _sideAngle);
        hem.LocalRotation = Rotations.Euler(isLoaded ? 0 : wave - _lift * Droop, 0, _sideAngle * 0.4f);
    }
}
