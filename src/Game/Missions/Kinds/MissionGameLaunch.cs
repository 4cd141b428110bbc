using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>To be there is enough.</summary>
[Kind("GameLaunch", To.Number)]
public sealed class MissionGameLaunch(GameLoop loop) : AMissionCollectEventXTimes
{
    protected override void CollectEvents(Action onEvent) => loop.Timers.After(1, onEvent).AddTo(Disposable);
}
