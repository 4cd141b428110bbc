using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <inheritdoc/>
/// <remarks>Buildings take damage, fall, and take along what hangs on them.</remarks>
public sealed class BuildTargetAddedReactiveSystem(GameContext context, SignalBus signalBus, GameData gameData,
    IUiCharactersIndicatorViewPresenter indicators, ICharactersController charactersController,
    ICurrencyController currencyController, CurrencyFlights flights, PoolController poolController,
    INavMeshController navMeshController)
    : ABuildingRoleSystem(context, GameMatcher.BuildingTarget), IBuildTargetAddedReactiveSystem
{
    private const int MaxInDrop = 10;

    public void SpawnNonDestroyedTemplate(GameEntity entity) => SpawnTemplate(entity.BuildingTarget.Data.NonDestroyedTemplate,
        entity.BuildingView.BuildingView);

    protected override void Connect(GameEntity entity)
    {
        indicators.AddBuildingIndicator(entity);
        var target = entity.BuildingTarget.Data;
        target.OnApplyDamage.Subscribe(data => Hit(entity, data)).EndWith(target);
    }

    private void Hit(GameEntity entity, DamageData data)
    {
        // Arrows that are still in the air don't fell a ruin.
        if (entity is not { HasBuildingTarget: true, BuildingTarget.Data: { CurrentHealth: > 0 } target })
            return;
        var building = entity.BuildingView.BuildingView;
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBuildingDamage));
        // Less than one point reads as 0, and nobody understands why that still stands.
        var left = target.CurrentHealth - data.Damage;
        target.CurrentHealth = left < 1 ? 0 : left;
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
        TakeAlong(target);
        foreach (var risen in target.LevelUpBuildings)
        {
            if (risen.IsLocked)
                risen.Unlock(shouldSkipEvent: false);
            risen.LevelUp();
        }

        signalBus.Fire(new SignalBuildingDestroyInProcess(building.Guid));
        PayReward(target, building);
        SpawnNonDestroyedTemplate(entity);
        SpawnTemplate(target.DestroyedTemplate, building)?.Add(new BuildingDestroyHelper());
        if (entity.HasCastleMainLevel)
            signalBus.Fire(new SignalBuildingCastleMainDestroy(entity));
        else
            entity.IsDestroyed = true;
        if (entity.HasBuildingSquadRepair)
            charactersController.CheckSquadDefeated(entity.BuildingSquadRepair.Data.Squad, building.IsEnemy);
        navMeshController.BuildNavMesh(null, shouldSkipFrame: true);
        signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventBuildingDestroyed));
        signalBus.Fire<SignalBuildingDestroyComplete>();
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBuildingFall));
    }

    private static void TakeAlong(OcBuildingTarget target)
    {
        foreach (var guard in target.CharactersTower.Where(static unit => unit.Exists() && unit.Object.IsActiveInHierarchy))
            guard.ApplyDamage(new DamageData(guard.Health.Value, null), isBaseTarget: true);
        foreach (var other in target.BuildingsDestroyed.Where(static one => one.Exists() && one.Object.IsActiveInHierarchy))
            other.ApplyDamage(new DamageData(other.MaxHealth, null), isBaseTarget: true);
    }

    private void PayReward(OcBuildingTarget target, BuildingView building)
    {
        foreach (var amount in target.AddCurrencyOnDestroy.Where(static amount => amount.IsValid))
        {
            if (amount.Currency is { IsXp: true })
                currencyController.AddCurrency(amount);
            else if (amount.Currency is { HasXp: false })
            {
                // Nobody is there to pick it up.
                if (!charactersController.PlayerMain.Exists())
                    return;
                flights.DropLootInGround(amount, building.Transform.Position, target.ShouldUseStack, MaxInDrop);
            }
        }
    }

    private SceneObject? SpawnTemplate(Template? template, BuildingView building)
    {
        if (poolController.Spawn(template) is not { } made)
            return null;
        made.Transform.Position = building.Transform.Position;
        made.Transform.Rotation = building.Transform.Rotation;
        return made;
    }
}
