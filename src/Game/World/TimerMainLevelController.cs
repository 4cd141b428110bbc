using System.Globalization;
using R3;

namespace Game.World;

public interface ITimerMainLevelController
{
    Observable<long> OnUpdateTimePassedSeconds { get; }

    /// <summary>Played at home since the game was installed.</summary>
    long TimePassedSeconds { get; }
}

public static class TimerMainLevelExtensions
{
    /// <summary>Seconds played at home since something that was saved. The counter may have begun anew meanwhile.</summary>
    public static long SecondsSince(this ITimerMainLevelController timer, long saved) =>
        Math.Abs(timer.TimePassedSeconds - saved);
}

/// <summary>Counts the seconds that are played at home, over all launches. Rewards that come again wait by them.</summary>
public sealed class TimerMainLevelController(SignalBus signalBus, ISceneController sceneController,
    IApplicationState applicationState, GameLoop loop) : ITimerMainLevelController, IInitialize, IDisposable
{
    private const string TimePassedSecondsPrefsFlag = "TimePassedSeconds";

    private readonly Preferences _preferences = loop.Module<Preferences>();
    private readonly Subject<long> _onUpdateTimePassedSeconds = new();
    private long? _timePassedSeconds;
    private TimedCall? _timer;

    public Observable<long> OnUpdateTimePassedSeconds => _onUpdateTimePassedSeconds;

    public long TimePassedSeconds => _timePassedSeconds ??= Read();

    public void Initialize()
    {
        if (!sceneController.IsTravelLevel)
            signalBus.Subscribe<SignalLevelStart>(() => _timer ??= loop.Timers.Every(1, Count));
    }

    public void Dispose() => _timer?.Kill();

    private long Read() => long.TryParse(_preferences.GetString(TimePassedSecondsPrefsFlag), CultureInfo.InvariantCulture,
        out var seconds) ? seconds : 0;

    private void Count()
    {
        if (applicationState.IsPaused || applicationState.IsApplicationQuit)
            return;
        var seconds = TimePassedSeconds + 1;
        _timePassedSeconds = seconds;
        _onUpdateTimePassedSeconds.OnNext(seconds);
        _preferences.Set(TimePassedSecondsPrefsFlag, seconds.ToString(CultureInfo.InvariantCulture), isHot: true);
    }
}
