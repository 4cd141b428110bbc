using Engine.Loop;

namespace Engine.Animation;

/// <summary>The playback state of a clip.</summary>
/// <param name="phase">Start position of a looping clip, from 0 to 1.</param>
internal struct ClipRun(Clip? clip, float phase = 0)
{
    private float _seconds = clip is { Loops: true } ? clip.Seconds * phase : 0;

    /// <summary>
    /// Time up to which events were raised, from 0 to 1. -1 at the beginning, so that an event at 0 is raised, too.
    /// </summary>
    private float _previousTime = clip is { Loops: true } && phase > 0 ? phase : -1;

    public Clip? Clip { get; } = clip;

    /// <summary>Position in the clip, from 0 to 1.</summary>
    public readonly float Time
    {
        get
        {
            if (Clip is not { Seconds: > 0 })
                return 1;

            var time = _seconds / Clip.Seconds;
            return Clip.Loops ? time % 1 : Math.Min(1, time);
        }
    }

    public readonly bool HasEnded => Clip is null || (!Clip.Loops && _seconds >= Clip.Seconds - Clock.Tolerance);

    /// <param name="dueEvents">Receives the events after the previous time, up to and including the new one.</param>
    public void Advance(float seconds, List<ClipEvent>? dueEvents = null)
    {
        if (Clip is null)
            return;

        _seconds += seconds;

        // Keeps the number small: after days, a float would be too coarse to advance in small steps.
        if (Clip is { Loops: true, Seconds: > 0 })
            _seconds %= Clip.Seconds;

        var time = HasEnded ? 1 : Time;
        if (dueEvents is not null && Clip.Events.Count > 0)
        {
            // A looping clip has begun again.
            if (time < _previousTime)
            {
                Collect(_previousTime, 1, dueEvents);
                _previousTime = -1;
            }

            Collect(_previousTime, time, dueEvents);
        }

        _previousTime = time;
    }

    private readonly void Collect(float after, float upTo, List<ClipEvent> dueEvents)
    {
        foreach (var clipEvent in Clip!.Events)
        {
            if (clipEvent.Time > after && clipEvent.Time <= upTo)
                dueEvents.Add(clipEvent);
        }
    }
}
