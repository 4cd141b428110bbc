using Engine.Loop;

namespace Engine.Tests.Loop;

public sealed class CalendarTests
{
    [Fact]
    public void Time_goes_on_from_where_it_was_when_the_computers_clock_is_put_back()
    {
        var begin = new DateTime(2030, 1, 1);
        var now = begin;
        var calendar = new Calendar(() => now);
        foreach (var (hours, expected) in new[] { (1, 1), (-24, 1), (-23, 2), (-30, 2), (6, 38) })
        {
            now = begin.AddHours(hours);
            calendar.Read();
            Assert.Equal(begin.AddHours(expected), calendar.UtcNow);
        }
    }
}
