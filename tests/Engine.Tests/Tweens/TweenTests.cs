namespace Engine.Tests.Tweens;

public sealed class TweenTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly SceneObject _cart;
    private readonly List<string> _diary = [];

    public TweenTests() => _cart = _loop.Stage.Add(new SceneObject("cart"));

    private float X => MathF.Round(_cart.Transform.Position.X, 2);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_sequence_plays_its_parts_at_their_times()
    {
        var sequence = new Sequence()
            .CallAt(0, Note("start"))
            .Append(Drive(10, 1).OnComplete(Note("arrived")))
            .Join(_cart.Transform.ScaleTo(2, 0.5f).OnComplete(Note("grown")))
            .Wait(0.5f)
            .Append(new Sequence().Wait(0.2f).Call(Note("unloaded")).Append(Drive(0, 0.3f)))
            .Insert(1.2, Change.Wait(0.1f, Note("whistle")))
            .Call(Note("home"));
        Assert.Equal(2, sequence.Duration, 3);
        Assert.Empty(_diary);

        _loop.RunVirtual(0.5);
        Assert.Equal(5, X);

        _loop.RunVirtual(2);
        Assert.Equal(0, X);
        Assert.Equal(["1 start", "15 grown", "30 arrived", "39 whistle", "51 unloaded", "60 home"], _diary);
        Assert.True(sequence is { HasEnded: true, IsComplete: true });
    }

    [Fact]
    public void An_empty_sequence_completes_on_its_first_update_and_not_before()
    {
        new Sequence().OnComplete(Note("done"));
        new Sequence().CallAt(0, Note("call"));
        Assert.Empty(_diary);

        _loop.RunVirtual(0.1);
        Assert.Equal(["1 done", "1 call"], _diary);
    }

    /// <summary>Each tween with the positions of the cart after every tenth of a second.</summary>
    public static TheoryData<string, Action<TweenTests>, float[]> Rounds => new()
    {
        { "restart", test => test.Drive(4, 0.4f).Looped(2), [1, 2, 3, 0, 1, 2, 3, 4, 4] },
        { "yoyo", test => test.Drive(4, 0.4f).Looped(2, Repeat.Yoyo), [1, 2, 3, 4, 3, 2, 1, 0, 0] },
        { "endless", test => test.Drive(2, 0.2f).Looped(), [1, 0, 1, 0, 1, 0, 1, 0, 1] },
        { "delayed", test => test.Drive(2, 0.2f).Delayed(0.2f), [0, 0, 1, 2, 2, 2, 2, 2, 2] },
        {
            "sequence there and back", test => new Sequence().Append(test.Drive(2, 0.2f)).Append(test.Drive(6, 0.2f))
                .Looped(2, Repeat.Yoyo), [1, 2, 4, 6, 4, 2, 1, 0, 0]
        },
        {
            "sequence again", test => new Sequence().Append(test.Drive(2, 0.2f)).Append(test.Drive(6, 0.2f)).Looped(),
            [1, 2, 4, 0, 1, 2, 4, 0, 1]
        },
        {
            "eased as a whole", test => new Sequence().Append(test.Drive(2, 0.2f)).Append(test.Drive(4, 0.2f))
                .Eased(Ease.InQuad), [0.25f, 1, 2.25f, 4, 4, 4, 4, 4, 4]
        },
    };

    [Theory]
    [MemberData(nameof(Rounds), DisableDiscoveryEnumeration = true)]
    public void Rounds_and_delays_shape_the_way(string _, Action<TweenTests> start, float[] expected)
    {
        start(this);

        var positions = new List<float>();
        while (positions.Count < expected.Length)
        {
            _loop.RunVirtual(0.1, 10);
            positions.Add(X);
        }

        Assert.Equal(expected, positions);
    }

    [Fact]
    public void Killing_stops_in_place_completing_jumps_to_the_end_and_an_owner_ends_its_tweens_silently()
    {
        var owner = _loop.Stage.Add(new SceneObject("owner"));
        Drive(10, 1).OnComplete(Note("killed")).Named("trip");
        var hurried = Change.Value(0, 100L, 1, _ => { }).OnComplete(Note("hurried"));
        Change.Wait(1, Note("owned")).EndWith(owner);
        var paused = Change.Wait(0.1f, Note("resumed")).Paused();
        _loop.RunVirtual(0.5);

        Tween.KillAll("trip");
        hurried.Complete();
        owner.Destroy();
        _loop.RunVirtual(0.5);
        Assert.Equal(5, X);

        paused.Resume();
        _loop.RunVirtual(1);
        Assert.Equal(["15 hurried", "33 resumed"], _diary);
    }

    [Fact]
    public void Held_time_stops_all_but_unscaled_tweens()
    {
        var curtain = new SceneObject("curtain");
        _loop.Stage.Add(curtain);
        Drive(10, 1);
        curtain.Transform.MoveTo(new Vector3(10, 0, 0), 1).Eased(Ease.Linear).Unscaled();

        using (_loop.Clock.Hold())
            _loop.RunVirtual(0.5);
        Assert.Equal(0, X);
        Assert.Equal(5, MathF.Round(curtain.Transform.Position.X, 2));
    }

    [Fact]
    public void A_punch_comes_back_to_where_it_began()
    {
        _cart.Transform.PunchScale(0.5f, 0.5f);
        _loop.RunVirtual(0.1);
        Assert.True(_cart.Transform.LocalScale.X > 1.2f);

        _loop.RunVirtual(1);
        Assert.Equal(Vector3.One, _cart.Transform.LocalScale);
    }

    private Tween Drive(float x, float seconds) =>
        _cart.Transform.MoveTo(new Vector3(x, 0, 0), seconds).Eased(Ease.Linear);

    private Action Note(string text) => () => _diary.Add($"{_loop.Clock.Frame} {text}");
}
