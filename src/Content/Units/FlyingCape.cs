namespace Content.Units;

/// <summary>
/// A cape that stands out behind whoever runs, swings out in his turns and moves a little in the wind: his back, too, is
/// worth a look.
/// </summary>
internal sealed class FlyingCape(Transform hem) : SceneComponent
{
    /// <summary>Degrees from his back: at rest, when he runs, and over a load.</summary>
    private const float Hanging = 7, Flying = 38, Loaded = 3;

    /// <summary>Share of its lift by which the hem hangs down again.</summary>
    private const float Droop = 0.6f;

    /// <summary>Degrees by which the hem moves in the wind, and when he runs.</summary>
    private const float Wind = 3, Flutter = 13;

    /// <summary>Radians a second.</summary>
    private const float WindPace = 2.1f, FlutterPace = 13;

    /// <summary>Degrees to the side, at most and for each degree that he turns in a second.</summary>
    private const float MostAside = 26, Swing = 0.07f;

    /// <summary>How soon it follows.</summary>
    private const float Swiftness = 7;

    private static readonly Vector3 Shoulders = new(0, 0.57f, -0.2f), Edge = new(0, -0.44f, 0);

    private StateAnimator? _animator;
    private float _lift = Hanging, _aside;
    private float _yaw;

    public static SceneObject Of(Mesh top, Mesh hem)
    {
        var end = new SceneObject("Hem")
        {
            Transform = { LocalPosition = Edge },
            Components = { new MeshRenderer(hem) { Roams = true } },
        };
        return new SceneObject("Cape")
        {
            Transform = { LocalPosition = Shoulders },
            Components = { new MeshRenderer(top) { Roams = true }, new FlyingCape(end.Transform) },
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
        var follow = MathF.Min(1, Clock.Delta * Swiftness);
        _lift += ((isLoaded ? Loaded : float.Lerp(Hanging, Flying, speed)) - _lift) * follow;
        _aside += (Math.Clamp(turned * Swing, -MostAside, MostAside) - _aside) * follow;
        var time = (float)Clock.Time;
        var wave = float.Lerp(Wind * MathF.Sin(time * WindPace), Flutter * MathF.Sin(time * FlutterPace), speed);
        Transform.LocalRotation = Rotations.Euler(_lift + wave * 0.3f, 0, _aside);
        hem.LocalRotation = Rotations.Euler(isLoaded ? 0 : wave - _lift * Droop, 0, _aside * 0.4f);
    }
}
