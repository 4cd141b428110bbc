using Game.Components.Buildings;
using Game.Goods;
using Game.Units;

namespace Game.Battle;

/// <inheritdoc cref="IProductionCharacterExecuteSystem"/>
public sealed class ProductionCharacterExecuteSystem(GameContext gameContext, ICharactersController charactersController,
    SoldierTraining soldierTraining, ICurrencyController currencyController, HeroDelivery delivery, Clock clock)
    : IProductionCharacterExecuteSystem, IUpdateSystem
{
    private readonly Group<GameEntity> _barracks = gameContext.GetGroup(GameMatcher.AllOf(GameMatcher.BuildingView,
        GameMatcher.ProductionCharacter).NoneOf(GameMatcher.Destroyed));

    public void Update()
    {
        // Iterates over a copy, since training adds entities to the group.
        using (_barracks.GetEntities(out var barracks))
        {
            foreach (var entity in barracks)
                Train(entity, entity.ProductionCharacter);
        }
    }

    public bool ReadyForProduction(GameEntity entity) => entity.BuildingView.BuildingView.Level > 0;

    public float GetProgress(GameEntity entity) => entity.ProductionCharacter is { IsInProduceProcess: true } training
        ? 1 - training.ProductionTimer / training.Data.ProductionInterval : 0;

    public bool Check(GameEntity entity)
    {
        var barracks = entity.ProductionCharacter.Data;
        var soldier = barracks.Character.Sample;
        return NeedsSoldiers(entity) && (soldier.IsEnemy || soldierTraining.CanPay(soldier.CharacterData!))
            && (barracks.PayZone is not { } zone || (zone.IsActive && delivery.CanPay))
            && (barracks.Price is not { } price || currencyController.HasCurrency(price));
    }

    private bool NeedsSoldiers(GameEntity entity)
    {
        var training = entity.ProductionCharacter;
        return ReadyForProduction(entity) && training.Data.ProduceZone is not null && !charactersController.IsBattleDecided
            && !IsFighting(training.Data.Character.Sample.IsEnemy) && Count(training) < training.Data.GetMaxUnits;
    }

    /// <summary>Whether this side is fighting. No soldiers are trained meanwhile.</summary>
    private bool IsFighting(bool isEnemy) =>
        charactersController.GetTargets(!isEnemy).Any(static unit => unit is { CanBattle: true, IsMainPlayer: false });

    /// <summary>
    /// Only counts soldiers in this assembly area, since others of the same kind may have come along from home.
    /// </summary>
    private int Count(ProductionCharacterComponent training)
    {
        if (!training.Data.AutoProduction)
            return -training.QueueProduction;
        var ground = training.Data.ProduceZone!.GetSquadFormation();
        return charactersController.GetTargets(!training.Data.Character.Sample.IsEnemy).Count(unit => unit.SquadFormation == ground
            && training.Data.Characters.Any(kind => kind.Sample.CharacterDataId == unit.CharacterDataId));
    }

    private void Train(GameEntity entity, ProductionCharacterComponent training)
    {
        training.Data.PayZone?.Show(NeedsSoldiers(entity));
        training.IsInProduceProcess = CheckCanProduce(entity, training);
        if (!training.IsInProduceProcess)
            return;
        training.ProductionTimer -= clock.Delta;
        training.Data.CanvasProgressBar?.Slider?.Value = GetProgress(entity);
        if (training.ProductionTimer > 0)
            return;
        Produce(training.Data);
        training.QueueProduction--;
        CheckCanProduce(entity, training);
        training.ProductionTimer = training.Data.ProductionInterval;
    }

    private bool CheckCanProduce(GameEntity entity, ProductionCharacterComponent training)
    {
        training.CanProduce = Check(entity) && (training.Data.AutoProduction || training.QueueProduction > 0);
        training.Data.CanvasProgressBar?.Object.Active = training.CanProduce;
        return training.CanProduce;
    }

    private void Produce(OcProductionCharacter barracks)
    {
        if (barracks.ProduceZone?.GetSquadFormation() is { } formation)
        {
            if (barracks.Price is { } price)
                currencyController.SpendCurrency(price, charactersController.CheckPlayerMainDistancePosition(barracks.Transform.Position));
            soldierTraining.StepOut(barracks.Character.Sample.CharacterData!, barracks.SpawnPoint ?? barracks.Transform,
                formation, barracks.VfxSpawnCharacter);
        }
    }
}
