using Game.Battle;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>A mission to sail to islands.</summary>
[Kind(MissionTypes.AttackXTimes, ReferenceKind.Number)]
public sealed class MissionAttackXTimes(IUiBattleActivateMapViewPresenter journey) : BattleEventMission
{
    protected override void CollectEvents(Action onEvent) =>
        journey.OnBattleActivateMap.Subscribe(_ => onEvent()).AddTo(Disposable);
}
