using Engine.Loop;
using R3;

namespace Engine.Streams;

/// <summary>Streams that beat: <c>Every.Seconds(1).Subscribe(_ => Count()).EndWith(this)</c>.</summary>
public static class Every
{
    public static Observable<Unit> Frame() => Observable.EveryUpdate();

    /// <summary>
    /// For rules that were tuned in frames at thirty a second; they keep their pace at any frame rate.
    /// </summary>
    public static Observable<Unit> Thirtieths(int count)
    {
        var clock = GameLoop.Current.Clock;
        return Observable.EveryUpdate().Where(_ => clock.EveryThirtieths(count));
    }

    public static Observable<Unit> Seconds(double seconds, bool unscaled = false)
    {
        var beat = TimeSpan.FromSeconds(seconds);
        return unscaled ? Observable.Interval(beat, StreamClock.Unscaled) : Observable.Interval(beat);
    }
}
