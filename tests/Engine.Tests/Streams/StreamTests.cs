using R3;

namespace Engine.Tests.Streams;

public sealed class StreamTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly List<string> _diary = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Streams_wait_in_game_time_and_end_with_their_owner()
    {
        var owner = _loop.Stage.Add(new SceneObject("owner"));
        Note("second", Observable.Interval(TimeSpan.FromSeconds(1)));
        Note("owned", Observable.Interval(TimeSpan.FromSeconds(0.2))).EndWith(owner);
        Note("next frame", Observable.NextFrame());
        Note("after", Observable.Timer(TimeSpan.FromSeconds(0.5)));

        using (_loop.Clock.Hold())
            _loop.RunVirtual(1, 60);
        _loop.RunVirtual(0.3, 60);
        owner.Destroy();
        _loop.RunVirtual(0.7, 60);

        Assert.Equal(["1 next frame", "72 owned", "90 after", "120 second"], _diary);
    }

    [Fact]
    public void What_a_subscriber_throws_is_logged_and_its_stream_goes_on()
    {
        using var log = new LogRecorder();
        var coins = new Subject<int>();
        coins.Subscribe(coin => _diary.Add($"{100 / coin}"));

        coins.OnNext(0);
        coins.OnNext(50);

        Assert.Equal(["2"], _diary);
        Assert.Single(log.Records);
    }

    private IDisposable Note(string text, Observable<Unit> stream) =>
        stream.Subscribe(_ => _diary.Add($"{_loop.Clock.Frame} {text}"));
}
