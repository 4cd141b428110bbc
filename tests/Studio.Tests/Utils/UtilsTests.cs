/*
 * Covers a set of independent helpers: time formats, list operations, weighted choice, text tables
 * and queued instantiation. Most tests call a helper and compare its result directly. The queued
 * copies need a running loop, because they are made during its frame and not by the call that asks
 * for them.
 */
using Utils;

namespace Studio.Tests.Utils;

public sealed class UtilsTests
{
    /// <summary>
    /// The first format rounds up, so 59.2 seconds are 01:00, while the others cut off the
    /// fraction. The last two show the largest units that are needed: 190861 seconds are 2 days, 5
    /// hours, 1 minute and 1 second, of which three parts keep 02:05:01 and two parts 02:05.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00", "0s", "00:00:00", "00:00")]
    [InlineData(59.2, "01:00", "59s", "00:00:59", "00:59")]
    [InlineData(3725, "01:02:05", "1h 2m 5s", "01:02:05", "01:02")]
    [InlineData(86400, "01:00:00:00", "1d 0h 0m 0s", "01:00:00", "01:00")]
    [InlineData(190861, "02:05:01:01", "2d 5h 1m 1s", "02:05:01", "02:05")]
    public void Times_are_shown_as_their_length_asks(double seconds, string timer, string withUnits, string threeParts,
        string twoParts)
    {
        var time = TimeSpan.FromSeconds(seconds);

        Assert.Equal(timer, seconds.ToHmsString());
        Assert.Equal(withUnits, time.TimeSpanToFormattedString());
        Assert.Equal(threeParts, time.ToTimeFormat(ETimeFormat.DHM_HMS));
        Assert.Equal(twoParts, time.ToTimeFormat(ETimeFormat.DH_HM_MS));
    }

    [Theory]
    [InlineData(3545, "0:59:05")]
    [InlineData(93600, "26:00:00")]
    public void A_countdown_goes_on_counting_hours_beyond_a_day(int seconds, string countdown) =>
        Assert.Equal(countdown, TimeSpan.FromSeconds(seconds).ToCountdown());

    [Fact]
    public void Lists_lose_elements_quickly_and_fall_into_groups()
    {
        var list = new List<string> { "a", "x", "x", "b" };
        Assert.Equal(2, list.RemoveAllWithSwap(item => item == "x"));
        Assert.Equal(["a", "b"], list);
        // The removed element is returned, and b remains, so the search for a finds nothing.
        Assert.Equal("a", list.RemoveWithSwapAtIndex(0));
        Assert.False(list.RemoveWithSwapFirst(item => item == "a"));

        List<int> numbers = [1, 5, 2, 5, 3];
        // A matching element opens a new group and stays in it as its first element.
        Assert.Equal([[1], [5, 2], [5, 3]], numbers.SplitBy(item => item == 5));
    }

    [Fact]
    public void The_heavier_is_drawn_more_often_and_the_weightless_never()
    {
        // A fixed seed makes the draws, and so the average, repeatable.
        var random = new Random(1);
        int[] weights = [0, 1, 3];

        // The 3 is drawn three times as often as the 1, so the average is 2.5.
        var average = Enumerable.Range(0, 4000).Average(_ => weights.GetRandomByWeight(item => item, random));
        Assert.InRange(average, 2.4, 2.6);
        // If all weights are zero the call does not throw, but gives 0.
        Assert.Equal(0, weights.GetRandomByWeight(_ => 0, random));
    }

    [Fact]
    public void A_table_has_columns_of_one_width()
    {
        var table = new TablePrinter("Id", "Level");
        // A surplus cell is dropped and a missing one is left blank; neither changes the number of
        // columns. The longest cell, Castle, sets the width of the first.
        table.Push("Castle", "3", "too much");
        table.Push("Mill");

        Assert.Equal(["| Id     | Level | ", "|--------+-------", "| Castle | 3     | ", "| Mill   |       | ", ""],
            table.Print().Split('\n'));
    }

    [Fact]
    public void Queued_copies_are_made_at_the_end_of_the_frame_unless_cancelled()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1));
        var template = new Template<Thing>("thing", () => new SceneObject { Components = { new Thing() } });
        var copies = new List<Thing>();

        // The handler is attached after the request was queued, which works because the copy is
        // not made until the frame runs.
        QueuedInstantiate.Enqueue(template).Instantiated += copies.Add;
        QueuedInstantiate.Enqueue(template).Dispose();
        Assert.Empty(copies);

        loop.RunVirtual(0.1);
        Assert.True(Assert.Single(copies).IsRunning);
        Assert.Single(loop.Stage.Active.Roots);
    }

    private sealed class Thing : SceneComponent;
}
