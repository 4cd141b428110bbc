/*
 * Trains soldiers for barracks with advanced characters, except for destroyed buildings and those
 * that hire recruits. The base class runs the timers, while this class supplies the training state
 * and the number of existing soldiers, and holds everything back until the level is prepared.
 * ProduceFromTransferData bypasses the timers and creates a soldier directly in a formation,
 * without spending resources.
 */
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <inheritdoc/>
public sealed class ProductionAdvanceCharacterExecuteSystem(
    GameContext gameContext,
    SignalBus signalBus,
    ICharactersController charactersController,
    SoldierTraining soldierTraining,
    Clock clock)
    : SoldierProductionSystem<OcProductionAdvancedCharacter>(gameContext.GetGroup(GameMatcher
        .AllOf(GameMatcher.BuildingView, GameMatcher.ProductionAdvancedCharacter)
        .NoneOf(GameMatcher.Destroyed, GameMatcher.HireRecruits)), soldierTraining, clock),
    IProductionAdvanceCharacterExecuteSystem, IInitializeSystem
{
    private bool _isLevelPrepareComplete;

    public void Initialize() => signalBus.Subscribe<SignalLevelPrepareComplete>(() => _isLevelPrepareComplete = true);

    public CharacterView? ProduceFromTransferData(GameEntity entity, string characterId, SquadFormation squadFormation)
    {
        // A full formation has no free indicator. The caller then gets null and no soldier is
        // created.
        if (squadFormation.GetFreeIndicator() is not { } freeIndicator)
            return null;

        return charactersController.SpawnCharacterInSquadFormation(characterId, freeIndicator.Indicator.Position,
            spendResources: false, squadFormation);
    }

    protected override SoldierProductionComponent<OcProductionAdvancedCharacter> GetTraining(GameEntity entity) =>
        entity.ProductionAdvancedCharacter;

    /// <summary>
    /// Check asks this too, so until the signal arrives no timer runs and the progress bar stays
    /// hidden.
    /// </summary>
    protected override bool NeedsSoldiers(GameEntity entity) => _isLevelPrepareComplete && base.NeedsSoldiers(entity);

    // The targets of the other side are the units of the soldier's own side.
    protected override int Count(OcProductionAdvancedCharacter barracks, CharacterView soldier) =>
        charactersController.GetTargets(!soldier.IsEnemy).Count(unit => unit.CharacterDataId == soldier.CharacterDataId);

    protected override void Produce(OcProductionAdvancedCharacter barracks, SquadFormation formation)
    {
        // The soldier is created first, so barracks.Produce runs after the spawn.
        base.Produce(barracks, formation);
        barracks.Produce();
    }
}
