using Game.Units;
using R3;

namespace Game.Guide;

/// <summary>Beat these enemies.</summary>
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

        if (IsBeaten(squad))
        {
            Complete();
            return;
        }

        PointToNext(squad);
        // The dead leave the lists only when everybody has heard of them.
        _charactersController.OnDeathCharacter.Where(static unit => unit.IsEnemy)
            .Subscribe(_ => Loop.Timers.NextFrame(() => CheckBeaten(squad)).AddTo(Disposable)).AddTo(Disposable);
    }

    private bool IsBeaten(Squad squad) => _charactersController.GetCharactersEnemyInSquad(squad).Count == 0;

    private void CheckBeaten(Squad squad)
    {
        if (IsBeaten(squad) || _charactersController.Enemies.Count == 0)
            Complete();
        else if (!_target.Exists() || !_target.Object.IsActiveInHierarchy)
            PointToNext(squad);
    }

    /// <summary>A squad scatters in the fight: the arrow goes with one of them.</summary>
    private void PointToNext(Squad squad)
    {
        _target = _charactersController.GetCharactersEnemyInSquad(squad)[0];
        PointTo(_target.Transform);
    }
}
