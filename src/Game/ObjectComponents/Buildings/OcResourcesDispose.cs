namespace Game.ObjectComponents.Buildings;

public class OcResourcesDispose : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddResourcesDispose(this);
    }
}
