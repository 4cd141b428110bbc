using Engine.Scenes;
using Engine.Ui;

namespace Content.Screens;

/// <summary>
/// A button along a rim that rests when nothing about it is new. Whoever looks for it finds it beyond the others, which stay in
/// their places.
/// </summary>
internal sealed class FoldsIntoRow(RimPlace place, FadeGroup fade, Func<bool>? isNew = null) : SceneComponent
{
    private const float SecondsToFade = 0.12f;

    /// <summary>It is seen so long after the last news.</summary>
    private const double Seconds = 12;

    private double _end;

    protected override void OnEnabled() => _end = Clock.UnscaledTime + Seconds;

    protected override void OnUpdate()
    {
        if (isNew?.Invoke() == true)
            _end = Clock.UnscaledTime + Seconds;
        var isLookedFor = place.IsLineLookedFor;
        // Nothing moves away from a pointer.
        if (!isLookedFor)
            place.IsLast = Clock.UnscaledTime > _end;
        var step = Clock.UnscaledDelta / SecondsToFade;
        fade.Alpha = Math.Clamp(fade.Alpha + (isLookedFor || !place.IsLast ? step : -step), 0, 1);
    }
}
