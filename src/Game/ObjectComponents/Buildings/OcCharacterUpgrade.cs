namespace Game.ObjectComponents.Buildings;

public class OcCharacterUpgrade : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddBuildingCharacterUpgrade(this);
    }
}
