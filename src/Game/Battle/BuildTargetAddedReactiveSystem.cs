/*
 * Turns hits on buildings into lost health and, at zero or below, into destruction. Connect
 * subscribes to the hits of an entity's target, ApplyDamage subtracts the damage, and Destroy
 * takes down dependents, levels up linked buildings, pays the reward and swaps in the ruins. The
 * health value is the shared state that keeps a building from being destroyed twice. Destruction
 * ends by marking the entity as destroyed, except for a main castle, which is handed over by
 * signal.
 */
using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Online;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <inheritdoc/>
/// <remarks>Applies damage to buildings and destroys them, together with the units and buildings that depend on them.</remarks>
public sealed class BuildTargetAddedReactiveSystem(
    GameContext gameContext,
    SignalBus signalBus,
    GameData gameData,
    IUiCharactersIndicatorViewPresenter charactersIndicator,
    ICharactersController charactersController,
    ICurrencyController currencyController,
    CurrencyFlights currencyFlights,
    PoolController poolController,
    INavMeshController navMeshController)
    : ABuildingRoleSystem(gameContext, GameMatcher.BuildingTarget), IBuildTargetAddedReactiveSystem
{
    private const int MaxItemsPerDrop = 10;

    public void SpawnNonDestroyedTemplate(GameEntity entity) =>
        SpawnTemplate(entity.BuildingTarget.Data.NonDestroyedTemplate, entity.Building);

    protected override void Connect(GameEntity entity)
    {
        charactersIndicator.AddBuildingIndicator(entity);
        var target = entity.BuildingTarget.Data;
        // The handler looks the target up again through the entity at each hit. The subscription
        // ends with the target.
        target.OnApplyDamage.Subscribe(data => ApplyDamage(entity, data)).EndWith(target);
    }

    private void ApplyDamage(GameEntity entity, DamageData data)
    {
        // The building may have been destroyed while the projectile was in the air.
        if (entity is not { HasBuildingTarget: true, BuildingTarget.Data: { CurrentHealth: > 0 } target })
            return;

        var building = entity.Building;
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBuildingDamage));
        // Health isn't clamped: 30 minus a hit of 50 leaves -20. The check above then ignores
        // later hits, so Destroy runs once per building.
        target.CurrentHealth -= data.Damage;
        // Only the hero's own hits show a number. Damage passed on to dependents has no source and
        // shows none.
        if (data.Damaging is CharacterView { IsMainPlayer: true })
            signalBus.Fire(new SignalShowSingleDamageIndicator(data, building.Transform.Position));
        if (target.CurrentHealth <= 0)
            Destroy(entity, building, target);
        else
            building.DamageAnimation(OcBuildingTarget.DamageAnimationTrigger);
    }

    private void Destroy(GameEntity entity, BuildingView building, OcBuildingTarget target)
    {
        signalBus.Fire(new SignalPlayFeedback(building.FeedbackDestroy));
        // Health is already zero or less here, so a hit that comes back from a dependent is
        // ignored instead of starting the destruction again.
        DestroyDependents(target);
        foreach (var upgradedBuilding in target.LevelUpBuildings)
        {
            // A locked building is unlocked first, with its event, and then gains a level like the
            // others.
            if (upgradedBuilding.IsLocked)
                upgradedBuilding.Unlock(shouldSkipEvent: false);
            upgradedBuilding.LevelUp();
        }

        signalBus.Fire(new SignalBuildingDestroyInProcess(building.Guid));
        PayReward(target, building);
        SpawnNonDestroyedTemplate(entity);
        SpawnTemplate(target.DestroyedTemplate, building)?.Add(new BuildingDestroyHelper());

        // The castle isn't marked here. CastleMainDestroyController does that after it has hidden
        // the castle and detached the victory effect.
        if (entity.HasCastleMainLevel)
            signalBus.Fire(new SignalBuildingCastleMainDestroy(entity));
        else
            entity.IsDestroyed = true;
        if (entity.HasBuildingSquadRepair)
            charactersController.CheckSquadDefeated(entity.BuildingSquadRepair.Data.Squad, building.IsEnemy);

        navMeshController.BuildNavMesh(complete: null, shouldSkipFrame: true);
        signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventBuildingDestroyed));
        signalBus.Fire<SignalBuildingDestroyComplete>();
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBuildingFall));
    }

    private static void DestroyDependents(OcBuildingTarget target)
    {
        foreach (var guard in target.CharactersTower)
        {
            // Damage equal to the remaining health: a guard with 40 left takes 40.
            if (guard.Exists() && guard.Object.IsActiveInHierarchy)
                guard.ApplyDamage(new DamageData(guard.Health.Value, Damaging: null), isBaseTarget: true);
        }

        foreach (var building in target.BuildingsDestroyed)
        {
            // Uses the maximum instead of the remaining health, so a building that is already
            // damaged takes more than it has left.
            if (building.Exists() && building.Object.IsActiveInHierarchy)
                building.ApplyDamage(new DamageData(building.MaxHealth, Damaging: null), isBaseTarget: true);
        }
    }

    private void PayReward(OcBuildingTarget target, BuildingView building)
    {
        // Experience is credited at once, while other currencies drop to the ground at the
        // building. Invalid amounts are skipped.
        foreach (var amount in target.AddCurrencyOnDestroy.Where(static amount => amount.IsValid))
        {
            // Ballista experience is ignored: destroyed buildings don't give any.
            if (amount.Currency is { IsXp: true })
                currencyController.AddCurrency(amount);
            else if (amount.Currency is { HasXp: false })
                currencyFlights.DropLootInGround(amount, building.Transform.Position, target.ShouldUseStack, MaxItemsPerDrop);
        }
    }

    private SceneObject? SpawnTemplate(Template? template, BuildingView building)
    {
        // Without a spawned object there is nothing to place, and Destroy then adds no helper
        // component.
        if (poolController.Spawn(template) is not { } spawnedObject)
            return null;

        spawnedObject.Transform.Position = building.Transform.Position;
        spawnedObject.Transform.Rotation = building.Transform.Rotation;
        return spawnedObject;
    }
}
