/*
 * Extends the shared weapon selector by registering itself as the character's one.
 */
namespace Game.ObjectComponents.Characters;

public class CcWeaponSelector : WeaponSelectorBase
{
    public override void Init()
    {
        base.Init();
        Entity.AddCharacterWeaponSelect(this);
    }
}
