using Game.Buffs;
using Game.Buildings;
using Game.Effects;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Rewards;

/// <summary>Lets chests turn up near the hero, go again when nobody wants them, and come back after a while.</summary>
public sealed class RwChestAddedReactiveSystem(GameContext context, SignalBus signalBus, ISceneController sceneController,
    IFeatureUnlockController features, FeatureNews news, ICameraHighlightController cameraHighlight,
    ICharactersController charactersController, ITimerMainLevelController playTime,
    IGameDataController gameDataController, GameData gameData, AdsData adsData, IReadOnlyList<IRwChestHandler> handlers,
    IBuffService buffs)
    : ReactiveSystem<GameEntity>(context), IInitializeSystem
{
    /// <summary>A chest turns up at another place than before.</summary>
    private const float LeastMove = 1;

    private readonly Group<GameEntity> _chests =
        context.GetGroup(GameMatcher.AllOf(GameMatcher.RwChest).NoneOf(GameMatcher.Destroyed));

    private Dictionary<string, RwChestVo> Records => gameDataController.CurrentGameData.LevelVo.RwChests;

    public void Initialize()
    {
        if (sceneController.IsTravelLevel)
            return;
        foreach (var handler in handlers.Where(handler => features.IsFeatureEnable(handler.FeatureType)))
            handler.Initialize();
        signalBus.Subscribe<SignalLevelStart>(() =>
        {
            foreach (var chest in _chests.GetEntities().Where(chest => FindHandler(chest.RwChest.Data) is not null))
            {
                if (IsOpen(chest.RwChest.Data.FeatureType))
                    Restore(chest);
                else
                    news.WhenOpened(chest.RwChest.Data.FeatureType,
                        _ => cameraHighlight.WaitBuildingHighlightComplete(() => Introduce(chest)));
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
                continue;
            zone.OnActivate.Subscribe(_ =>
            {
                chest.CooldownTween?.Pause();
                handler.OpenView(entity, opened => Leave(opened, isOpened: true),
                    static chest => chest.RwChest.Data.CooldownTween?.Resume());
            }).EndWith(zone);
            // Whoever has seen it and walks on finds it there later: its time stands still until he answers.
            zone.OnDeactivate.Subscribe(_ => handler.Close()).EndWith(zone);
        }
    }

    private static void Show(OcRwChest chest, bool value)
    {
        if (chest.ActivateTriggerZone is { } zone)
            zone.Object.Active = value;
        if (chest.PlacementView is { } look)
            look.Object.Active = value;
    }

    private IRwChestHandler? FindHandler(OcRwChest chest) =>
        handlers.FirstOrDefault(handler => handler.FeatureType == chest.FeatureType);

    private bool IsOpen(EFeatureUnlockType feature) =>
        features.IsFeatureEnable(feature) && !features.ConditionSubscribe(feature);

    /// <summary>The first chest of its kind is shown to the player.</summary>
    private void Introduce(GameEntity entity)
    {
        var chest = entity.RwChest.Data;
        Activate(entity, isFirst: true);
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundTargetHighlight));
        cameraHighlight.MoveCameraToTarget(chest.PlacementView?.Transform ?? chest.Transform);
    }

    private void Restore(GameEntity entity)
    {
        var chest = entity.RwChest.Data;
        var left = Records.TryGetValue(chest.Guid, out var record)
            ? GetTimes(chest).Cooldown - playTime.SecondsSince(record.LastUsedTime)
            : 0;
        if (left > 0)
            Rest(entity, left);
        else
            Activate(entity);
    }

    private void Activate(GameEntity entity, bool isFirst = false)
    {
        var chest = entity.RwChest.Data;
        // Nobody needs a second boost while the first one runs.
        if (chest.FeatureType == EFeatureUnlockType.RwChestHarvestBoost && buffs.HasEffect(EBuffType.IncreaseObjectDamage))
        {
            Rest(entity, GetTimes(chest).Cooldown);
            return;
        }

        var place = ChoosePlace(chest, isFirst);
        if (chest.PlacementView is { } look)
            look.Transform.Position = place;
        if (chest.ActivateTriggerZone is { } zone)
        {
            zone.Transform.Position = place;
            zone.SetFirstActivate();
        }

        Show(chest, true);
        chest.IsActive = true;
        FindHandler(chest)?.OnActive(entity);
        chest.CooldownTween?.Kill();
        chest.CooldownTween = Change.Wait(GetTimes(chest).Active, () => Leave(entity, isOpened: false)).EndWith(chest);
    }

    private void Leave(GameEntity entity, bool isOpened)
    {
        var chest = entity.RwChest.Data;
        Records[chest.Guid] = new RwChestVo { LastUsedTime = playTime.TimePassedSeconds };
        signalBus.Fire<SignalSaveGame>();
        if (chest.ActivateTriggerZone is { } zone)
            zone.Object.Active = false;
        chest.PlacementView?.Hide(isOpened);
        Rest(entity, GetTimes(chest).Cooldown);
    }

    private void Rest(GameEntity entity, float seconds)
    {
        var chest = entity.RwChest.Data;
        chest.IsActive = false;
        chest.CooldownTween?.Kill();
        chest.CooldownTween = Change.Wait(seconds, () => Activate(entity)).EndWith(chest);
    }

    /// <summary>Near the hero, where he can go, and not where it was last; the first one isn't where he stands.</summary>
    private Vector3 ChoosePlace(OcRwChest chest, bool isFirst)
    {
        var last = (chest.PlacementView?.Transform ?? chest.Transform).Position;
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
            return last;
        var from = hero.Transform.Position;
        var taken = isFirst ? from : last;
        return chest.SpawnPoints.Select(static point => point.Position)
            .Where(place => Vector3.Distance(place, taken) >= LeastMove
                && CharactersHelper.HasPath(from, place, CharactersHelper.GetPathMaskWalkable))
            .OrderBy(place => Vector3.DistanceSquared(place, from)).FirstOrDefault(taken);
    }

    private (int Active, int Cooldown) GetTimes(OcRwChest chest) => chest.FeatureType == EFeatureUnlockType.RwChestHarvestBoost
        ? (adsData.RWChestHarvestBoostDisappearTime, adsData.RWChestHarvestBoostCooldownTime)
        : (adsData.RwChestDisappearTime, adsData.RwChestCooldownTime);
}
