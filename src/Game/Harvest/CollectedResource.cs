using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Equipment;
using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Harvest;

/// <summary>Something of the level that can be harvested by striking it.</summary>
public abstract class CollectedResource : SceneComponent, ITargetDamage
{
    private readonly Subject<CollectedResource> _onCollectComplete = new();
    private CurrencyAmount? _collectedCurrency;
    private bool _canCollect = true;

    [Inject]
    private readonly SignalBus _signalBus = null!;

    [Inject]
    private readonly IApplicationState? _applicationState = null;

    [Inject]
    private readonly GameData _gameData = null!;

    /// <summary>What the whole of it yields. Setting it leaves the variant's alone.</summary>
    public CurrencyAmount? CollectedCurrency
    {
        get => IsInteractiveObjectVariableActive ? InteractiveObjectVariable!.CollectedCurrency : _collectedCurrency;
        set => _collectedCurrency = value;
    }

    /// <summary>What it yields falls to the ground instead of flying to the hero.</summary>
    public bool DropOnTheGround { get; init; }

    /// <summary>Pieces on the ground at most.</summary>
    public const int MaxInDrop = 5;

    public SceneObject? Shadow { get; init; }

    /// <summary>What is left of it is too low to throw one.</summary>
    public bool DisableShadowOnZeroLevel { get; init; } = true;

    public bool ShouldScaleShadowOnZeroLevel { get; init; }

    public Vector3 ScaleShadowOnZeroLevel { get; init; } = Vector3.One;

    /// <summary>There is something left to take.</summary>
    public bool CanCollect
    {
        get => _canCollect && IsRunning;
        set => _canCollect = value;
    }

    public float CurrentHealth { get; set; }

    /// <summary>Units beyond his usual reach from which the hero gets at it: a line is cast far.</summary>
    public float FurtherReach { get; init; }

    /// <summary>The name under which the saved game remembers that it is gone; empty if it always comes back.</summary>
    public string Guid => Get<MapGuid>()?.Guid ?? "";

    public bool HasGuid => Guid.Length > 0;

    public OcWeaponTarget? OcWeaponTarget => Get<OcWeaponTarget>();

    public InteractiveObjectExtendProcess? InteractiveObjectExtendProcess => Get<InteractiveObjectExtendProcess>();

    public InteractiveObjectVariable? InteractiveObjectVariable => Get<InteractiveObjectVariable>();

    public bool IsInteractiveObjectVariableActive => InteractiveObjectVariable is { IsActive: true };

    public Observable<CollectedResource> OnCollectComplete => _onCollectComplete;

    public SceneObject? TargetGo => this.Exists() ? Object : null;

    public bool IsTowerCharacter => false;

    public float AttackDistanceOffset => 0.3f;

    public Vector3 GetTargetPoint() => Transform.Position + Vector3.UnitY;

    public void ApplyDamage(DamageData data, bool isBaseTarget) =>
        ApplyDamage(data.Damage, data.Damaging as CharacterView, isBaseTarget);

    /// <param name="isBaseTarget">The unit has chosen it, rather than hit it by the way.</param>
    public abstract void ApplyDamage(float damage, CharacterView? character, bool isBaseTarget);

    public abstract LevelView? GetLevelView();

    /// <summary>The tool that it takes.</summary>
    public WeaponData? GetWeaponTarget() => OcWeaponTarget?.WeaponData ?? _gameData.GetDefaultWeaponData();

    /// <summary>Nothing is left.</summary>
    protected virtual void CollectComplete() => _onCollectComplete.OnNext(this);

    protected override void OnCreated() => Loop.Module<Roster<CollectedResource>>().Add(this);

    protected override void OnDestroyed()
    {
        Loop.Module<Roster<CollectedResource>>().Remove(this);
        // What an earlier session has cleared away goes before it has its services.
        if (_applicationState is { IsApplicationQuit: false })
            _signalBus.Fire(new SignalCollectedResourceDestroy(this));
    }
}
