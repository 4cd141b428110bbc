using Game.World;

namespace Game.Tests.World;

public sealed class PresentationQueueTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Holds _flights = new();
    private readonly List<string> _shown = [];
    private readonly Container _level;
    private readonly PresentationQueue _queue;

    public PresentationQueueTests()
    {
        _level = new Container(_loop.Stage.Active);
        _level.Bind(Fake.For<ITargetCameraController>(
            (nameof(ITargetCameraController.IsBlockFollowToLeader), () => _flights.Any)));
        _level.Bind<PresentationQueue>();
        _level.Start();
        _queue = _level.Get<PresentationQueue>();
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Whatever_waits_when_the_level_begins_is_shown_in_its_order()
    {
        Add(Presentation.Offer, Presentation.Plot, Presentation.Card, Presentation.News);
        Assert.Equal("", Watch());

        Begin();
        Assert.Equal("Card, Plot, News, Offer", Watch());
    }

    [Fact]
    public void What_is_added_one_frame_later_can_still_come_first()
    {
        Begin();
        _loop.Timers.NextFrame(() =>
        {
            Add(Presentation.News);
            _loop.Timers.NextFrame(() => Add(Presentation.Plot));
        });

        Assert.Equal("Plot, News", Watch());
    }

    [Fact]
    public void A_tour_goes_on_before_everything_else_waits_for_the_camera()
    {
        Begin();
        IDisposable? flight = null;
        _queue.Add(Presentation.Plot, () => flight = _flights.Take());
        Watch();
        Add(Presentation.Card, Presentation.Plot);
        Assert.Equal("", Watch());

        Assert.True(_queue.TryContinue(Presentation.Plot));
        Assert.False(_queue.TryContinue(Presentation.Plot));
        Assert.Equal("Plot", Watch());

        flight!.Dispose();
        Assert.Equal("Card", Watch());
    }

    [Fact]
    public void Everything_from_the_first_held_kind_on_waits_until_all_have_let_go()
    {
        Begin();
        var window = _queue.Hold();
        var hint = _queue.Hold(Presentation.Feature);
        Add(Presentation.Feature, Presentation.Card);
        Assert.False(_queue.TryContinue(Presentation.Card));
        Assert.Equal("", Watch());

        window.Dispose();
        window.Dispose();
        Assert.Equal("Card", Watch());

        hint.Dispose();
        Assert.Equal("Feature", Watch());
    }

    [Theory]
    [InlineData(false, "", "Plot, News")]
    [InlineData(true, "Plot", "News")]
    public void Nothing_appears_behind_a_window(bool canBeIgnored, string before, string after)
    {
        Begin();
        var window = _loop.Stage.Add(new SceneObject("Window")
        {
            Components = { new FocusScope { AllowsWalking = canBeIgnored } },
        });
        Add(Presentation.News, Presentation.Plot);
        Assert.Equal(before, Watch());

        window.Active = false;
        Assert.Equal(after, Watch());
    }

    [Fact]
    public void Nobody_waits_for_what_is_withdrawn_or_fails()
    {
        Log.ToConsole = false;
        Begin();
        _queue.Add(Presentation.Plot, () => throw new InvalidOperationException("on purpose"));
        var late = _queue.Add(Presentation.Plot, () => _shown.Add("late"), delay: 60);
        Add(Presentation.News);
        Assert.Equal("", Watch());

        late.Dispose();
        Assert.Equal("News", Watch());
    }

    private void Begin() => _level.Signals.Fire<SignalLevelPrepareComplete>();

    private void Add(params Presentation[] kinds)
    {
        foreach (var kind in kinds)
            _queue.Add(kind, () => _shown.Add($"{kind}"));
    }

    /// <summary>Returns what is shown within the next half second.</summary>
    private string Watch()
    {
        _loop.RunVirtual(0.5);
        var shown = string.Join(", ", _shown);
        _shown.Clear();
        return shown;
    }
}
