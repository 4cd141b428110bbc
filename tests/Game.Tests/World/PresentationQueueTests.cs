/*
 * Drives a queue of presentations in virtual time and checks the order in which their callbacks
 * run. The constructor builds a level around the queue, tests add callbacks that mostly write
 * their kind to a shared list, and PlayAndGetShown runs the loop, then returns and empties that
 * list. Nothing is shown until StartLevel has fired its signal, so a test has to call it before it
 * expects a result. xUnit creates a new instance for each test, so no queue or hold is carried
 * over.
 */
using Game.World;

namespace Game.Tests.World;

public sealed class PresentationQueueTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Holds _cameraHolds = new();
    private readonly List<string> _shownNames = [];
    private readonly Container _level;
    private readonly PresentationQueue _queue;

    public PresentationQueueTests()
    {
        _level = new Container(_loop.Stage.Active);
        // The lambda lets the fake answer with the current state of the holds, so a test blocks
        // the queue by taking one and frees it by disposing it.
        _level.Bind(Fake.For<ITargetCameraController>(
            (nameof(ITargetCameraController.IsBlockFollowToLeader), () => _cameraHolds.Any)));
        _level.Bind<PresentationQueue>();
        _level.Start();
        _queue = _level.Get<PresentationQueue>();
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Whatever_waits_when_the_level_begins_is_shown_in_its_order()
    {
        Add(Presentation.Offer, Presentation.Plot, Presentation.Card, Presentation.News);
        Assert.Equal("", PlayAndGetShown());

        StartLevel();
        Assert.Equal("Card, Plot, News, Offer", PlayAndGetShown());
    }

    [Fact]
    public void What_is_added_one_frame_later_can_still_come_first()
    {
        StartLevel();
        // News waits alone for one frame before Plot joins it, so the queue mustn't show the first
        // arrival at once.
        _loop.Timers.NextFrame(() =>
        {
            Add(Presentation.News);
            _loop.Timers.NextFrame(() => Add(Presentation.Plot));
        });

        Assert.Equal("Plot, News", PlayAndGetShown());
    }

    [Fact]
    public void A_tour_goes_on_before_everything_else_waits_for_the_camera()
    {
        IDisposable? flight = null;
        StartLevel();
        // This callback writes no name, but keeps the camera held after it has run, which blocks
        // the later entries.
        _queue.Add(Presentation.Plot, () => flight = _cameraHolds.Take());
        PlayAndGetShown();

        Add(Presentation.Card, Presentation.Plot);
        Assert.Equal("", PlayAndGetShown());

        Assert.True(_queue.TryContinue(Presentation.Plot));
        // Only one Plot was waiting, and the first call has used it up.
        Assert.False(_queue.TryContinue(Presentation.Plot));
        Assert.Equal("Plot", PlayAndGetShown());

        flight!.Dispose();
        Assert.Equal("Card", PlayAndGetShown());
    }

    [Fact]
    public void A_hold_delays_its_kind_and_all_later_ones_until_it_ends()
    {
        StartLevel();
        var window = _queue.Hold();
        var hint = _queue.Hold(Presentation.Feature);
        Add(Presentation.Feature, Presentation.Card);
        // The hold without a kind also stops a waiting Card from being continued.
        Assert.False(_queue.TryContinue(Presentation.Card));
        Assert.Equal("", PlayAndGetShown());

        // Ending a hold twice doesn't end the other one.
        window.Dispose();
        window.Dispose();
        Assert.Equal("Card", PlayAndGetShown());

        hint.Dispose();
        Assert.Equal("Feature", PlayAndGetShown());
    }

    [Theory]
    [InlineData(false, "", "Plot, News")]
    [InlineData(true, "Plot", "News")]
    public void Nothing_appears_behind_a_window(bool canBeIgnored, string before, string after)
    {
        StartLevel();
        // A window that allows walking lets Plot through but still holds back News.
        var window = _loop.Stage.Add(new SceneObject("Window")
        {
            Components = { new FocusScope { AllowsWalking = canBeIgnored } },
        });
        Add(Presentation.News, Presentation.Plot);
        Assert.Equal(before, PlayAndGetShown());

        window.Active = false;
        Assert.Equal(after, PlayAndGetShown());
    }

    [Fact]
    public void A_presentation_that_is_withdrawn_or_fails_delays_no_other()
    {
        Log.ToConsole = false;
        StartLevel();
        _queue.Add(Presentation.Plot, () => throw new InvalidOperationException("on purpose"));
        // The delay outlasts the half second played, and News stays behind this earlier kind until
        // it is withdrawn.
        var delayed = _queue.Add(Presentation.Plot, () => _shownNames.Add("late"), delay: 60);
        Add(Presentation.News);
        Assert.Equal("", PlayAndGetShown());

        delayed.Dispose();
        Assert.Equal("News", PlayAndGetShown());
    }

    private void StartLevel() => _level.Signals.Fire<SignalLevelPrepareComplete>();

    private void Add(params Presentation[] kinds)
    {
        foreach (var kind in kinds)
            _queue.Add(kind, () => _shownNames.Add($"{kind}"));
    }

    /// <summary>Returns what is shown within the next half second.</summary>
    private string PlayAndGetShown()
    {
        _loop.RunVirtual(0.5);
        var shown = string.Join(", ", _shownNames);
        _shownNames.Clear();
        return shown;
    }
}
