using Game.Battle;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>Win battles while the mission runs.</summary>
[Kind("Win_X_Battles", To.Number)]
public sealed class MissionWinXBattles(SignalBus signalBus) : BattleEventMission
{
    protected override void CollectEvents(Action onEvent) => signalBus.Subscribe<SignalBattleComplete>(battle =>
    {
        if (battle.IsWin)
            onEvent();
    }).AddTo(Disposable);
}
