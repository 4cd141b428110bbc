namespace Game.ObjectComponents.Buildings;

public class OcWeaponTarget : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddWeaponTarget(this);
    }
}
