using Game.Buildings;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>A mission to defeat enemies with the ballista, which can only be fired on islands.</summary>
[Kind("Destroy_X_Enemy_Units_From_Ballista", To.Number)]
public sealed class MissionDestroyXEnemyUnitsFromBallista(ISceneController sceneController,
    ICharactersController charactersController, IBuildingsProvider buildingsProvider) : BattleEventMission
{
    protected override void CollectEvents(Action onEvent)
    {
        if (!sceneController.IsTravelLevel)
            return;
        charactersController.OnDeathCharacter.Where(IsShot).Subscribe(_ => onEvent()).AddTo(Disposable);
    }

    private bool IsShot(CharacterView unit)
    {
        using var _ = buildingsProvider.GetBallista(out var ballistas);
        return unit.IsEnemy && ballistas.Exists(entity => entity.BuildingView.BuildingView == unit.DamagingLast);
    }
}
