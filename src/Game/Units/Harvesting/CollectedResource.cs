using Game.App;
using Game.Entities;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Units;

/// <summary>Base class for objects in the level that are harvested by hitting them.</summary>
public abstract class CollectedResource : SceneComponent, ITargetDamage, IClickable
{
    private readonly Subject<CollectedResource> _onCollectComplete = new();
    private bool _canCollect = true;

    [Inject]
    private readonly SignalBus _signalBus = null!;

    [Inject]
    private readonly IApplicationState? _applicationState = null;

    [Inject]
    private readonly GameData _gameData = null!;

    /// <summary>Total yield of the object.</summary>
    public virtual CurrencyAmount? CollectedCurrency { get; set; }

    /// <summary>Whether the yield falls to the ground instead of flying to the hero.</summary>
    public bool DropOnTheGround { get; init; }

    /// <summary>Maximum number of items into which the yield is divided on the ground.</summary>
    public const int MaxInDrop = 5;

    public SceneObject? Shadow { get; init; }

    /// <summary>Whether the shadow is hidden at level 0, because the remains are too low to cast one.</summary>
    public bool DisableShadowOnZeroLevel { get; init; } = true;

    public bool ShouldScaleShadowOnZeroLevel { get; init; }

    public Vector3 ScaleShadowOnZeroLevel { get; init; } = Vector3.One;

    /// <summary>Whether the object can be harvested at the moment.</summary>
    public bool CanCollect
    {
        get => _canCollect && IsRunning;
        set => _canCollect = value;
    }

    public float CurrentHealth { get; set; }

    /// <summary>Additional distance from which the hero can harvest the object, in world units. Used for fishing.</summary>
    public float ExtraHarvestDistance { get; init; }

    /// <summary>Key in the saved game, which marks the object as permanently removed. Empty if it always grows again.</summary>
    public string Guid => Get<MapGuid>()?.Guid ?? "";

    public bool HasGuid => Guid.Length > 0;

    public OcWeaponTarget? OcWeaponTarget => Get<OcWeaponTarget>();

    public InteractiveObjectExtendProcess? InteractiveObjectExtendProcess => Get<InteractiveObjectExtendProcess>();

    /// <summary>Whether a rare variant has grown instead of the usual object.</summary>
    public virtual bool IsInteractiveObjectVariableActive => false;

    public Observable<CollectedResource> OnCollectComplete => _onCollectComplete;

    public SceneObject? TargetGo => this.Exists() ? Object : null;

    public bool IsTowerCharacter => false;

    public float AttackDistanceOffset => 0.3f;

    /// <summary>Clicks between the fish of a shoal also select it. All other resources have to be clicked exactly.</summary>
    SceneComponent? IClickable.VisiblePart => ExtraHarvestDistance > 0 && CanCollect ? this : null;

    (float Height, float Radius) IClickable.ClickArea => (0, 1);

    /// <summary>Returns the distance that is compared with the range of a tool.</summary>
    public float GetHarvestDistance(Vector3 position) =>
        Vector3.Distance(position, Transform.Position) - ExtraHarvestDistance;

    public Vector3 GetTargetPoint() => Transform.Position + Vector3.UnitY;

    public void ApplyDamage(DamageData data, bool isBaseTarget) =>
        ApplyDamage(data.Damage, data.Damaging as CharacterView, isBaseTarget);

    /// <param name="isBaseTarget">
    /// Whether the unit has selected this object as its target, instead of hitting it along with another one.
    /// </param>
    public abstract void ApplyDamage(float damage, CharacterView? character, bool isBaseTarget);

    /// <summary>Whether the unit can harvest the object with its tools and upgrades.</summary>
    /// <param name="isBaseTarget">Whether the player is told what is missing.</param>
    public virtual bool CheckApplyDamageCondition(CharacterView? character, bool isBaseTarget) => true;

    /// <summary>Tells the player which tool is required.</summary>
    public virtual void AskForTool()
    {
    }

    /// <summary>Shows the intact object.</summary>
    public virtual void InitLevelView()
    {
    }

    public virtual void PlayAnimation(string trigger, bool skipCheckPlayerMainDistancePosition)
    {
    }

    /// <summary>Returns the tool that is required to harvest the object.</summary>
    public WeaponData? GetWeaponTarget() => OcWeaponTarget?.WeaponData ?? _gameData.GetDefaultWeaponData();

    /// <summary>Called when nothing is left to harvest.</summary>
    protected virtual void CollectComplete() => _onCollectComplete.OnNext(this);

    protected override void OnCreated() => Loop.Module<ComponentRegistry<CollectedResource>>().Add(this);

    protected override void OnDestroyed()
    {
        Loop.Module<ComponentRegistry<CollectedResource>>().Remove(this);

        // Objects that were removed in an earlier session are destroyed before their dependencies are injected.
        if (_applicationState is { IsApplicationQuit: false })
            _signalBus.Fire(new SignalCollectedResourceDestroy(this));
    }
}
