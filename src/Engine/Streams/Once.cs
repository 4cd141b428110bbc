/*
 * Wraps the one-shot streams of R3, where the wait uses the default time provider or
 * StreamClock.Unscaled.
 */
using R3;

namespace Engine.Streams;

/// <summary>Streams that bring one value and end.</summary>
public static class Once
{
    public static Observable<Unit> NextFrame() => Observable.NextFrame();

    public static Observable<Unit> After(double seconds, bool unscaled = false)
    {
        // A negative time counts as 0; -0.001 would otherwise equal Timeout.InfiniteTimeSpan.
        var wait = TimeSpan.FromSeconds(Math.Max(0, seconds));
        return unscaled ? Observable.Timer(wait, StreamClock.Unscaled) : Observable.Timer(wait);
    }
}
