using Content.Moments;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>A bell that rings when the hero walks through below it.</summary>
internal sealed class HangingBell : ReactiveDecoration
{
    /// <summary>Distance from the bell's rope at which the hero rings it, in world units.</summary>
    private const float MaxDistance = 1;

    /// <summary>Angle of the first swing, in degrees.</summary>
    private const float SwingAngle = 50;

    /// <summary>Speed of the swinging, in radians per second.</summary>
    private const float SwingSpeed = 6;

    /// <summary>How fast the swinging becomes weaker. After 1 / Damping seconds, a third of it is left.</summary>
    private const float Damping = 0.4f;

    /// <summary>Seconds until the bell stops.</summary>
    private const float StopSeconds = 9;

    private double _rungAt = double.NegativeInfinity;
    private bool _isReached;

    public static SceneObject Make(Mesh bell, float height) => new("Bell")
    {
        Transform = { LocalPosition = new Vector3(0, height, 0) },
        Components = { new HangingBell() },
        Children =
        {
            new SceneObject(bell.Name)
            {
                Transform = { LocalPosition = new Vector3(0, -bell.Bounds.Max.Y, 0) },
                Components = { new MeshRenderer(bell) { IsDynamic = true } },
            },
        },
    };

    protected override void OnUpdate()
    {
        var toBell = Transform.Position - (Loop.Module<HeroLocator>().Hero?.Transform.Position ?? new Vector3(float.MaxValue));
        var isReached = new Vector2(toBell.X, toBell.Z).Length() < MaxDistance;
        if (isReached && !_isReached)
        {
            _rungAt = Clock.Time;
            Object.PlaySound("Bell");
        }

        _isReached = isReached;

        var seconds = (float)(Clock.Time - _rungAt);
        var angle = seconds < StopSeconds
            ? SwingAngle * MathF.Exp(-Damping * seconds) * MathF.Sin(SwingSpeed * seconds)
            : 0;

        // The bell swings from post to post. Along the hero's path, this would hardly be visible.
        Transform.LocalEulerAngles = new Vector3(0, 0, angle);
    }
}
