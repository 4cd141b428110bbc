/*
 * Joins its entity as the forge zone, able to produce from the start.
 */
namespace Game.ObjectComponents.Buildings;

public class OcForgeZone : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddForgeZone(this, newCanProduce: true);
    }
}
