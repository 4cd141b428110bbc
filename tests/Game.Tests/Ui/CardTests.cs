/*
 * Tests that a clicked card shows its back for a while and then turns to the front without another
 * click. ClickAndObserve puts the clicks on the loop's timers, runs the virtual clock to each
 * observed time and samples the flip flag there. The calls share one card and one clock, so the
 * first two sequences end with the front visible, from which the next one starts.
 */
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class CardTests : IDisposable
{
    private readonly ScreenStage _stage = new();
    private readonly FlipRoot _card;

    public CardTests()
    {
        var front = new Box().Stretched();
        var back = new Box().Stretched();
        _card = new FlipRoot { RootFront = front.RectOf(), RootBack = back.RectOf(), Button = new Button() };
        _stage.Canvas.With(new Box().Sized(100, 100).And(_card.Button, _card).With(front, back));
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_card_turns_back_by_itself_at_the_next_click_and_when_its_window_closes()
    {
        Assert.Equal([true, true, false], ClickAndObserve(clickTimes: [0], observedTimes: [0.5, 3, 4]));

        // The second click doesn't shorten the time of the third one.
        Assert.Equal([true, false, true, true, false],
            ClickAndObserve(clickTimes: [0, 1, 2], observedTimes: [0.5, 1.5, 2.5, 5, 6]));

        // A click during the turn is ignored.
        Assert.Equal([true], ClickAndObserve(clickTimes: [0, 0.1], observedTimes: [0.6]));

        // The last sequence left the back visible, so switching the object off and on has to bring
        // back the front at full scale without waiting.
        _card.Object.Active = false;
        _card.Object.Active = true;
        Assert.False(_card.IsFlipBackAnimationFlag);
        Assert.Equal(Vector3.One, _card.RootFront.LocalScale);
    }

    /// <summary>Clicks the card at some times, and returns whether its back is visible at others.</summary>
    private List<bool> ClickAndObserve(double[] clickTimes, double[] observedTimes)
    {
        foreach (var time in clickTimes)
            _stage.Loop.Timers.After(time, _card.Button.Click);

        var start = _stage.Loop.Clock.Time;
        var visibility = new List<bool>();
        foreach (var time in observedTimes)
        {
            // RunVirtual takes a duration, so the time that has already run is subtracted:
            // observed times 0.5 and 3 run 0.5 and then 2.5 seconds. The observed times must
            // therefore ascend.
            _stage.Loop.RunVirtual(start + time - _stage.Loop.Clock.Time);
            visibility.Add(_card.IsFlipBackAnimationFlag);
        }

        return visibility;
    }
}
