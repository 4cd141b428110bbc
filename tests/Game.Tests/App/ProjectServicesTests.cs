/*
 * Covers small services of the game: time texts, saved times, switches and the state of the
 * application. The services take their time or their stored values from one loop, whose clock
 * starts at 12:30 UTC, so expected values can be computed exactly. No test runs the loop, hence
 * the time stays put between two readings.
 */
using Game.App;
using Game.Tables;
using R3;

namespace Game.Tests.App;

public sealed class ProjectServicesTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 12, 30, 0, DateTimeKind.Utc));

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(45, "00:45", "45")]
    [InlineData(60, "01:00", "60")]
    [InlineData(61, "01:01", "01:01")]
    [InlineData(3661, "1:01:01", "1:01:01")]
    [InlineData(90000, "25:00:00", "25:00:00")]
    public void Time_that_is_left_can_be_read(float seconds, string timer, string clamped)
    {
        // Up to and including 60 seconds the clamped text is a bare number, from 61 on both agree.
        // Hours don't roll over into days: 90000 / 3600 = 25.
        Assert.Equal(timer, TimeProviderExtensions.GetTimerValue(seconds));
        Assert.Equal(clamped, TimeProviderExtensions.GetTimerValueClampSeconds(seconds));
    }

    [Fact]
    public void Saved_times_count_whole_seconds_and_days_end_at_midnight()
    {
        var time = new Game.App.TimeProvider(_loop.Clock);
        // Seconds are counted from the year 1, not from 1970.
        Assert.Equal((time.UtcNow - DateTime.MinValue).TotalSeconds, time.GetUtcNowSeconds());

        // From half past twelve until midnight.
        Assert.Equal(690, time.GetResetTimeMinute(time.UtcNow));
    }

    [Fact]
    public void Nothing_that_was_saved_has_begun_later_than_now()
    {
        var time = new Game.App.TimeProvider(_loop.Clock);
        var hourAgo = time.UtcNow.AddHours(-1);
        var starts = new Dictionary<string, DateTime>
        {
            ["an hour ago"] = hourAgo,
            ["next year"] = time.UtcNow.AddYears(1),
        };

        Assert.True(time.TryGetStart(starts, "an hour ago", out var start));
        Assert.Equal(hourAgo, start);

        // A start in the future is replaced by the present, in the result and in the dictionary
        // too.
        Assert.True(time.TryGetStart(starts, "next year", out start));
        Assert.Equal(time.UtcNow, start);
        Assert.Equal(time.UtcNow, starts["next year"]);
    }

    [Fact]
    public void Switches_are_on_until_the_player_turns_them_off()
    {
        var settings = new GameSettingsProvider(_loop);
        Assert.True(settings.HapticOn);
        Assert.True(settings.MusicOn);
        Assert.True(settings.SoundOn);
        Assert.Equal(1, settings.MusicVolume);
        Assert.Equal(1, settings.SoundVolume);

        settings.MusicOn = false;
        // A second provider on the same loop stands for the next start and must find the stored
        // switch.
        var nextStart = new GameSettingsProvider(_loop);
        Assert.False(nextStart.MusicOn);
        Assert.True(nextStart.SoundOn);
    }

    [Fact]
    public void The_game_knows_whether_it_is_paused_or_ends()
    {
        var state = new ApplicationState(_loop);
        state.Initialize();
        var pauses = new List<bool>();
        state.OnApplicationPause.Subscribe(pauses.Add);

        _loop.ChangeFocus(false);
        _loop.ChangeFocus(true);
        _loop.Quit();

        // Quitting adds no further pause to the list.
        Assert.Equal([true, false], pauses);
        Assert.False(state.IsPaused);
        Assert.True(state.IsApplicationQuit);
    }
}
