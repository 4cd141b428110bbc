using R3;

namespace Game.World;

public interface IApplicationState
{
    /// <summary>True when the game is paused or minimised, false when it is back.</summary>
    Observable<bool> OnApplicationPause { get; }

    Observable<Unit> OnApplicationQuit { get; }

    bool IsPaused { get; }

    bool HasInternet { get; }

    /// <summary>The game is about to end: nothing needs tidying any more.</summary>
    bool IsApplicationQuit { get; }

    /// <summary>Set by the developer console, and kept from scene to scene.</summary>
    float? SpeedMoveIncreaseFactor { get; set; }
}
