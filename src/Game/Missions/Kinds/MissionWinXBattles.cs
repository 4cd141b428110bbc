using Game.Tables;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>A mission to win battles. Unlike <see cref="MissionWinBattleXTimes"/>, it runs on islands.</summary>
[Kind("Win_X_Battles", ReferenceKind.Number)]
public sealed class MissionWinXBattles(SignalBus signalBus) : BattleEventMission
{
    protected override void CollectEvents(Action onEvent) => signalBus.OnVictory(onEvent).AddTo(Disposable);
}
