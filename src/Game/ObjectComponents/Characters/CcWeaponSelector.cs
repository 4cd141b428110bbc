namespace Game.ObjectComponents.Characters;

public class CcWeaponSelector : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddCharacterWeaponSelect(this);
    }
}
