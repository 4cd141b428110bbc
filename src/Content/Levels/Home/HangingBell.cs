using Content.Moments;
using Game.Units;

namespace Content.Levels;

/// <summary>Rings when the hero comes through below it.</summary>
internal sealed class HangingBell : Plaything
{
    /// <summary>Units from its rope to whoever makes it ring.</summary>
    private const float Reach = 1;

    /// <summary>Degrees of the first swing, how fast it swings, how soon it tires, and seconds until it is still.</summary>
    private const float Swing = 50, Pace = 6, Rest = 0.4f, Still = 9;

    private double _rung = double.NegativeInfinity;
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
                Components = { new MeshRenderer(bell) { Roams = true } },
            },
        },
    };

    protected override void OnUpdate()
    {
        var way = Transform.Position - (Loop.Module<HeroOnStage>().Hero?.Transform.Position ?? new Vector3(float.MaxValue));
        var isReached = new Vector2(way.X, way.Z).Length() < Reach;
        if (isReached && !_isReached)
        {
            _rung = Clock.Time;
            Object.Sound("Bell");
        }

        _isReached = isReached;
        var seconds = (float)(Clock.Time - _rung);
        // From post to post: along his way nobody would see it.
        Transform.LocalEulerAngles = new Vector3(
            0, 0, seconds < Still ? Swing * MathF.Exp(-Rest * seconds) * MathF.Sin(Pace * seconds) : 0);
    }
}
