/*
 * Trains soldiers for assembly areas while there is need for them, no fight is going on and the
 * price can be paid. The base class calls Check and NeedsSoldiers during each update and runs the
 * timer. The price is only spent in Produce, when the timer has run out, so Check has to hold
 * during the whole training and not just at its start.
 */
using Game.Goods;
using Game.Units;

namespace Game.Battle;

/// <inheritdoc cref="IProductionCharacterExecuteSystem"/>
public sealed class ProductionCharacterExecuteSystem(
    GameContext gameContext,
    ICharactersController charactersController,
    SoldierTraining soldierTraining,
    ICurrencyController currencyController,
    HeroDelivery heroDelivery,
    Clock clock)
    : SoldierProductionSystem<OcProductionCharacter>(gameContext.GetGroup(GameMatcher
        .AllOf(GameMatcher.BuildingView, GameMatcher.ProductionCharacter)
        .NoneOf(GameMatcher.Destroyed)), soldierTraining, clock),
    IProductionCharacterExecuteSystem
{
    public override bool Check(GameEntity entity)
    {
        if (!base.Check(entity))
            return false;

        var barracks = entity.ProductionCharacter.Data;
        // If the zone becomes inactive or the hero can't pay, training pauses and the timer keeps
        // its value. Barracks without a pay zone skip this condition.
        if (barracks.PayZone is { } zone && !(zone.IsActive && heroDelivery.CanPay))
            return false;

        return barracks.Price is not { } price || currencyController.HasCurrency(price);
    }

    protected override SoldierProductionComponent<OcProductionCharacter> GetTraining(GameEntity entity) =>
        entity.ProductionCharacter;

    protected override bool NeedsSoldiers(GameEntity entity)
    {
        var barracks = entity.ProductionCharacter.Data;
        return barracks.ProduceZone is not null && !charactersController.IsBattleDecided
            && !IsFighting(barracks.Character.Sample.IsEnemy) && base.NeedsSoldiers(entity);
    }

    protected override void Train(GameEntity entity)
    {
        // Depends on the need alone and not on Check, which also asks whether the zone is active
        // and the hero can pay. With Check, the zone would be hidden whenever he isn't paying.
        entity.ProductionCharacter.Data.PayZone?.Show(NeedsSoldiers(entity));
        base.Train(entity);
    }

    /// <summary>
    /// Only counts soldiers in this assembly area, since others of the same kind may have come along from home.
    /// </summary>
    protected override int Count(OcProductionCharacter barracks, CharacterView soldier)
    {
        // The targets of the other side are the units of the soldier's own side.
        var formation = barracks.GetSquadFormation();
        // Every kind that the barracks can train counts, so soldiers from before an upgrade still
        // take up places: with a maximum of 5, two old and three new ones end the training.
        return charactersController.GetTargets(!soldier.IsEnemy).Count(unit => unit.SquadFormation == formation
            && barracks.Characters.Any(kind => kind.Sample.CharacterDataId == unit.CharacterDataId));
    }

    protected override void Produce(OcProductionCharacter barracks, SquadFormation formation)
    {
        // This price belongs to the barracks. The price of the soldier is handled separately, when
        // the base class creates him.
        if (barracks.Price is { } price)
        {
            var isNearHero = charactersController.CheckPlayerMainDistancePosition(barracks.Transform.Position);
            currencyController.SpendCurrency(price, isNearHero);
        }

        base.Produce(barracks, formation);
    }

    /// <summary>Whether this side is fighting. No soldiers are trained meanwhile.</summary>
    private bool IsFighting(bool isEnemy) =>
        charactersController.GetTargets(!isEnemy).Any(static unit => unit is { CanBattle: true, IsMainPlayer: false });
}
