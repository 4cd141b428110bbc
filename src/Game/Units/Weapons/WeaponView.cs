namespace Game.Units;

/// <summary>The model of a weapon on its mount.</summary>
public class WeaponView : SceneComponent
{
    public StateAnimator? Animator { get; init; }

    /// <summary>A copy of the definition, since it contains the state of the current attack.</summary>
    public WeaponData WeaponData { get; private set; } = null!;

    public WeaponSelectorData WeaponSelectorData { get; private set; } = null!;

    public void SetData(WeaponData weaponData, WeaponSelectorData weaponSelectorData)
    {
        WeaponData = weaponData;
        WeaponSelectorData = weaponSelectorData;
    }
}
