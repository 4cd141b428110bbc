/*
 * Counts each OnBattleActivateMap event of the battle map towards the required number, for as long
 * as its subscription in Disposable lasts.
 */
using Game.Battle;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>A mission to sail to islands.</summary>
[Kind(MissionTypes.AttackXTimes, ReferenceKind.Number)]
public sealed class MissionAttackXTimes(IUiBattleActivateMapViewPresenter battleMap) : BattleEventMission
{
    protected override void CollectEvents(Action onEvent) =>
        battleMap.OnBattleActivateMap.Subscribe(_ => onEvent()).AddTo(Disposable);
}
