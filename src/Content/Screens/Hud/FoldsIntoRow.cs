namespace Content.Screens;

/// <summary>
/// A button along a rim that rests when nothing about it is new. Whoever looks for it finds it beyond the others, which stay in
/// their places.
/// </summary>
internal sealed class FoldsIntoRow(RimPlace place, FadeGroup fade, Func<bool>? isNew = null) : SceneComponent
{
    private const float FadeSeconds = 0.12f;

    /// <summary>It is seen so long after the last news.</summary>
    private const double NewsSeconds = 12;

    private double _end;

    protected override void OnEnabled() => _end = Clock.UnscaledTime + NewsSeconds;

    protected override void OnUpdate()
    {
        if (isNew?.Invoke() == true)
            _end = Clock.UnscaledTime + NewsSeconds;
        var isLookedFor = place.IsLineLookedFor;
        // Nothing moves away from a pointer.
        if (!isLookedFor)
            place.IsLast = Clock.UnscaledTime > _end;
        var isSeen = isLookedFor || !place.IsLast;
        fade.Alpha = Math.Clamp(fade.Alpha + Clock.UnscaledDelta / (isSeen ? FadeSeconds : -FadeSeconds), 0, 1);
    }
}
