namespace Game.Equipment;

public interface IEquipmentAnimationService
{
    /// <summary>The hero holds up what he has just got.</summary>
    void PlayWeaponEquip(string itemId);
}
