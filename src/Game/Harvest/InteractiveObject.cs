using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.Upgrades;
using Game.World;

namespace Game.Harvest;

/// <summary>A tree, a rock: struck until nothing is left, and mostly there again after a while.</summary>
public class InteractiveObject : CollectedResource
{
    private const float VfxSeconds = 5;

    /// <summary>For its last movement.</summary>
    private const float HideSeconds = 1;

    private readonly HarvestYield _yield = new();
    private SignalBus _signalBus = null!;
    private ICharactersController _charactersController = null!;
    private IBuildingsProvider _buildingsProvider = null!;
    private PoolController _poolController = null!;
    private GameData _gameData = null!;
    private Random _random = null!;
    private HarvestLook? _look;
    private HarvestLoot _loot = null!;
    private HarvestDemands _demands = null!;
    private TimedCall? _repairTimer;
    private bool _isHiding;

    /// <summary>From level 0, what is left of it, to the last one, the whole.</summary>
    public required LevelView LevelView { get; init; }

    /// <summary>Whoever struck it last; null once it has grown again.</summary>
    public CharacterView? Harvester { get; private set; }

    /// <summary>The blows are counted against it.</summary>
    public float Health { get; set; } = 100;

    /// <summary>The table of harvestables knows it by the first word of its name.</summary>
    public bool ShouldOverrideDataFromConfig { get; init; } = true;

    /// <summary>0 for everybody.</summary>
    public int RequiresPlayerLevel { get; init; }

    /// <summary>The upgrade without which the hero's tool is too weak.</summary>
    public EUpgradeSequenceType RequiresUpgradeType { get; set; }

    /// <summary>0 for every tool.</summary>
    public int RequiresUpgradeLevel { get; set; }

    /// <summary>Grows again.</summary>
    public bool ShouldRepair { get; init; } = true;

    /// <summary>Seconds until it has.</summary>
    public float RepairTime { get; set; } = 10;

    public bool ShouldShowRepairIndicator { get; init; } = true;

    public Vector2 RepairIndicatorOffset2D { get; init; }

    /// <summary>Nothing remains of it, if it doesn't grow again.</summary>
    public bool ShouldDestroyAfterCollect { get; init; }

    private const float DestroyDelayTime = 0.2f;

    /// <summary>An extra for that.</summary>
    public CurrencyAmount? DestroyCurrency { get; init; }

    public static Vector3 LootSpawnOffset => Vector3.UnitY;

    /// <summary>Where the numbers rise; at the object itself if nothing is said.</summary>
    public Transform? IndicatorSpawnPoint { get; init; }

    public float IndicatorRandomOffsetRadius { get; init; }

    public Template? VfxCollect { get; init; }

    public Template? VfxCollectComplete { get; init; }

    public Template? VfxDestroy { get; init; }

    public SoundFxData? SoundDamage { get; init; }

    /// <summary>Of the last blow, if that sounds different.</summary>
    public SoundFxData? SoundDestroy { get; init; }

    /// <summary>May be pointed out.</summary>
    public bool ShouldBacklight { get; init; } = true;

    /// <summary>Its look has been set up; for most of them that happens over some frames.</summary>
    public bool HasInitLevelView { get; private set; }

    /// <summary>Not about to vanish.</summary>
    public bool IsAlive { get; private set; } = true;

    public void Construct(Container container, SignalBus signalBus, ICurrencyController currencyController,
        CurrencyFlights flights, ICharactersController charactersController, IBuildingsProvider buildingsProvider,
        IPlayerService playerService, INavMeshController navMeshController, PoolController poolController,
        GameData gameData, Random random)
    {
        (_signalBus, _poolController, _gameData, _random) = (signalBus, poolController, gameData, random);
        (_charactersController, _buildingsProvider) = (charactersController, buildingsProvider);
        _demands = new HarvestDemands(this, playerService, signalBus);
        _look ??= new HarvestLook(this, gameData.BacklightCollectedResourcesMaterial, navMeshController);
        _loot = new HarvestLoot(this, currencyController, flights, charactersController, signalBus, random);
        LevelView.SetDependencies(container);
        InteractiveObjectVariable?.LevelView.SetDependencies(container);
        foreach (var helper in Object.GetAllInChildren<AnimationHelper>(withInactive: true))
            container.Inject(helper);
        if (ShouldOverrideDataFromConfig)
            ApplyTable();
        BecomeWhole();
        signalBus.Fire(new SignalCollectedResourceRepair(this));
        signalBus.Fire(new SignalCollectedResourceCreate(this));
    }

    public override LevelView GetLevelView() => _look?.Geometry ?? LevelView;

    public void InitLevelView()
    {
        HasInitLevelView = true;
        _look?.ShowWhole();
    }

    public override void ApplyDamage(float damage, CharacterView? character, bool isBaseTarget)
    {
        // Whoever strikes something too hard has been told so when he stopped before it.
        if (!CanCollect || !CheckApplyDamageCondition(character, isBaseTarget: false))
            return;
        Harvester = character;
        if (CurrentHealth >= 0 && CollectedCurrency is { IsValid: true } currency)
            Pay(currency, damage);
        CurrentHealth -= damage;
        var sound = CurrentHealth <= 0 ? SoundDestroy ?? SoundDamage : SoundDamage;
        if (CurrentHealth <= 0)
        {
            CollectComplete();
            if (ShouldRepair)
                StartRepair(showIndicator: ShouldShowRepairIndicator);
        }
        else
        {
            _look!.ShowDamage(CurrentHealth / Health);
            SpawnVfx(VfxCollect);
        }

        if (character is { IsMainPlayer: true })
            _signalBus.Fire(new SignalPlaySoundFx(sound));
    }

