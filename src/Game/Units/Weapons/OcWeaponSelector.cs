namespace Game.Units;

/// <summary>The weapon of a building, such as the ballista.</summary>
public class OcWeaponSelector : WeaponSelectorBase
{
    public override void Init() => Entity.AddBuildingWeaponSelector(this);

    public WeaponView? SetWeapon(string weaponId)
    {
        if (CurrentWeapon is { } current)
            DisableWeapon(current);
        CurrentWeapon = GetOrCreateWeaponViewById(weaponId);
        return CurrentWeapon;
    }
}
