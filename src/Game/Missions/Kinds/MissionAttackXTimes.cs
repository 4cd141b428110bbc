using Engine.Scenes;
using Game.Battle;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>Sail to an island.</summary>
[Kind(MissionTypes.AttackXTimes, To.Number)]
public sealed class MissionAttackXTimes(IUiBattleActivateMapViewPresenter journey, Harbour harbour) : BattleEventMission
{
    protected override Transform? Harbour => harbour.Find();

    protected override void CollectEvents(Action onEvent) =>
        journey.OnBattleActivateMap.Subscribe(_ => onEvent()).AddTo(Disposable);
}
