using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>A mission that is complete as soon as the game has started.</summary>
[Kind("GameLaunch", ReferenceKind.Number)]
public sealed class MissionGameLaunch(GameLoop loop) : AMissionCollectEventXTimes
{
    /// <summary>Seconds between the start of the mission and its completion.</summary>
    private const double CompletionDelay = 1;

    protected override void CollectEvents(Action onEvent) =>
        loop.Timers.After(CompletionDelay, onEvent).AddTo(Disposable);
}
