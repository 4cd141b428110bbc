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
        Shine(Clock.UtcNow, Loop.Module<Daylight>());
    }

    /// <summary>Gives the light the colours of that hour.</summary>
    public static void Shine(DateTime hour, Daylight light)
    {
        var evening = 0.5 - 0.5 * Math.Cos(hour.TimeOfDay.TotalSeconds / Day * Math.Tau);
        Weather.MorningAtHome.Blend(Weather.AtHome, (float)evening, light);
    }
}
