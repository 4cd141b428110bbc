namespace Game.Units;

/// <summary>A mount for a weapon, such as the hand for swords or the back for bows.</summary>
public sealed class WeaponSelectorData
{
    private WeaponData? _actualWeaponData;

    /// <summary>The basic weapon. Its variants can be mounted as well.</summary>
    public required WeaponData WeaponData { get; init; }

    /// <summary>Parent of the weapon. It has no other children.</summary>
    public required Transform Root { get; init; }

    public bool IsDefaultWeapon { get; init; }

    /// <summary>Spawn point of projectiles. Null for the normal one of the unit.</summary>
    public Transform? BulletSpawnPoint { get; init; }

    public WeaponData GetRootWeaponData() => WeaponData;

    /// <summary>Returns the weapon or variant that was selected last.</summary>
    public WeaponData GetWeaponData() => _actualWeaponData ?? WeaponData;

    public bool HasVariant(string id) => WeaponData.WeaponDataVariant.Any(variant => variant.Id == id);

    /// <returns>False if this weapon can't be mounted here.</returns>
    public bool CheckAndSetActualWeaponData(string id)
    {
        var weaponData = WeaponData.Id == id
            ? WeaponData
            : WeaponData.WeaponDataVariant.FirstOrDefault(variant => variant.Id == id);
        if (weaponData is null)
            return false;

        _actualWeaponData = weaponData;
        return true;
    }
}
