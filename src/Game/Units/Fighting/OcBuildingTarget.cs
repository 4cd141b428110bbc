using Game.Buildings;
using Game.Entities;
using Game.Goods;
using R3;

namespace Game.Units;

/// <summary>The building can be attacked. What a hit does to it is decided by the rules of combat.</summary>
public class OcBuildingTarget : ObjectComponent, ITargetDamage
{
    private readonly Subject<DamageData> _onApplyDamage = new();
    private SceneObject? _targetGo;

    public float MaxHealth { get; init; } = 50;

    public float CurrentHealth { get; set; }

    /// <summary>It can't fall: whoever attacks it hits the units that it guards.</summary>
    public bool IsNonDestructible { get; init; }

    /// <summary>Some attackers look for these first.</summary>
    public bool IsHeightPriorityTarget { get; init; }

    public float AttackDistanceOffset => 2;

    /// <summary>Where its health is written, over its foot. Without it all buildings have the same height.</summary>
    public float? HealthBarOffsetY { get; init; }

    public const string DamageAnimationTrigger = "damage";

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnDestroy { get; init; } = [];

    /// <summary>The reward lands on the hero's back rather than on the ground.</summary>
    public bool ShouldUseStack { get; init; }

    /// <summary>Who stands on it, and falls with it.</summary>
    public IReadOnlyList<CharacterView> CharactersTower { get; init; } = [];

    /// <summary>What falls with it.</summary>
    public IReadOnlyList<OcBuildingTarget> BuildingsDestroyed { get; init; } = [];

    /// <summary>The ruins.</summary>
    public Template? DestroyedTemplate { get; init; }

    /// <summary>What stays standing.</summary>
    public Template? NonDestroyedTemplate { get; init; }

    /// <summary>They are unlocked and raised when it falls.</summary>
    public IReadOnlyList<BuildingView> LevelUpBuildings { get; init; } = [];

    public Observable<DamageData> OnApplyDamage => _onApplyDamage;

    /// <summary>1 when unhurt.</summary>
    public float GetHealthSlider => CurrentHealth / MaxHealth;

    public SceneObject? TargetGo
    {
        get => _targetGo ?? Object;
        set => _targetGo = value;
    }

    public bool IsTowerCharacter => false;

    public Vector3 GetTargetPoint() => (TargetGo ?? Object).Transform.Position + Vector3.UnitY;

    public virtual void ApplyDamage(DamageData data, bool isBaseTarget) => _onApplyDamage.OnNext(data);

    public override void Init()
    {
        CurrentHealth = MaxHealth;
        Entity.AddBuildingTarget(this);
    }

    protected override void OnCreated()
    {
        foreach (var guard in CharactersTower)
            guard.SetOcBuildingTarget(this);
    }
}
