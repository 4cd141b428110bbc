namespace Engine.Tests.Loop;

public sealed class CalendarTests
{
    [Fact]
    public void Time_goes_on_from_where_it_was_when_the_computers_clock_is_put_back()
    {
        var start = new DateTime(2030, 1, 1);
        var computerTime = start;
        var calendar = new Calendar(() => computerTime);

        // After an hour, the clock is set back by a day, and then back and forth.
        foreach (var (clockMinutes, expectedMinutes) in new[]
            { (60, 60), (-1380, 60), (-1379, 61), (61, 61), (-1379, 61), (-1378, 62), (90, 90) })
        {
            computerTime = start.AddMinutes(clockMinutes);
            calendar.Read();
            Assert.Equal(start.AddMinutes(expectedMinutes), calendar.UtcNow);
        }
    }
}
