namespace Game.Equipment;

public interface IEquipmentAnimationService
{
    /// <summary>Plays the animation in which the hero raises his new weapon.</summary>
    void PlayWeaponEquip(string itemId);
}
