using Utils;

namespace Studio.Tests.Utils;

public sealed class UtilsTests
{
    [Theory]
    [InlineData(0, "00:00")]
    [InlineData(59.2f, "01:00")]
    [InlineData(3725, "01:02:05")]
    [InlineData(86400, "01:00:00:00")]
    public void Times_are_shown_as_their_length_asks(float seconds, string timer) => Assert.Equal(timer, seconds.ToHmsString());

    [Theory]
    [InlineData(3545, "0:59:05")]
    [InlineData(93600, "26:00:00")]
    public void A_countdown_goes_on_counting_hours_beyond_a_day(int seconds, string countdown) =>
        Assert.Equal(countdown, TimeSpan.FromSeconds(seconds).ToCountdown());

    [Fact]
    public void The_heavier_is_drawn_more_often_and_the_weightless_never()
    {
        var random = new Random(1);
        int[] weights = [0, 1, 3];
        var drawn = Enumerable.Range(0, 4000).Select(_ => weights.GetRandomByWeight(item => item, random));
        Assert.InRange(drawn.Sum() / 4000.0, 2.4, 2.6);
        Assert.Equal(0, weights.GetRandomByWeight(_ => 0, random));
    }

    [Fact]
    public void A_table_has_columns_of_one_width()
    {
        var table = new TablePrinter("Id", "Level");
        table.Push("Castle", "3", "too much");
        table.Push("Mill");
        Assert.Equal(["| Id     | Level | ", "|--------+-------", "| Castle | 3     | ", "| Mill   |       | ", ""],
            table.Print().Split('\n'));
    }
}
