using R3;

namespace ProjectContext;

public interface IApplicationState
{
    /// <summary>True when the game is paused or minimised, false when it is back.</summary>
    Observable<bool> OnApplicationPause { get; }

    Observable<Unit> OnApplicationQuit { get; }
}
