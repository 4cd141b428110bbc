namespace Game.ObjectComponents.Buildings;

public class OcResourceExchanger : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddResourceExchanger(this);
    }
}
