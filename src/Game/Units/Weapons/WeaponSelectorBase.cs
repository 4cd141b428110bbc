using Game.Effects;
using Game.Entities;
using Game.Equipment;
using Game.Tables;
using R3;
using Utils;

namespace Game.Units;

/// <summary>Manages the current weapon of a unit or building. The player's equipment determines its variant.</summary>
public abstract class WeaponSelectorBase : ObjectComponent
{
    private readonly Subject<WeaponView> _onSetCurrentWeapon = new();
    private readonly List<Transform> _pointsTrailCache = [];
    private Container _container = null!;
    private GameData _gameData = null!;
    private IInventoryItemsProvider _inventoryItemsProvider = null!;
    private AnimationHelper? _animationHelper;

    public IReadOnlyList<WeaponSelectorData> WeaponSelectorData { get; init; } = [];

    public WeaponView? CurrentWeapon { get; set; }

    public Observable<WeaponView> OnSetCurrentWeapon => _onSetCurrentWeapon;

    public void Construct(Container container, GameData gameData, IInventoryItemsProvider inventoryItemsProvider)
    {
        _container = container;
        _gameData = gameData;
        _inventoryItemsProvider = inventoryItemsProvider;
    }

    /// <param name="useInventory">Whether to do it only if the player has equipped a variant of the weapon.</param>
    public bool TrySetDefaultWeapon(bool useInventory)
    {
        if (GetDefaultWeapon() is not { } mount)
        {
            Log.Error($"OcWeaponSelector error default weapon not found {Object.Name}", this);
            return false;
        }

        var id = GetActualWeaponId(mount.GetWeaponData().Id, useInventory);
        if (id.Length == 0)
            return false;

        ReplaceWeapon(id);
        return true;
    }

    public WeaponSelectorData? GetDefaultWeapon() =>
        WeaponSelectorData.FirstOrDefault(static mount => mount.IsDefaultWeapon)
        ?? (WeaponSelectorData.Count > 0 ? WeaponSelectorData[0] : null);

    /// <summary>Returns the variant of the weapon that the player has equipped.</summary>
    /// <param name="useInventory">
    /// Whether to return an empty string if the player has equipped none, or one that the unit can't use. Otherwise, it is
    /// the unit's default weapon.
    /// </param>
    public string GetActualWeaponId(string defaultId, bool useInventory)
    {
        var actualId = _inventoryItemsProvider.GetActualWeaponId(defaultId);
        if (actualId == defaultId || HasActualWeaponIdInWeaponId(actualId, defaultId))
            return actualId;

        return useInventory ? "" : GetDefaultWeapon()?.GetWeaponData().Id ?? "";
    }

    public bool HasActualWeaponIdInWeaponId(string actualWeaponId, string defaultId) =>
        WeaponSelectorData.FirstOrDefault(mount => mount.WeaponData.Id == defaultId || mount.HasVariant(defaultId))
            ?.HasVariant(actualWeaponId) == true;

    /// <summary>Selects the weapon on its mount, and returns the mount. Null if the unit can't use the weapon.</summary>
    public WeaponSelectorData? GetWeaponSelectorDataById(string id) =>
        WeaponSelectorData.FirstOrDefault(mount => mount.CheckAndSetActualWeaponData(id));

    /// <summary>Returns null if the unit can't use the weapon.</summary>
    public WeaponView? GetOrCreateWeaponViewById(string id)
    {
        if (id.Length == 0 || GetWeaponSelectorDataById(id) is not { } mount)
            return null;

        var definition = mount.GetWeaponData();
        var weapon = definition.WeaponView?.Build(mount.Root.Object)
            ?? mount.Root.Object.Add(new SceneObject(id)).Add(new WeaponView());
        var data = definition.Copy();
        if (data.AttackSettings is { } attackSettings)
            _container.Inject(attackSettings);
        weapon.SetData(data, mount);
        MovePointsToHand(weapon, mount.Root.Object);
        EnableWeapon(weapon);
        return weapon;
    }

    public void DisableWeapon(WeaponView weapon)
    {
        var root = weapon.WeaponSelectorData.Root;
        PoolController.ClearPoolObjects(root);
        foreach (var child in root.Object.Children.ToArray())
            child.Destroy();
        ChangeLayerWeight(weapon.WeaponData, 0);
    }

    public void EnableWeapon(WeaponView weapon)
    {
        // The weapon has added anchors.
        GetAnimationHelper()?.UpdateCacheTransformByName();
        ChangeLayerWeight(weapon.WeaponData, weapon.WeaponData.OverrideLayerWeight);
    }

    /// <summary>Returns the point where an attack hits.</summary>
    public static Transform? GetPointAttack(Transform root) =>
        root.Object.Children.GetWithNameContaining("PointAttack")?.Transform;

    /// <summary>Returns the points where an attack leaves a trail. The list is only valid until the next call.</summary>
    public IReadOnlyList<Transform> GetPointsTrail(Transform root)
    {
        _pointsTrailCache.Clear();
        Collect(root.Object);
        return _pointsTrailCache;

        void Collect(SceneObject part)
        {
            if (part.Name.Contains("PointTrail"))
                _pointsTrailCache.Add(part.Transform);
            foreach (var child in part.Children)
                Collect(child);
        }
    }

    public AnimationHelper? GetAnimationHelper() =>
        _animationHelper ??= Object.GetInChildren<AnimationHelper>(withInactive: true);

    /// <summary>Changes the weapon at once, unless the current one has this id.</summary>
    protected WeaponView? ReplaceWeapon(string id)
    {
        if (CurrentWeapon is { } current)
        {
            if (current.WeaponData.Id == id)
                return current;

            DisableWeapon(current);
        }

        CurrentWeapon = GetOrCreateWeaponViewById(id);
        if (CurrentWeapon is not null)
            PublishCurrentWeapon(CurrentWeapon);
        return CurrentWeapon;
    }

    protected void PublishCurrentWeapon(WeaponView weapon) => _onSetCurrentWeapon.OnNext(weapon);

    /// <summary>Moves the points of the weapon to the hand, so that they don't move with the weapon's own animation.</summary>
    private void MovePointsToHand(WeaponView weapon, SceneObject root)
    {
        GetPointAttack(weapon.Transform)?.Object.SetParent(root, keepWorldPlace: true);
        foreach (var point in GetPointsTrail(weapon.Transform))
            point.Object.SetParent(root, keepWorldPlace: true);
    }

    private void ChangeLayerWeight(WeaponData weapon, float targetWeight)
    {
        if (!weapon.ShouldOverrideLayer
            || Object.GetInChildren<StateAnimator>()?.Layer(weapon.OverrideLayerWeightName) is not { } layer)
        {
            return;
        }

        Tween.KillAll(layer);
        Change.Value(() => layer.Weight, targetWeight, _gameData.weaponDurationOverrideLayerWeight,
            weight => layer.Weight = weight).For(layer).EndWith(this);
    }
}
