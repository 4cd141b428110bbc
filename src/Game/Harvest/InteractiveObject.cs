using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Harvest;

/// <summary>
/// A harvestable object, such as a tree or a rock. Units hit it until nothing is left, and usually it grows again after a
/// while.
/// </summary>
public class InteractiveObject : CollectedResource
{
    private const float VfxSeconds = 5;

    /// <summary>Seconds from the last hit until the remains of an object start to disappear.</summary>
    private const float DestroyDelayTime = 0.2f;

    /// <summary>Duration of the "hide" animation in seconds.</summary>
    private const float HideSeconds = 1;

    private readonly HarvestYield _yield = new();
    private SignalBus _signalBus = null!;
    private ICharactersController _charactersController = null!;
    private IBuildingsProvider _buildingsProvider = null!;
    private PoolController _poolController = null!;
    private GameData _gameData = null!;
    private Random _random = null!;
    private HarvestableModel? _model;
    private HarvestLoot _loot = null!;
    private HarvestDemands _demands = null!;
    private TimedCall? _repairTimer;
    private bool _isHiding;

    /// <summary>Level 0 shows the remains, and the last level the intact object.</summary>
    public required LevelView LevelView { get; init; }

    public InteractiveObjectVariable? InteractiveObjectVariable => Get<InteractiveObjectVariable>();

    public override bool IsInteractiveObjectVariableActive => InteractiveObjectVariable is { IsActive: true };

    /// <inheritdoc/>
    /// <remarks>While the rare variant is active, it is the yield of that. The setter doesn't change the variant.</remarks>
    public override CurrencyAmount? CollectedCurrency
    {
        get => IsInteractiveObjectVariableActive ? InteractiveObjectVariable!.CollectedCurrency : base.CollectedCurrency;
        set => base.CollectedCurrency = value;
    }

    /// <summary>The unit that has hit the object last. Null when the object has grown again.</summary>
    public CharacterView? Harvester { get; private set; }

    /// <summary>Health of the intact object.</summary>
    public float Health { get; set; } = 100;

    /// <summary>
    /// Whether the values of the object are read from <see cref="InteractiveObjectsData"/>. The key is the first word of its
    /// name.
    /// </summary>
    public bool ShouldOverrideDataFromConfig { get; init; } = true;

    /// <summary>Level that the player needs. 0 for no requirement.</summary>
    public int RequiresPlayerLevel { get; init; }

    /// <summary>The upgrade that the hero's tool needs.</summary>
    public EUpgradeSequenceType RequiresUpgradeType { get; set; }

    /// <summary>Level that the upgrade needs. 0 for no requirement.</summary>
    public int RequiresUpgradeLevel { get; set; }

    /// <summary>Whether the object grows again after it was harvested.</summary>
    public bool ShouldRepair { get; init; } = true;

    /// <summary>Seconds until the object has grown again.</summary>
    public float RepairTime { get; set; } = 10;

    public bool ShouldShowRepairIndicator { get; init; } = true;

    public Vector2 RepairIndicatorOffset2D { get; init; }

    /// <summary>Whether the remains disappear if the object doesn't grow again.</summary>
    public bool ShouldDestroyAfterCollect { get; init; }

    /// <summary>Additional reward when the remains disappear.</summary>
    public CurrencyAmount? DestroyCurrency { get; init; }

    public static Vector3 LootSpawnOffset => Vector3.UnitY;

    /// <summary>Position of the reward indicators. The default is the position of the object.</summary>
    public Transform? IndicatorSpawnPoint { get; init; }

    public float IndicatorRandomOffsetRadius { get; init; }

    public Template? VfxCollect { get; init; }

    public Template? VfxCollectComplete { get; init; }

    public Template? VfxDestroy { get; init; }

    public SoundFxData? SoundDamage { get; init; }

    /// <summary>Sound of the last hit. The default is <see cref="SoundDamage"/>.</summary>
    public SoundFxData? SoundDestroy { get; init; }

    /// <summary>Whether the object can be highlighted.</summary>
    public bool ShouldBacklight { get; init; } = true;

    /// <summary>Whether the model has been set up. For most objects, that happens some frames after the start.</summary>
    public bool HasInitLevelView { get; private set; }