    /// <param name="isBaseTarget">Tell the player what is missing.</param>
    public bool CheckApplyDamageCondition(CharacterView? character, bool isBaseTarget) =>
        character is not { IsMainPlayer: true } || _demands.AreMetBy(character, isBaseTarget);

    /// <inheritdoc cref="HarvestDemands.AskForTool"/>
    public void AskForTool() => _demands.AskForTool();

    public void OverrideRepairTime(float seconds)
    {
        if (!ShouldRepair)
            return;
        RepairTime = seconds;
        if (_repairTimer is not null)
            StartRepair(showIndicator: false);
    }

    public void ShowBacklight(bool value)
    {
        if (ShouldBacklight)
            _look?.ShowBacklight(value);
    }

    public void PlayAnimation(string trigger, bool skipCheckPlayerMainDistancePosition) =>
        GetLevelView().SetAnimationTriggerForAllRootInLevels(trigger, skipCheckPlayerMainDistancePosition);

    public void PlayAnimationAndDestroy()
    {
        if (_isHiding)
            return;
        _isHiding = true;
        GetLevelView().SetAnimationTrigger("hide");
        _look?.HideShadow();
        Loop.Timers.AfterUnscaled(HideSeconds, Object.Destroy).EndWith(this);
    }

    public void ResetCollectData() => _yield.Reset();

    protected override void CollectComplete()
    {
        ResetCollectData();
        CanCollect = false;
        _look!.ShowRemains();
        _look.CloseGround(false);
        if (ShouldRepair)
        {
            GetLevelView().SetAnimationTrigger("objectHit");
            SpawnVfx(VfxCollectComplete);
        }
        else
        {
            DisappearForGood();
        }

        base.CollectComplete();
    }

    private void DisappearForGood()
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
            if (DestroyCurrency is { IsValid: true } extra)
                _loot.GiveForRemoval(extra, Harvester);
            SpawnVfx(VfxDestroy);
            PlayAnimationAndDestroy();
        }).EndWith(this);
    }

    private void Pay(CurrencyAmount currency, float damage)
    {
        var share = Health > 0 ? Math.Clamp(damage, 0, CurrentHealth) / Health : 1;
        var isLast = CurrentHealth - damage <= 0;
        var pieces = _yield.Take(share, isLast, currency.Amount);
        if (pieces > 0)
            _loot.Give(new CurrencyAmount(currency.Currency, pieces), Harvester, isLast);
    }

    private void StartRepair(bool showIndicator)
    {
        _repairTimer?.Kill();
        _repairTimer = Loop.Timers.After(RepairTime, Repair).EndWith(this);
        if (!showIndicator)
            return;
        var place = Transform.Position + new Vector3(RepairIndicatorOffset2D, 0);
        _signalBus.Fire(new SignalShowRepairIndicator(place, Object, RepairTime));
    }

    private void Repair()
    {
        _repairTimer = null;
        BecomeWhole();
        ChooseVariant();
        Harvester = null;
        InitLevelView();
        GetLevelView().SetAnimationTrigger("objectRespawn");
        _signalBus.Fire(new SignalCollectedResourceRepair(this));
    }

    private void BecomeWhole()
    {
        _look!.CloseGround(true);
        _look.RestoreShadow();
        CanCollect = true;
        CurrentHealth = Health;
    }

    /// <summary>Only where the hero himself has harvested, something rarer may grow.</summary>
    private void ChooseVariant()
    {
        if (InteractiveObjectVariable is not { } variant || Harvester is not { IsMainPlayer: true }
            || (variant.RequiredBuilding is { } required
                && _buildingsProvider.GetBuildingViewById(required.Id) is { Level: 0 }))
            return;
        var isRare = variant.Chance >= _random.NextSingle() * 100;
        LevelView.Object.Active = !isRare;
        if (isRare)
            variant.Activate();
        else
            variant.Deactivate();
        _look!.Geometry = isRare ? variant.LevelView : LevelView;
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
            RequiresUpgradeLevel = 0;
        else if (Enum.TryParse<EUpgradeSequenceType>(row.ReqUpgrade, ignoreCase: true, out var type))
            (RequiresUpgradeType, RequiresUpgradeLevel) = (type, row.ReqUpgradeLv);
    }

    private void SpawnVfx(Template? template)
    {
        if (template is null || !_charactersController.CheckPlayerMainDistancePosition(Transform.Position)
            || _poolController.SpawnSceneObject(template, null, VfxSeconds) is not { } vfx)
            return;
        vfx.Transform.Position = Transform.Position;
        // What flies forward flies away from whoever strikes.
        vfx.Transform.Forward = Harvester.Exists()
            ? (Transform.Position - Harvester.Transform.Position) with { Y = 0 }
            : Transform.Forward;
    }
}
