namespace Game.Equipment;

/// <summary>A place where a weapon is held: the hand for swords, the back for bows.</summary>
public sealed class WeaponSelectorData
{
    private WeaponData? _actualWeaponData;

    /// <summary>The plain weapon. Its variants fit here as well.</summary>
    public required WeaponData WeaponData { get; init; }

    /// <summary>Holds nothing but the weapon.</summary>
    public required Transform Root { get; init; }

    public bool IsDefaultWeapon { get; init; }

    /// <summary>Missiles of this weapon start here rather than where the unit's own do.</summary>
    public Transform? BulletSpawnPoint { get; init; }

    public WeaponData GetRootWeaponData() => WeaponData;

    /// <summary>The weapon or variant that was chosen last.</summary>
    public WeaponData GetWeaponData() => _actualWeaponData ?? WeaponData;

    public bool HasVariant(string id) => WeaponData.WeaponDataVariant.Any(variant => variant.Id == id);

    /// <returns>False if no such weapon fits here.</returns>
    public bool CheckAndSetActualWeaponData(string id)
    {
        var chosen = WeaponData.Id == id ? WeaponData : WeaponData.WeaponDataVariant.FirstOrDefault(one => one.Id == id);
        _actualWeaponData = chosen ?? _actualWeaponData;
        return chosen is not null;
    }
}
