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
/// A building in the level and its state. The buildings controller and the trigger zones decide when it is locked, built or
/// upgraded. What the building does is in other components of the same object.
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
    private IBuildingHints _buildingHints = null!;
    private INavMeshController _navMeshController = null!;
    private Transform? _attackingTransform;
    private int _level;
    private bool _isActive;
    private bool _isLocked;

    public required BuildingData BuildingData { get; init; }

    /// <summary>Prices of the upgrades. Null for a building that can't be upgraded.</summary>
    public UpgradeBuildingData? UpgradeData { get; init; }

    /// <summary>Must be on a child object, since that object is switched off during construction.</summary>
    public required LevelView LevelView { get; init; }

    /// <summary>
    /// The building's level, or 0 while it isn't built. In the home level, the player's saved buildings start at 0, whatever
    /// their initial value is.
    /// </summary>
    public int Level
    {
        get => _level;
        init => _level = value;
    }

    /// <summary>Whether the building is built and in use.</summary>
    public bool IsActive
    {
        get => _isActive;
        init => _isActive = value;
    }

    /// <summary>Whether the building can't be built or used yet.</summary>
    public bool IsLocked
    {
        get => _isLocked;
        init => _isLocked = value;
    }

    /// <summary>Whether the building is built for free as soon as it is unlocked.</summary>
    public bool ActivateOnStart { get; init; }

    /// <summary>Whether the building has the same level on islands as at home.</summary>
    public bool NeedTransferLevel { get; init; }

    public bool IsEnemy { get; init; }

    /// <summary>Key in the saved game.</summary>
    public string Guid { get; private set; } = "";

    /// <summary>
    /// Whether the building is part of the saved game. False for buildings that belong to the level and not to the
    /// player; they keep their initial level.
    /// </summary>
    public virtual bool IsSaved => true;

    public bool HasBuildProcess { get; private set; }

    public bool HasUpgradeProcess { get; private set; }

    /// <summary>Whether the building is built and not being upgraded.</summary>
    public bool IsAtWork => Level > 0 && !HasUpgradeProcess;

    /// <summary>Whether the ballista aims at the building.</summary>
    public bool IsHighlight { get; private set; }

    /// <summary>Animators whose animation events have to be handled.</summary>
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

    /// <summary>Raised for every change, including restored levels and resets to 0.</summary>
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
        IBuildingHints buildingHints, INavMeshController navMeshController)
    {
        _container = container;
        _signalBus = signalBus;
        _poolController = poolController;
        _localizationProvider = localizationProvider;
        _gameData = gameData;
        _buildingHints = buildingHints;
        _navMeshController = navMeshController;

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
        {
            _isActive = true;
            _isLocked = false;
        }

        _onLevelChange.OnNext(value);
    }

    /// <param name="setLevel">The new level, or 0 for the next one.</param>
    public void LevelUp(int setLevel = 0)
    {
        SetLevel(setLevel == 0 ? Level + 1 : setLevel);
        _onLevelUp.OnNext(Level);
        _signalBus.Fire(new SignalBuildingLevelUp(this, IsRestore: false));
        _signalBus.Fire<SignalSaveGame>();
    }

    /// <summary>Upgrades the building with effects and animation.</summary>
    /// <param name="setLevel">The new level, or 0 for the next one.</param>
    public void Upgrade(int setLevel = 0)
    {
        LevelUp(setLevel);
        ShowFxUpgrade();
        ShowUpgradeAnimation();
    }

    public void RestoreState(BuildingVo record)
    {
        // Other versions of the game may have more levels.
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

    /// <param name="shouldSkipEvent">True if the unlocking will be shown to the player later.</param>
    public void Unlock(bool shouldSkipEvent)
    {
        _isLocked = false;
        if (!shouldSkipEvent)
            _onUnlock.OnNext(LevelView);
    }

    /// <summary>Announces that the building is finished.</summary>
    public void Build()
    {
        _buildingHints.ShowUpgradeBuilding(this);
        _onBuild.OnNext(this);
    }

    public void SetHasBuildProcess(bool value) => HasBuildProcess = value;

    public void SetHasUpgradeProcess(bool value) => HasUpgradeProcess = value;

    public void SetBulletSpawnPoint(Transform? value) => BulletSpawnPoint = value;

    public string GetCaptionLocalize() => GetCaptionLocalize(Level);

    public string GetCaptionLocalize(int level)
    {
        var table = _gameData.GetDataBase<BuildingsData>();
        var key = table.TryGetBuildingOverrideData(BuildingData.Id, level, out var replacement)
            ? replacement.DisplayName
            : "building_caption_" + BuildingData.Id;
        return _localizationProvider.Get(key);
    }

    public bool HasOverrideDescription(out string description) => _gameData.GetDataBase<BuildingsData>()
        .TryGetBuildingOverrideDescription(BuildingData.Id, Level, out description);

    public string GetDescriptionLocalize()
    {
        var key = HasOverrideDescription(out var replacement) ? replacement : "building_description_" + BuildingData.Id;
        return _localizationProvider.Get(key);
    }

    /// <summary>Whether the next level is one in which the whole castle is extended, with an animation of its own.</summary>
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
        UpdateNavMeshAfterGrowth();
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
