using Game.Battle;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>Sail to an island.</summary>
[Kind(MissionTypes.AttackXTimes, To.Number)]
public sealed class MissionAttackXTimes(IUiBattleActivateMapViewPresenter journey) : BattleEventMission
{
    protected override void CollectEvents(Action onEvent) =>
        journey.OnBattleActivateMap.Subscribe(_ => onEvent()).AddTo(Disposable);
}
