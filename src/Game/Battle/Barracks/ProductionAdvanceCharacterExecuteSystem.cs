using Game.Components.Buildings;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <inheritdoc/>
public sealed class ProductionAdvanceCharacterExecuteSystem(GameContext gameContext, SignalBus signalBus,
    ICharactersController charactersController, SoldierTraining soldierTraining, Clock clock)
    : IProductionAdvanceCharacterExecuteSystem, IInitializeSystem, IUpdateSystem
{
    private readonly Group<GameEntity> _barracks = gameContext.GetGroup(GameMatcher.AllOf(GameMatcher.BuildingView,
        GameMatcher.ProductionAdvancedCharacter).NoneOf(GameMatcher.Destroyed, GameMatcher.HireRecruits));

    private bool _isLevelPrepareComplete;

    public void Initialize() => signalBus.Subscribe<SignalLevelPrepareComplete>(() => _isLevelPrepareComplete = true);

    public void Update()
    {
        // Iterates over a copy, since training adds entities to the group.
        using (_barracks.GetEntities(out var barracks))
        {
            foreach (var entity in barracks)
                Train(entity, entity.ProductionAdvancedCharacter);
        }
    }

    public bool ReadyForProduction(GameEntity entity) => entity.BuildingView.BuildingView.Level > 0;

    public float GetProgress(GameEntity entity) => entity.ProductionAdvancedCharacter is { IsInProduceProcess: true } training
        ? 1 - training.ProductionTimer / training.Data.ProductionInterval : 0;

    public bool Check(GameEntity entity)
    {
        var training = entity.ProductionAdvancedCharacter;
        if (!_isLevelPrepareComplete || !ReadyForProduction(entity)
            || training.Data.Character?.Sample is not { CharacterData: { } kind } soldier)
            return false;
        var count = training.Data.AutoProduction
            ? charactersController.GetTargets(!soldier.IsEnemy).Count(unit => unit.CharacterDataId == kind.Id)
            : -training.QueueProduction;
        if (count >= training.Data.GetMaxUnits)
            return false;
        return soldier.IsEnemy || soldierTraining.CanPay(kind);
    }

    public CharacterView? ProduceFromTransferData(GameEntity entity, string characterId, SquadFormation squadFormation) =>
        squadFormation.GetFreeIndicator() is { } free
            ? charactersController.SpawnCharacterInSquadFormation(characterId, free.Indicator.Position,
                spendResources: false, squadFormation)
            : null;

    private void Train(GameEntity entity, ProductionAdvancedCharacterComponent training)
    {
        if (training.Data.GetCurrentProductionAdvancedCharacterData is not { } row)
            return;
        if (!CheckCanProduce(entity, training))
        {
            training.IsInProduceProcess = false;
            return;
        }

        training.IsInProduceProcess = true;
        training.ProductionTimer -= clock.Delta;
        training.Data.CanvasProgressBar?.Slider?.Value = GetProgress(entity);
        if (training.ProductionTimer > 0)
            return;
        Produce(training, row);
        training.ProductionTimer = CheckCanProduce(entity, training) ? training.Data.ProductionInterval : 0;
    }

    private bool CheckCanProduce(GameEntity entity, ProductionAdvancedCharacterComponent training)
    {
        training.CanProduce = Check(entity) && (training.Data.AutoProduction || training.QueueProduction > 0);
        training.Data.CanvasProgressBar?.Object.Active = training.CanProduce;
        return training.CanProduce;
    }

    private void Produce(ProductionAdvancedCharacterComponent training, ProductionAdvanceCharacterData row)
    {
        soldierTraining.StepOut(row.Character.Sample.CharacterData!, training.Data.SpawnPoint ?? training.Data.Transform,
            row.SquadFormation, training.Data.VfxSpawnCharacter);
        training.QueueProduction--;
        training.Data.Produce();
    }
}
