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
    GameContext context,
    SignalBus signalBus,
    ISceneController sceneController,
    IFeatureUnlockController features,
    FeatureUnlockEvents news,
    Introductions introductions,
    ICameraHighlightController cameraHighlight,
    ICharactersController charactersController,
    ITimerMainLevelController playTime,
    IGameDataController gameDataController,
    GameData gameData,
    AdsData adsData,
    IReadOnlyList<IRwChestHandler> handlers,
    IBuffService buffs,
    IBuildingsProvider buildingsProvider)
    : ReactiveSystem<GameEntity>(context), IInitializeSystem
{
    /// <summary>Minimum distance to the last position of the chest, in world units.</summary>
    private const float MinMoveDistance = 1;

    private Dictionary<string, RwChestVo> Records => gameDataController.CurrentGameData.LevelVo.RwChests;

    public void Initialize()
    {
        if (sceneController.IsTravelLevel)
            return;

        foreach (var handler in handlers.Where(handler => features.IsFeatureEnable(handler.FeatureType)))
            handler.Initialize();
        signalBus.Subscribe<SignalLevelStart>(() =>
        {
            using var lease = buildingsProvider.GetRwChests(out var chests);
            foreach (var chest in chests.Where(chest => features.IsFeatureEnable(chest.RwChest.Data.FeatureType)
                && FindHandler(chest.RwChest.Data) is not null))
            {
                var feature = chest.RwChest.Data.FeatureType;

                // The building only has to exist. When it reaches the required level, the first chest is introduced.
                if (IsBuilt(feature))
                    Restore(chest);
                news.OnIntroduce(feature, _ => Introduce(chest));
            }
        });
    }

    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.RwChest);

    protected override bool Filter(GameEntity entity) => entity is { HasRwChest: true, IsDestroyed: false };

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
        {
            var chest = entity.RwChest.Data;
            Show(chest, false);
            if (sceneController.IsTravelLevel || !features.IsFeatureEnable(chest.FeatureType)
                || FindHandler(chest) is not { } handler || chest.ActivateTriggerZone is not { } zone)
            {
                continue;
            }

            // If the player closes the offer, a click on the chest opens it again.
            zone.RequireExit = true;
            zone.OnActivate.Subscribe(_ =>
            {
                chest.CooldownTween?.Pause();
                handler.OpenView(entity, opened => Remove(opened, isOpened: true),
                    static chest => chest.RwChest.Data.CooldownTween?.Resume());
            }).EndWith(zone);

            // The timer stays paused when the hero leaves without an answer, so that the player finds the chest there later.
            zone.OnDeactivate.Subscribe(_ => handler.Close()).EndWith(zone);
        }
    }

    private static void Show(OcRwChest chest, bool value)
    {
        chest.ActivateTriggerZone?.Object.Active = value;
        chest.PlacementView?.Object.Active = value;
    }

    private IRwChestHandler? FindHandler(OcRwChest chest) =>
        handlers.FirstOrDefault(handler => handler.FeatureType == chest.FeatureType);

    /// <summary>Whether the building that unlocks the feature has been built.</summary>
    private bool IsBuilt(EFeatureUnlockType feature) => features.GetFeatureUnlock(feature) is { } rule
        && buildingsProvider.GetBuildingViewById(rule.ReqBuilding) is { Level: > 0 };

    /// <summary>Shows the first chest of its kind to the player with a camera movement.</summary>
    private void Introduce(GameEntity entity)
    {
        var chest = entity.RwChest.Data;
        introductions.Add(chest.FeatureType);
        Activate(entity, isFirst: true);
        cameraHighlight.MoveCameraToTarget(chest.PlacementView?.Transform ?? chest.Transform, completeFlyToTarget: () =>
            signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundTargetHighlight)));
    }

    private void Restore(GameEntity entity)
    {
        var chest = entity.RwChest.Data;
        var left = Records.TryGetValue(chest.Guid, out var record)
            ? GetTimes(chest).Cooldown - playTime.SecondsSince(record.LastUsedTime)
            : 0;
        if (left > 0)
            StartCooldown(entity, left);
        else
            Activate(entity);
    }

    private void Activate(GameEntity entity, bool isFirst = false)
    {
        var chest = entity.RwChest.Data;

        // A boost isn't offered while another one is active.
        if (chest.FeatureType == EFeatureUnlockType.RwChestHarvestBoost && buffs.HasEffect(EBuffType.IncreaseObjectDamage))
        {
            StartCooldown(entity, GetTimes(chest).Cooldown);
            return;
        }

        var place = ChoosePlace(chest, isFirst);
        chest.PlacementView?.Transform.Position = place;
        if (chest.ActivateTriggerZone is { } zone)
        {
            zone.Transform.Position = place;
            zone.SetFirstActivate();
        }

        Show(chest, true);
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

        Records[chest.Guid] = new RwChestVo { LastUsedTime = playTime.TimePassedSeconds };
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
    private Vector3 ChoosePlace(OcRwChest chest, bool isFirst)
    {
        var last = (chest.PlacementView?.Transform ?? chest.Transform).Position;
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
            return last;

        var from = hero.Transform.Position;
        var excluded = isFirst ? from : last;
        return chest.SpawnPoints.Select(static point => point.Position)
            .Where(place => Vector3.Distance(place, excluded) >= MinMoveDistance
                && CharactersHelper.HasPath(from, place, CharactersHelper.GetPathMaskWalkable))
            .OrderBy(place => Vector3.DistanceSquared(place, from)).FirstOrDefault(excluded);
    }

    private (int Active, int Cooldown) GetTimes(OcRwChest chest) => chest.FeatureType == EFeatureUnlockType.RwChestHarvestBoost
        ? (adsData.RWChestHarvestBoostDisappearTime, adsData.RWChestHarvestBoostCooldownTime)
        : (adsData.RwChestDisappearTime, adsData.RwChestCooldownTime);
}
