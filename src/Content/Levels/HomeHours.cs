using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>At home a clear morning turns into a warm evening, and back, so slowly that nobody sees it happen.</summary>
internal sealed class HomeHours : SceneComponent
{
    /// <summary>Seconds from one morning to the next.</summary>
    private const double Day = 20 * 60;

    /// <summary>Seconds between two steps, each too small to be seen.</summary>
    private const float Step = 0.25f;

    /// <summary>Of the camera behind the hero, at most.</summary>
    private const float UsualHeight = 7;

    /// <summary>
    /// Units by which the haze begins farther off for each one that the camera is higher: it looks over it.
    /// </summary>
    private const float Clearing = 2.5f;

    private float _untilStep;
    private float _fogStart;
    private float _fogEnd;

    protected override void OnEnabled() => _untilStep = 0;

    protected override void OnUpdate()
    {
        var light = Loop.Module<Daylight>();
        _untilStep -= Clock.UnscaledDelta;
        if (_untilStep <= 0)
        {
            _untilStep = Step;
            Weather.MorningAtHome.Blend(Weather.AtHome, Evening(Clock.UtcNow), light, []);
            (_fogStart, _fogEnd) = (light.FogStart, light.FogEnd);
        }

        var clear = Clearing * MathF.Max(0, Loop.Module<MainCamera>().View.Position.Y - UsualHeight);
        (light.FogStart, light.FogEnd) = (_fogStart + clear, _fogEnd + clear);
    }

    /// <summary>The weather at that time of day.</summary>
    public static Weather At(DateTime time) => Weather.MorningAtHome.Tinted(Weather.AtHome, Evening(time));

    private static float Evening(DateTime time) => (float)(0.5 - 0.5 * Math.Cos(time.TimeOfDay.TotalSeconds / Day * Math.Tau));
}