    /// <summary>Whether the object is still there. False as soon as it starts to disappear.</summary>
    public bool IsAlive { get; private set; } = true;

    public void Construct(Container container, SignalBus signalBus, ICurrencyController currencyController,
        CurrencyFlights currencyFlights, ICharactersController charactersController, IBuildingsProvider buildingsProvider,
        IPlayerService playerService, INavMeshController navMeshController, PoolController poolController,
        GameData gameData, Random random)
    {
        _signalBus = signalBus;
        _poolController = poolController;
        _gameData = gameData;
        _random = random;
        _charactersController = charactersController;
        _buildingsProvider = buildingsProvider;
        _demands = new HarvestDemands(this, playerService, signalBus);
        _model ??= new HarvestableModel(this, gameData.BacklightCollectedResourcesMaterial, navMeshController);
        _loot = new HarvestLoot(this, currencyController, currencyFlights, charactersController, signalBus, random);

        LevelView.SetDependencies(container);
        InteractiveObjectVariable?.LevelView.SetDependencies(container);
        foreach (var helper in Object.GetAllInChildren<AnimationHelper>(withInactive: true))
            container.Inject(helper);

        if (ShouldOverrideDataFromConfig)
            ApplyTable();
        RestoreHealth();
        signalBus.Fire(new SignalCollectedResourceRepair(this));
        signalBus.Fire(new SignalCollectedResourceCreate(this));
    }

    public LevelView GetLevelView() => _model?.Geometry ?? LevelView;

    public override void InitLevelView()
    {
        HasInitLevelView = true;
        _model?.ShowWhole();
    }

    public override void ApplyDamage(float damage, CharacterView? character, bool isBaseTarget)
    {
        // No message is shown, since the player was told what is missing when the hero stopped in front of the object.
        if (!CanCollect || !CheckApplyDamageCondition(character, isBaseTarget: false))
            return;

        Harvester = character;
        if (CurrentHealth >= 0 && CollectedCurrency is { IsValid: true } currency)
            GiveYield(currency, damage);

        CurrentHealth -= damage;
        var isLastHit = CurrentHealth <= 0;
        if (isLastHit)
        {
            CollectComplete();
            if (ShouldRepair)
                StartRepair(showIndicator: ShouldShowRepairIndicator);
        }
        else
        {
            _model!.ShowDamage(CurrentHealth / Health);
            SpawnVfx(VfxCollect);
        }

        if (character is not { IsMainPlayer: true })
            return;

        var sound = isLastHit && SoundDestroy is not null ? SoundDestroy : SoundDamage;
        _signalBus.Fire(new SignalPlaySoundFx(sound));
    }

    public override bool CheckApplyDamageCondition(CharacterView? character, bool isBaseTarget) =>
        character is not { IsMainPlayer: true } || _demands.AreMetBy(character, isBaseTarget);

    public override void AskForTool() => _demands.AskForTool();

    public void OverrideRepairTime(float seconds)
    {
        if (!ShouldRepair)
            return;

        RepairTime = seconds;
        if (_repairTimer is not null)
            StartRepair(showIndicator: false);
    }

    public void ShowBacklight(bool isVisible)
    {
        if (ShouldBacklight)
            _model?.ShowBacklight(isVisible);
    }

    public override void PlayAnimation(string trigger, bool skipCheckPlayerMainDistancePosition) =>
        GetLevelView().SetAnimationTriggerForAllRootInLevels(trigger, skipCheckPlayerMainDistancePosition);

    public void PlayAnimationAndDestroy()
    {
        if (_isHiding)
            return;

        _isHiding = true;
        GetLevelView().SetAnimationTrigger("hide");
        _model?.HideShadow();
        Loop.Timers.AfterUnscaled(HideSeconds, Object.Destroy).EndWith(this);
    }

    public void ResetCollectData() => _yield.Reset();

    protected override void CollectComplete()
    {
        ResetCollectData();
        CanCollect = false;
        _model!.ShowRemains();
        _model.SetBlocksGround(false);
        if (ShouldRepair)
        {
            GetLevelView().SetAnimationTrigger("objectHit");
            SpawnVfx(VfxCollectComplete);
        }
        else
        {
            RemovePermanently();
        }

        base.CollectComplete();
    }

