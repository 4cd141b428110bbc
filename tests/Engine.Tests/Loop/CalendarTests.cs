namespace Engine.Tests.Loop;

public sealed class CalendarTests
{
    [Fact]
    public void Time_goes_on_from_where_it_was_when_the_computers_clock_is_put_back()
    {
        var begin = new DateTime(2030, 1, 1);
        var now = begin;
        var calendar = new Calendar(() => now);

        // The clock is set back by a day, and then back and forth.
        foreach (var (minutes, expected) in new[] { (60, 60), (-1380, 60), (-1379, 61), (61, 61), (-1379, 61), (-1378, 62), (90, 90) })
        {
            now = begin.AddMinutes(minutes);
            calendar.Read();
            Assert.Equal(begin.AddMinutes(expected), calendar.UtcNow);
        }
    }
}
