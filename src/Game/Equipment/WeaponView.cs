namespace Game.Equipment;

/// <summary>The model of a weapon in a hand or on a mount.</summary>
public class WeaponView : SceneComponent
{
    public StateAnimator? Animator { get; init; }

    /// <summary>A copy of the definition: it remembers the strike that runs.</summary>
    public WeaponData WeaponData { get; private set; } = null!;

    public WeaponSelectorData WeaponSelectorData { get; private set; } = null!;

    public void SetData(WeaponData weaponData, WeaponSelectorData weaponSelectorData) =>
        (WeaponData, WeaponSelectorData) = (weaponData, weaponSelectorData);
}
