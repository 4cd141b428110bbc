using Game.Buildings;
using Game.Entities;
using Game.Tables;
using R3;

namespace Game.Units;

/// <summary>Marks a building that can be attacked. It only reports hits, and the damage is applied elsewhere.</summary>
public class OcBuildingTarget : ObjectComponent, ITargetDamage
{
    private readonly Subject<DamageData> _onApplyDamage = new();
    private SceneObject? _targetGo;
    private NavigationObstacle[]? _footprint;

    public float MaxHealth { get; init; } = 50;

    public float CurrentHealth { get; set; }

    /// <summary>
    /// Whether the building can't be destroyed. Attacks on units that stand on it then hit the units themselves.
    /// </summary>
    public bool IsNonDestructible { get; init; }

    /// <summary>Whether the hero and his soldiers attack this building before others.</summary>
    public bool IsHeightPriorityTarget { get; init; }

    public float AttackDistanceOffset => 2;

    /// <summary>Height of the health bar above the ground. If it isn't set, a default value for all buildings is used.</summary>
    public float? HealthBarOffsetY { get; init; }

    public const string DamageAnimationTrigger = "damage";

    public IReadOnlyList<CurrencyAmount> AddCurrencyOnDestroy { get; init; } = [];

    /// <summary>Whether the hero carries the reward on his back after picking it up.</summary>
    public bool ShouldUseStack { get; init; }

    /// <summary>Units on this building. They die when it is destroyed.</summary>
    public IReadOnlyList<CharacterView> CharactersTower { get; init; } = [];

    /// <summary>Buildings that are destroyed together with this one.</summary>
    public IReadOnlyList<OcBuildingTarget> BuildingsDestroyed { get; init; } = [];

    /// <summary>Ruins that replace the building. They are removed after their animation, if they have one.</summary>
    public Template? DestroyedTemplate { get; init; }

    /// <summary>Remains that stay after the destruction.</summary>
    public Template? NonDestroyedTemplate { get; init; }

    /// <summary>Buildings that are unlocked and upgraded when this one is destroyed.</summary>
    public List<BuildingView> LevelUpBuildings { get; } = [];

    public Observable<DamageData> OnApplyDamage => _onApplyDamage;

    /// <summary>Remaining health, from 0 to 1.</summary>
    public float GetHealthSlider => CurrentHealth / MaxHealth;

    public SceneObject? TargetGo
    {
        get => _targetGo ?? Object;
        set => _targetGo = value;
    }

    public bool IsTowerCharacter => false;

    public Vector3 GetTargetPoint() => (TargetGo ?? Object).Transform.Position + Vector3.UnitY;

    /// <summary>Returns the horizontal distance to the nearest part of the building. Walls are much wider than deep.</summary>
    public float DistanceTo(Vector3 position)
    {
        _footprint ??= [.. Object.GetAllInChildren<NavigationObstacle>()];
        var distance = CharactersHelper.FlatDistance(position, Transform.Position);
        foreach (var part in _footprint)
            distance = MathF.Min(distance, part.DistanceTo(position));
        return MathF.Max(distance, 0);
    }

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
