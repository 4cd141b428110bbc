using Game.Entities;
using Game.Saves;

namespace Content.Levels;

/// <summary>
/// At home the day goes by, so slowly that nobody sees it happen. Every game begins in the morning.
/// </summary>
internal sealed class HomeHours : InjectedSceneComponent
{
    /// <summary>Seconds from one morning to the next.</summary>
    private const double Day = 20 * 60;

    /// <summary>Seconds between two changes, each too small to be seen.</summary>
    private const float Step = 1;

    /// <summary>The way of the sun in one step, as a part of its distance: half a degree.</summary>
    private const float SunStep = 0.009f;

    /// <summary>Of the camera behind the hero, at most.</summary>
    private const float UsualHeight = 7;

    /// <summary>
    /// Units by which the haze begins farther off for each one that the camera is higher: it looks over it.
    /// </summary>
    private const float Clearing = 2.5f;

    private IGameDataController? _games;
    private IReadOnlyList<WaterSurface> _waters = [];
    private Vector3 _camera;
    private float _untilStep;
    private float _fogStart;
    private float _fogEnd;

    public Weather Now => HomeSkies.At(_games is null ? 0
        : (Clock.UtcNow - _games.CurrentGameData.CreateAccountDateTime).TotalSeconds / Day);

    public void Construct(IGameDataController games)
    {
        _games = games;
        _waters = Object.Stage.FindAll<WaterSurface>();
        _untilStep = 0;
        Loop.Module<Daylight>().ToSun = Vector3.Normalize(Now.ToSun);
    }

    protected override void OnUpdate()
    {
        var light = Loop.Module<Daylight>();
        var camera = Loop.Module<MainCamera>().View.Position;
        _untilStep -= Clock.UnscaledDelta;
        if (_untilStep <= 0)
        {
            _untilStep = Step;
            var weather = Now;
            weather.ShineFromThere(light, _waters);
            // While the picture stands still, shadows would be seen to creep.
            if (camera != _camera)
                MoveSun(light, weather.ToSun);
            (_camera, _fogStart, _fogEnd) = (camera, light.FogStart, light.FogEnd);
        }

        var clear = Clearing * MathF.Max(0, camera.Y - UsualHeight);
        (light.FogStart, light.FogEnd) = (_fogStart + clear, _fogEnd + clear);
    }

    /// <summary>PERF: only in whole steps, as all shadows are drawn anew then.</summary>
    private static void MoveSun(Daylight light, Vector3 toSun)
    {
        var way = Vector3.Normalize(toSun) - light.ToSun;
        if (way.Length() >= SunStep)
            light.ToSun = Vector3.Normalize(light.ToSun + Vector3.Normalize(way) * SunStep);
    }
}