    private void RemovePermanently()
    {
        if (HasGuid)
        {
            _signalBus.Fire(new SignalCollectedResourceDestroyGuid(Guid));
            _signalBus.Fire<SignalSaveGame>();
        }

        if (!ShouldDestroyAfterCollect)
            return;

        IsAlive = false;
        Loop.Timers.AfterUnscaled(DestroyDelayTime, () =>
        {
            if (DestroyCurrency is { IsValid: true } destroyCurrency)
                _loot.GiveForRemoval(destroyCurrency, Harvester);
            SpawnVfx(VfxDestroy);
            PlayAnimationAndDestroy();
        }).EndWith(this);
    }

    private void GiveYield(CurrencyAmount currency, float damage)
    {
        var fraction = Health > 0 ? Math.Clamp(damage, 0, CurrentHealth) / Health : 1;
        var isLast = CurrentHealth - damage <= 0;
        var pieces = _yield.Take(fraction, isLast, currency.Amount);
        if (pieces > 0)
            _loot.Give(new CurrencyAmount(currency.Currency, pieces), Harvester, isLast);
    }

    private void StartRepair(bool showIndicator)
    {
        _repairTimer?.Kill();
        _repairTimer = Loop.Timers.After(RepairTime, Repair).EndWith(this);
        if (!showIndicator)
            return;

        var indicatorPosition = Transform.Position + new Vector3(RepairIndicatorOffset2D, 0);
        _signalBus.Fire(new SignalShowRepairIndicator(indicatorPosition, Object, RepairTime));
    }

    private void Repair()
    {
        _repairTimer = null;
        RestoreHealth();
        ChooseVariant();
        Harvester = null;
        InitLevelView();
        GetLevelView().SetAnimationTrigger("objectRespawn");
        _signalBus.Fire(new SignalCollectedResourceRepair(this));
    }

    private void RestoreHealth()
    {
        _model!.SetBlocksGround(true);
        _model.RestoreShadow();
        CanCollect = true;
        CurrentHealth = Health;
    }

    /// <summary>
    /// Decides randomly whether the rare variant grows. It only does if the hero was the last one to harvest here.
    /// </summary>
    private void ChooseVariant()
    {
        if (InteractiveObjectVariable is not { } variant || Harvester is not { IsMainPlayer: true })
            return;

        if (variant.RequiredBuilding is { } required
            && _buildingsProvider.GetBuildingViewById(required.Id) is { Level: 0 })
        {
            return;
        }

        var isRare = variant.Chance >= _random.NextSingle() * 100;
        LevelView.Object.Active = !isRare;
        if (isRare)
            variant.Activate();
        else
            variant.Deactivate();
        _model!.Geometry = isRare ? variant.LevelView : LevelView;
    }

    private void ApplyTable()
    {
        var id = Object.Name.Split(' ')[0];
        if (_gameData.GetDataBase<InteractiveObjectsData>().GetOverrideData(id) is not { } row)
        {
            Log.Error($"{nameof(InteractiveObjectsData)} has no row '{id}' for {Object.Name}", this);
            return;
        }

        Health = row.Health;
        if (row.RewardID1.Length > 0 && CollectedCurrency?.Id != row.RewardID1)
        {
            CollectedCurrency = _gameData.DeserializeCurrencyAmount(row.RewardID1, row.RewardValue1)
                ?? CollectedCurrency;
        }

        if (row.ReqUpgradeLv == 0 || row.ReqUpgrade.Length == 0)
        {
            RequiresUpgradeLevel = 0;
        }
        else if (Enum.TryParse<EUpgradeSequenceType>(row.ReqUpgrade, ignoreCase: true, out var type))
        {
            RequiresUpgradeType = type;
            RequiresUpgradeLevel = row.ReqUpgradeLv;
        }
    }

    private void SpawnVfx(Template? template)
    {
        if (template is null || !_charactersController.CheckPlayerMainDistancePosition(Transform.Position)
            || _poolController.SpawnSceneObject(template, root: null, VfxSeconds) is not { } vfx)
        {
            return;
        }

        vfx.Transform.Position = Transform.Position;

        // The effect faces away from the unit that has hit the object.
        vfx.Transform.Forward = Harvester.Exists()
            ? (Transform.Position - Harvester.Transform.Position) with { Y = 0 }
            : Transform.Forward;
    }
}
