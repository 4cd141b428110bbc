/*
 * Completes once the target squad has no enemies left. ActivateStep checks at once, then points to
 * the squad and checks again one frame after each enemy death.
 */
using Engine.Composition;
using Engine.Logging;
using Game.Controllers.Characters;
using Game.Models.Formation;
using R3;

namespace Game.Models.Tutorial.Steps;

/// <summary>Beat these enemies.</summary>
public sealed class TsAttackSquad : TutorialStep
{
    [Inject]
    private readonly ICharactersController _charactersController = null!;

    public Squad? TargetSquad { get; init; }

    protected override void ActivateStep()
    {
        if (TargetSquad is not { } squad)
        {
            // Without a target the step only warns: it subscribes to nothing and doesn't complete
            // here.
            Log.Warning("problem in AttackSquad targetSquad is null", this);
            return;
        }

        // A squad that is already beaten would send no further death to react to.
        if (IsBeaten(squad))
        {
            Complete();
            return;
        }

        PointTo(squad.Transform);
        // The dead leave the lists only when everybody has heard of them.
        _charactersController.OnDeathCharacter.Where(static unit => unit.IsEnemy)
            .Subscribe(_ => Loop.Timers.NextFrame(() => CheckBeaten(squad)).AddTo(Disposable)).AddTo(Disposable);
    }

    private bool IsBeaten(Squad squad) => _charactersController.GetCharactersEnemyInSquad(squad).Count == 0;

    private void CheckBeaten(Squad squad)
    {
        // An empty enemy list also ends the step, whatever the squad's own count says.
        if (IsBeaten(squad) || _charactersController.Enemies.Count == 0)
            Complete();
    }
}
