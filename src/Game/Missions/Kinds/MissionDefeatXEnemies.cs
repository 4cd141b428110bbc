using Game.Tables;
using Game.Units;
using R3;

namespace Game.Missions;

/// <summary>A mission to defeat enemies, in one or more battles.</summary>
[Kind("Defeat_X_Enemies", ReferenceKind.Number)]
public sealed class MissionDefeatXEnemies(ICharactersController charactersController) : BattleEventMission
{
    protected override void CollectEvents(Action onEvent) =>
        charactersController.OnDeathCharacter.Where(static unit => unit.IsEnemy).Subscribe(_ => onEvent()).AddTo(Disposable);
}
