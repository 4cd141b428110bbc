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

    private float _untilStep;

    protected override void OnEnabled() => _untilStep = 0;

    protected override void OnUpdate()
    {
        _untilStep -= Clock.UnscaledDelta;
        if (_untilStep > 0)
            return;
        _untilStep = Step;
        Weather.MorningAtHome.Blend(Weather.AtHome, Evening(Clock.UtcNow), Loop.Module<Daylight>(), []);
    }

    /// <summary>The weather at that time of day.</summary>
    public static Weather At(DateTime time) => Weather.MorningAtHome.Tinted(Weather.AtHome, Evening(time));

    private static float Evening(DateTime time) => (float)(0.5 - 0.5 * Math.Cos(time.TimeOfDay.TotalSeconds / Day * Math.Tau));
}
