using Game.Battle;
using Game.Effects;
using Game.Entities;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>
/// A building of a level and its living state. It knows how to be locked, built, raised and shown; when that happens is
/// decided by the buildings controller and the zones. Its roles are the object components beside it.
/// </summary>
public partial class BuildingView : EntityView, IAttacking
{
    private readonly Subject<Unit> _onDestroyView = new();
    private readonly Subject<LevelView> _onLock = new();
    private readonly Subject<LevelView> _onUnlock = new();
    private readonly Subject<BuildingView> _onBuild = new();
    private readonly Subject<int> _onLevelChange = new();
    private readonly Subject<int> _onLevelUp = new();
    private readonly Subject<bool> _onActive = new();
    private SignalBus _signalBus = null!;
    private Container _container = null!;
    private PoolController _poolController = null!;
    private ILocalizationProvider _localizationProvider = null!;
    private GameData _gameData = null!;
    private IBuildingHints _hints = null!;
    private INavMeshController _navMeshController = null!;
    private Transform? _attackingTransform;
    private int _level;
    private bool _isActive;
    private bool _isLocked;

    public required BuildingData BuildingData { get; init; }

    /// <summary>The prices above level 1; none for a building that can't be upgraded.</summary>
    public UpgradeBuildingData? UpgradeData { get; init; }

    /// <summary>On a child object: a timed build switches that object off.</summary>
    public required LevelView LevelView { get; init; }

    /// <summary>0 is not built. What is authored here holds for enemies; the player's own start from 0.</summary>
    public int Level
    {
        get => _level;
        init => _level = value;
    }

    /// <summary>Built and at work.</summary>
    public bool IsActive
    {
        get => _isActive;
        init => _isActive = value;
    }

    /// <summary>Not to be built or used yet.</summary>
    public bool IsLocked
    {
        get => _isLocked;
        init => _isLocked = value;
    }

    /// <summary>Stands for free as soon as it is unlocked.</summary>
    public bool ActivateOnStart { get; init; }

    /// <summary>On an island it has the level that it has at home.</summary>
    public bool NeedTransferLevel { get; init; }

    public bool IsEnemy { get; init; }

    /// <summary>The name under which the saved game knows it.</summary>
    public string Guid { get; private set; } = "";

    /// <summary>False for what belongs to the level rather than to the player: it keeps its authored level.</summary>
    public virtual bool IsSaved => true;

    public bool HasBuildProcess { get; private set; }

    public bool HasUpgradeProcess { get; private set; }

    /// <summary>It stands, and nobody builds on it.</summary>
    public bool IsAtWork => Level > 0 && !HasUpgradeProcess;

    /// <summary>The ballista aims at it.</summary>
    public bool IsHighlight { get; private set; }

    /// <summary>Animators whose clips raise events that somebody has to hear.</summary>
    public IReadOnlyList<StateAnimator> AnimatorsForEvents { get; init; } = [];

    public SceneObject? Shadow { get; init; }

    public bool DisableShadowOnZeroLevel { get; init; } = true;

    public Template<FeedbackPlayer>? FeedbackDestroy { get; init; }

    public Template<FeedbackPlayer>? FeedbackBuild { get; init; }

    public Template<FeedbackPlayer>? FeedbackUpgrade { get; init; }

    public Template<FeedbackPlayer>? FeedbackAvailableForBuilding { get; init; }

    public Observable<Unit> OnDestroyView => _onDestroyView;

    public Observable<LevelView> OnLock => _onLock;

    public Observable<LevelView> OnUnlock => _onUnlock;

    public Observable<BuildingView> OnBuild => _onBuild;

    /// <summary>Every change, also down and out of the saved game.</summary>
    public Observable<int> OnLevelChange => _onLevelChange;

    public Observable<int> OnLevelUp => _onLevelUp;

    public Observable<bool> OnActive => _onActive;

    public Transform? AttackingTransform
    {
        get => _attackingTransform ?? Transform;
        set => _attackingTransform = value;
    }

    public Transform? BulletSpawnPoint { get; private set; }

    public float AttackSpeed => Get<OcBuildingAttack>()?.AttackSpeed ?? 0;

    public bool ShouldIgnoreRaycastToTarget => false;

