namespace Game.ObjectComponents.Buildings;

public class OcUnitUpgrade : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddUnitUpgrade(this);
    }
}
