using System.Globalization;
using Game.App;
using R3;

namespace Game.World;

public interface ITimerMainLevelController
{
    Observable<long> OnUpdateTimePassedSeconds { get; }

    /// <summary>Seconds played in the home level since the game was installed.</summary>
    long TimePassedSeconds { get; }
}

public static class TimerMainLevelExtensions
{
    /// <summary>
    /// Returns the seconds played in the home level since a saved value. The counter may have been reset in between.
    /// </summary>
    public static long SecondsSince(this ITimerMainLevelController timer, long saved) =>
        Math.Abs(timer.TimePassedSeconds - saved);
}

/// <summary>Counts the seconds played in the home level over all sessions. Recurring rewards depend on it.</summary>
public sealed class TimerMainLevelController(SignalBus signalBus, ISceneController sceneController,
    IApplicationState applicationState, GameLoop loop) : ITimerMainLevelController, IInitialize, IDisposable
{
    private const string TimePassedSecondsPrefsFlag = "TimePassedSeconds";

    private readonly Preferences _preferences = loop.Module<Preferences>();
    private readonly Subject<long> _onUpdateTimePassedSeconds = new();
    private long? _timePassedSeconds;
    private TimedCall? _timer;

    public Observable<long> OnUpdateTimePassedSeconds => _onUpdateTimePassedSeconds;

    public long TimePassedSeconds => _timePassedSeconds ??= ReadSavedSeconds();

    public void Initialize()
    {
        if (!sceneController.IsTravelLevel)
            signalBus.Subscribe<SignalLevelStart>(() => _timer ??= loop.Timers.Every(1, CountSecond));
    }

    public void Dispose() => _timer?.Kill();

    private long ReadSavedSeconds()
    {
        var text = _preferences.GetString(TimePassedSecondsPrefsFlag);
        return long.TryParse(text, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;
    }

    private void CountSecond()
    {
        if (applicationState.IsPaused || applicationState.IsApplicationQuit)
            return;

        var seconds = TimePassedSeconds + 1;
        _timePassedSeconds = seconds;
        _onUpdateTimePassedSeconds.OnNext(seconds);
        _preferences.Set(TimePassedSecondsPrefsFlag, seconds.ToString(CultureInfo.InvariantCulture), changesOften: true);
    }
}
