/*
 * Turns the focus, pause and quit events of the game loop into flags that can be read and streams
 * that can be subscribed to. Initialize attaches the handlers and Dispose removes them, so nothing
 * arrives before the one or after the other. Focus and pause share one path, in which losing focus
 * counts as pausing.
 */
using System.Net.NetworkInformation;
using R3;

namespace Game.App;

/// <summary>The state of the application window and the network.</summary>
public sealed class ApplicationState(GameLoop loop) : IApplicationState, IInitialize, IDisposable
{
    private readonly Subject<bool> _onApplicationPause = new();
    private readonly Subject<Unit> _onApplicationQuit = new();

    public Observable<bool> OnApplicationPause => _onApplicationPause;

    public Observable<Unit> OnApplicationQuit => _onApplicationQuit;

    public bool IsPaused { get; set; }

    public bool HasInternet => NetworkInterface.GetIsNetworkAvailable();

    public bool IsApplicationQuit { get; set; }

    public float? SpeedMoveIncreaseFactor { get; set; }

    public void Initialize()
    {
        loop.FocusChanged += ChangeFocus;
        loop.PauseChanged += SetPaused;
        loop.Quitting += Quit;
    }

    public void Dispose()
    {
        loop.FocusChanged -= ChangeFocus;
        loop.PauseChanged -= SetPaused;
        loop.Quitting -= Quit;
    }

    private void ChangeFocus(bool hasFocus) => SetPaused(!hasFocus);

    private void SetPaused(bool isPaused)
    {
        // Set before the stream fires, because subscribers run inside OnNext and may read the
        // flag.
        IsPaused = isPaused;
        _onApplicationPause.OnNext(isPaused);
    }

    private void Quit()
    {
        IsApplicationQuit = true;
        _onApplicationQuit.OnNext(Unit.Default);
    }
}
