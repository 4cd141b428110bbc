using Engine.Loop;

namespace Engine.Animation;

/// <summary>A clip being played: how far it is and what it still has to call.</summary>
/// <param name="phase">Where a loop begins, from 0 to 1.</param>
internal struct ClipRun(Clip? clip, float phase = 0)
{
    private float _seconds = clip is { Loops: true } ? clip.Seconds * phase : 0;
    private float _before = clip is { Loops: true } && phase > 0 ? phase : -1;

    public Clip? Clip { get; } = clip;

    /// <summary>From 0 to 1.</summary>
    public readonly float Time => Clip is not { Seconds: > 0 } played ? 1
        : played.Loops ? _seconds / played.Seconds % 1 : Math.Min(1, _seconds / played.Seconds);

    public readonly bool IsOver => Clip is null || (!Clip.Loops && _seconds >= Clip.Seconds - Clock.Rounding);

    /// <param name="due">Gets the events from the last time, without it, to the new one.</param>
    public void Advance(float seconds, List<ClipEvent>? due = null)
    {
        if (Clip is null)
            return;
        _seconds += seconds;
        // What runs for days would lose its pace, and stand still in the end.
        if (Clip is { Loops: true, Seconds: > 0 })
            _seconds %= Clip.Seconds;
        var now = IsOver ? 1 : Time;
        if (due is not null && Clip.Events.Count > 0)
        {
            if (now < _before)
            {
                Collect(_before, 1, due);
                _before = -1;
            }

            Collect(_before, now, due);
        }

        _before = now;
    }

    private readonly void Collect(float after, float upTo, List<ClipEvent> due)
    {
        foreach (var happening in Clip!.Events)
        {
            if (happening.Time > after && happening.Time <= upTo)
                due.Add(happening);
        }
    }
}
