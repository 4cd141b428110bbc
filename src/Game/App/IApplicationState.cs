using R3;

namespace Game.App;

public interface IApplicationState
{
    /// <summary>
    /// Raised with true when the window is minimised, and with false when it is back. It isn't raised when the game itself is
    /// paused. One change can raise it twice.
    /// </summary>
    Observable<bool> OnApplicationPause { get; }

    Observable<Unit> OnApplicationQuit { get; }

    bool IsPaused { get; }

    bool HasInternet { get; }

    /// <summary>Whether the game is about to quit, so that nothing has to be cleaned up any more.</summary>
    bool IsApplicationQuit { get; }

    /// <summary>Speed factor for the hero, which is set in the developer console. Kept when the scene changes.</summary>
    float? SpeedMoveIncreaseFactor { get; set; }
}
