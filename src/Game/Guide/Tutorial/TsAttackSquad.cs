using Game.Units;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: defeat a squad of enemies.</summary>
public sealed class TsAttackSquad : TutorialStep
{
    [Inject]
    private readonly ICharactersController _charactersController = null!;

    private CharacterView? _target;

    public Squad? TargetSquad { get; init; }

    protected override void ActivateStep()
    {
        if (TargetSquad is not { } squad)
        {
            Log.Warning("problem in AttackSquad targetSquad is null", this);
            return;
        }

        if (IsDefeated(squad))
        {
            Complete();
            return;
        }

        PointToNext(squad);

        // Dead units are only removed from the lists after this event.
        _charactersController.OnDeathCharacter.Where(static unit => unit.IsEnemy)
            .Subscribe(_ => Loop.Timers.NextFrame(() => CheckDefeated(squad)).AddTo(Disposable)).AddTo(Disposable);
    }

    private bool IsDefeated(Squad squad) => _charactersController.GetCharactersEnemyInSquad(squad).Count == 0;

    private void CheckDefeated(Squad squad)
    {
        if (IsDefeated(squad) || _charactersController.Enemies.Count == 0)
            Complete();
        else if (!_target.Exists() || !_target.Object.IsActiveInHierarchy)
            PointToNext(squad);
    }

    /// <summary>Points to one of the enemies, since the squad disperses during the fight.</summary>
    private void PointToNext(Squad squad)
    {
        _target = _charactersController.GetCharactersEnemyInSquad(squad)[0];
        PointTo(_target.Transform);
    }
}
