using Game.App;
using Game.Buffs;
using Game.Buildings;
using Game.Effects;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.Rewards;

/// <summary>Makes chests appear near the hero. They disappear after a while and appear again after a cooldown.</summary>
public sealed class RwChestAddedReactiveSystem(
    GameContext gameContext,
    SignalBus signalBus,
    ISceneController sceneController,
    IFeatureUnlockController featureUnlockController,
    FeatureUnlockEvents featureUnlockEvents,
    Introductions introductions,
    ICameraHighlightController cameraHighlightController,
    ICharactersController charactersController,
    ITimerMainLevelController timerMainLevelController,
    IGameDataController gameDataController,
    GameData gameData,
    AdsData adsData,
    IReadOnlyList<IRwChestHandler> handlers,
    IBuffService buffService,
    IBuildingsProvider buildingsProvider)
    : ReactiveSystem<GameEntity>(gameContext), IInitializeSystem
{
    /// <summary>Minimum distance to the last position of the chest, in world units.</summary>
    private const float MinMoveDistance = 1;

    private Dictionary<string, RwChestVo> Records => gameDataController.CurrentGameData.LevelVo.RwChests;

    public void Initialize()
    {
        if (sceneController.IsTravelLevel)
            return;

        foreach (var handler in handlers.Where(handler => featureUnlockController.IsFeatureEnable(handler.FeatureType)))
            handler.Initialize();
        signalBus.Subscribe<SignalLevelStart>(RestoreChests);
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.RwChest);

    protected override bool Filter(GameEntity entity) => entity is { HasRwChest: true, IsDestroyed: false };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            var chest = entity.RwChest.Data;
            SetVisible(chest, false);
            if (sceneController.IsTravelLevel || !featureUnlockController.IsFeatureEnable(chest.FeatureType))
                continue;

            if (FindHandler(chest) is { } handler && chest.ActivateTriggerZone is { } zone)
                OfferInZone(entity, zone, handler);
        }
    }

    /// <summary>Lets the hero open the chest by walking to it.</summary>
    private void OfferInZone(GameEntity entity, TriggerZone zone, IRwChestHandler handler)
    {
        var chest = entity.RwChest.Data;

        // If the player closes the offer, a click on the chest opens it again.
        zone.RequireExit = true;
        zone.OnActivate.Subscribe(_ =>
        {
            chest.CooldownTween?.Pause();
            handler.OpenView(entity, openedChest => Remove(openedChest, isOpened: true),
                static declinedChest => declinedChest.RwChest.Data.CooldownTween?.Resume());
        }).EndWith(zone);

        // The timer stays paused when the hero leaves without an answer, so that the player finds the chest there later.
        zone.OnDeactivate.Subscribe(_ => handler.Close()).EndWith(zone);
    }

    private void RestoreChests()
    {
        using var lease = buildingsProvider.GetRwChests(out var chests);
        foreach (var chest in chests)
        {
            var feature = chest.RwChest.Data.FeatureType;
            if (!featureUnlockController.IsFeatureEnable(feature) || FindHandler(chest.RwChest.Data) is null)
                continue;

            // The building only has to exist. When it reaches the required level, the first chest is introduced.
            if (IsBuilt(feature))
                Restore(chest);
            featureUnlockEvents.OnIntroduce(feature, _ => Introduce(chest));
        }
    }

    private static void SetVisible(OcRwChest chest, bool isVisible)
    {
        chest.ActivateTriggerZone?.Object.Active = isVisible;
        chest.PlacementView?.Object.Active = isVisible;
    }

    private IRwChestHandler? FindHandler(OcRwChest chest) =>
        handlers.FirstOrDefault(handler => handler.FeatureType == chest.FeatureType);

    /// <summary>Whether the building that unlocks the feature has been built.</summary>
    private bool IsBuilt(EFeatureUnlockType feature) => featureUnlockController.GetFeatureUnlock(feature) is { } rule
        && buildingsProvider.GetBuildingViewById(rule.ReqBuilding) is { Level: > 0 };

    /// <summary>Shows the first chest of its kind to the player with a camera movement.</summary>
    private void Introduce(GameEntity entity)
    {
        var chest = entity.RwChest.Data;
        introductions.Add(chest.FeatureType);
        Activate(entity, isFirst: true);
        cameraHighlightController.MoveCameraToTarget(chest.PlacementView?.Transform ?? chest.Transform, completeFlyToTarget: () =>
            signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundTargetHighlight)));
    }

    private void Restore(GameEntity entity)
    {
        var chest = entity.RwChest.Data;
        var remainingCooldown = Records.TryGetValue(chest.Guid, out var record)
            ? GetTimes(chest).Cooldown - timerMainLevelController.SecondsSince(record.LastUsedTime)
            : 0;
        if (remainingCooldown > 0)
            StartCooldown(entity, remainingCooldown);
        else
            Activate(entity);
    }

    private void Activate(GameEntity entity, bool isFirst = false)
    {
        var chest = entity.RwChest.Data;

        // A boost isn't offered while another one is active.
        if (chest.FeatureType == EFeatureUnlockType.RwChestHarvestBoost && buffService.HasEffect(EBuffType.IncreaseObjectDamage))
        {
            StartCooldown(entity, GetTimes(chest).Cooldown);
            return;
        }

        var position = ChoosePosition(chest, isFirst);
        chest.PlacementView?.Transform.Position = position;
        if (chest.ActivateTriggerZone is { } zone)
        {
            zone.Transform.Position = position;
            zone.SetFirstActivate();
        }

        SetVisible(chest, true);
        chest.IsActive = true;
        FindHandler(chest)?.OnActive(entity);
        chest.CooldownTween?.Kill();
        chest.CooldownTween = Change.Wait(GetTimes(chest).Active, () => Remove(entity, isOpened: false)).EndWith(chest);
    }

    private void Remove(GameEntity entity, bool isOpened)
    {
        var chest = entity.RwChest.Data;

        // The harvest boost is also offered in the HUD, even while its chest isn't in the level.
        if (!chest.IsActive)
            return;

        Records[chest.Guid] = new RwChestVo { LastUsedTime = timerMainLevelController.TimePassedSeconds };
        signalBus.Fire<SignalSaveGame>();
        chest.ActivateTriggerZone?.Object.Active = false;
        chest.PlacementView?.Hide(isOpened);
        StartCooldown(entity, GetTimes(chest).Cooldown);
    }

    private void StartCooldown(GameEntity entity, float seconds)
    {
        var chest = entity.RwChest.Data;
        chest.IsActive = false;
        chest.CooldownTween?.Kill();
        chest.CooldownTween = Change.Wait(seconds, () => Activate(entity)).EndWith(chest);
    }

    /// <summary>
    /// Returns the nearest spawn point that the hero can reach, except for the last position of the chest. The first chest
    /// doesn't appear directly at the hero.
    /// </summary>
    private Vector3 ChoosePosition(OcRwChest chest, bool isFirst)
    {
        var lastPosition = (chest.PlacementView?.Transform ?? chest.Transform).Position;
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
            return lastPosition;

        var heroPosition = hero.Transform.Position;
        var excludedPosition = isFirst ? heroPosition : lastPosition;
        return chest.SpawnPoints.Select(static point => point.Position)
            .Where(position => Vector3.Distance(position, excludedPosition) >= MinMoveDistance
                && CharactersHelper.HasPath(heroPosition, position, CharactersHelper.GetPathMaskWalkable))
            .OrderBy(position => Vector3.DistanceSquared(position, heroPosition))
            .FirstOrDefault(excludedPosition);
    }

    /// <summary>Returns the seconds until an unopened chest disappears, and those until it appears again.</summary>
    private (int Active, int Cooldown) GetTimes(OcRwChest chest) => chest.FeatureType == EFeatureUnlockType.RwChestHarvestBoost
        ? (adsData.RWChestHarvestBoostDisappearTime, adsData.RWChestHarvestBoostCooldownTime)
        : (adsData.RwChestDisappearTime, adsData.RwChestCooldownTime);
}
