using Game.App;
using Game.Buildings;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Missions;

/// <summary>
/// A mission to defeat enemies with the ballista. It must be a daily mission, as main missions don't run on islands.
/// </summary>
[Kind(MissionTypes.DestroyXEnemyUnitsFromBallista, ReferenceKind.Number)]
public sealed class MissionDestroyXEnemyUnitsFromBallista(ISceneController sceneController,
    ICharactersController charactersController, IBuildingsProvider buildingsProvider) : BattleEventMission
{
    /// <summary>Whether the player has built a ballista at home, as it only exists on islands then.</summary>
    public override bool IsPossible => IsComplete || HasBallista(static building => building.Level > 0);

    protected override void CollectEvents(Action onEvent)
    {
        if (!sceneController.IsTravelLevel)
            return;

        charactersController.OnDeathCharacter
            .Where(unit => unit.IsEnemy && HasBallista(building => building == unit.DamagingLast))
            .Subscribe(_ => onEvent()).AddTo(Disposable);
    }

    private bool HasBallista(Predicate<BuildingView> condition)
    {
        using var _ = buildingsProvider.GetBallista(out var ballistas);
        return ballistas.Exists(entity => condition(entity.Building));
    }
}
