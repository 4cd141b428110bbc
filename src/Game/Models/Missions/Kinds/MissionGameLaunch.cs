/*
 * Lets a loop timer started with 1 raise the event, and ties that timer to Disposable.
 */
using Engine.Loop;
using R3;

namespace Game.Models.Missions.Kinds;

/// <summary>To be there is enough.</summary>
public sealed class MissionGameLaunch(GameLoop loop) : AMissionCollectEventXTimes
{
    protected override void CollectEvents(Action onEvent) => loop.Timers.After(1, onEvent).AddTo(Disposable);
}
