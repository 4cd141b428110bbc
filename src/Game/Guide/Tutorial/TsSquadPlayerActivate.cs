/*
 * Leads the player to the formation of a built barracks and counts soldiers until there are
 * enough. The count starts with those he has and rises with each one created. Starting a battle
 * with at least one soldier also completes the step.
 */
using Game.Battle;
using Game.Buildings;
using Game.Units;
using R3;

namespace Game.Guide;

/// <summary>Tutorial step: have a number of soldiers.</summary>
public sealed class TsSquadPlayerActivate : TutorialStep
{
    [Inject]
    private readonly ICharactersController _charactersController = null!;

    [Inject]
    private readonly IBuildingsProvider _buildingsProvider = null!;

    private int _createdCharacters;

    public CharacterData? TargetCharacter { get; init; }

    public int CountTargetCharacters { get; init; } = 4;

    /// <summary>Whether soldiers of all types count.</summary>
    public bool CanUseOtherCharacterType { get; init; }

    /// <summary>Whether the step is complete at once if there are enough soldiers already.</summary>
    public bool ShouldCheckOnActivate { get; init; }

    /// <summary>
    /// Leaves one unit out of the count: five Players give 4.
    /// </summary>
    private int SoldierCount => _charactersController.Players.Count - 1;

    protected override void ActivateStep()
    {
        // Without a built barracks no soldiers can be awaited from it, so the step completes
        // rather than hold the player up.
        if (FindProduction()?.GetSquadFormation() is not { } formation)
        {
            Log.Error("TsSquadPlayerActivate error not found produce zone", this);
            Complete();
            return;
        }

        // Soldiers he already has count even if ShouldCheckOnActivate is off. With 4 of 4 the step
        // then waits for one more, and completes at 5.
        _createdCharacters = CanUseOtherCharacterType ? SoldierCount : _charactersController.Players.Count(IsCounted);
        if (ShouldCheckOnActivate && _createdCharacters >= CountTargetCharacters)
        {
            Complete();
            return;
        }

        PointTo(formation.Transform);

        // The player may start the battle with fewer soldiers.
        var battleZone = Loop.Stage.FindAll<StartBattleTriggerZone>().Find(static zone => !zone.IsZoneTravel);
        // Soldiers of all types count here, whatever the target type is.
        battleZone?.OnActivate.Where(_ => SoldierCount > 0).Subscribe(_ => Complete()).AddTo(Disposable);

        _charactersController.OnCreateCharacter.Where(unit => !unit.IsEnemy && IsCounted(unit)).Subscribe(_ =>
        {
            // Deaths don't lower this, so replacements for fallen soldiers count as well.
            _createdCharacters++;
            if (_createdCharacters >= CountTargetCharacters)
                Complete();
        }).AddTo(Disposable);
    }

    private bool IsCounted(CharacterView unit) =>
        CanUseOtherCharacterType || unit.CharacterData?.Id == TargetCharacter?.Id;

    /// <summary>
    /// Takes the first built barracks in the list, not the nearest; null if none is built. The
    /// leased list is read only inside this method.
    /// </summary>
    private OcProductionAdvancedCharacter? FindProduction()
    {
        using var lease = _buildingsProvider.GetProductionsAdvanceCharacter(out var barracks);
        return barracks.Find(static building => building.Building.Level > 0)?.ProductionAdvancedCharacter.Data;
    }
}