    public void Construct(Container container, GameContext gameContext, SignalBus signalBus,
        PoolController poolController, ILocalizationProvider localizationProvider, GameData gameData,
        IBuildingHints hints, INavMeshController navMeshController)
    {
        (_container, _signalBus, _poolController) = (container, signalBus, poolController);
        (_localizationProvider, _gameData) = (localizationProvider, gameData);
        (_hints, _navMeshController) = (hints, navMeshController);
        LevelView.SetDependencies(container);
        if (Get<MapGuid>() is { } mapGuid)
            Guid = mapGuid.Guid;
        else
            Log.Error($"error not set guid for {Object.Name}", this);
        CreateEntity(gameContext, container);
        foreach (var animator in AnimatorsForEvents)
            AddAnimatorsForEvents(animator);
        LevelView.OnLevelUpdate.Subscribe(_ => OnLevelUpdate()).EndWith(this);
    }

    public void CreateEntity(GameContext gameContext, Container container)
    {
        var entity = gameContext.CreateEntity();
        entity.AddBuildingView(this);
        entity.AddTransform(Transform);
        Link(entity);
        Object.JoinRoles(entity, container);
    }

    public void SetLevel(int value)
    {
        _level = value;
        LevelView.SetLevel(value);
        if (value > 0)
            (_isActive, _isLocked) = (true, false);
        _onLevelChange.OnNext(value);
    }

    /// <param name="setLevel">0 is the next one.</param>
    public void LevelUp(int setLevel = 0)
    {
        SetLevel(setLevel == 0 ? Level + 1 : setLevel);
        _onLevelUp.OnNext(Level);
        _signalBus.Fire(new SignalBuildingLevelUp(this, IsRestore: false));
        _signalBus.Fire<SignalSaveGame>();
    }

    /// <summary>A level-up to look at.</summary>
    /// <param name="setLevel">0 is the next one.</param>
    public void Upgrade(int setLevel = 0)
    {
        LevelUp(setLevel);
        ShowFxUpgrade();
        ShowUpgradeAnimation();
    }

    public void RestoreState(BuildingVo record)
    {
        // Another version of the game may know more levels.
        SetLevel(Math.Clamp(record.Level, 0, BuildingData.MaxLevel));
        _signalBus.Fire(new SignalBuildingLevelUp(this, IsRestore: true));
    }

    public void SetIsActive(bool value)
    {
        _isActive = value;
        if (value)
            _signalBus.Fire(new SignalBuildingActivate(this));
        else
            SetLevel(0);
        _onActive.OnNext(value);
    }

    public void Lock()
    {
        _isLocked = true;
        _onLock.OnNext(LevelView);
    }

    /// <param name="shouldSkipEvent">The player will be shown later.</param>
    public void Unlock(bool shouldSkipEvent)
    {
        _isLocked = false;
        if (!shouldSkipEvent)
            _onUnlock.OnNext(LevelView);
    }

    /// <summary>Says that the building stands now.</summary>
    public void Build()
    {
        _hints.ShowUpgradeBuilding(this);
        _onBuild.OnNext(this);
    }

    public void SetHasBuildProcess(bool value) => HasBuildProcess = value;

    public void SetHasUpgradeProcess(bool value) => HasUpgradeProcess = value;

    public void SetBulletSpawnPoint(Transform? value) => BulletSpawnPoint = value;

    public string GetCaptionLocalize() => GetCaptionLocalize(Level);

    public string GetCaptionLocalize(int level) => _localizationProvider.Get(
        _gameData.GetDataBase<BuildingsData>().TryGetBuildingOverrideData(BuildingData.Id, level, out var instead)
            ? instead.DisplayName
            : "building_caption_" + BuildingData.Id);

    public bool HasOverrideDescription(out string description)
    {
        description = "";
        return _gameData.GetDataBase<BuildingsData>()
            .TryGetBuildingOverrideDescription(BuildingData.Id, Level, out description);
    }

    public string GetDescriptionLocalize() => _localizationProvider.Get(
        HasOverrideDescription(out var instead) ? instead : "building_description_" + BuildingData.Id);

    /// <summary>The next level is a show in which the whole castle grows.</summary>
    public bool IsCastleUpgrade() => Level > 0 && Entity.HasUpgradeTrigger
        && Entity.UpgradeTrigger.Data.UpgradeAction == EBuildingUpgradeAction.CastleExpand;

    protected override void OnDestroyed()
    {
        _onDestroyView.OnNext(Unit.Default);
        base.OnDestroyed();
    }

    private void AddAnimatorsForEvents(StateAnimator animator)
    {
        var helper = new AnimationHelper();
        _container.Inject(helper);
        animator.Object.Add(helper);
    }

    private void OnLevelUpdate()
    {
        RenewGround();
        foreach (var marker in LevelView.Object.GetAllInChildren<NeedAddAnimationEventHandler>())
        {
            if (marker.Get<StateAnimator>() is not { } animator)
                continue;
            animator.Enabled = true;
            if (marker.Get<AnimationHelper>() is null)
                AddAnimatorsForEvents(animator);
        }
    }
}
