using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>A mission that is complete as soon as the game has started.</summary>
[Kind("GameLaunch", ReferenceKind.Number)]
public sealed class MissionGameLaunch(GameLoop loop) : AMissionCollectEventXTimes
{
    protected override void CollectEvents(Action onEvent) => loop.Timers.After(1, onEvent).AddTo(Disposable);
}
