/*
 * Registers itself on its entity as the trade tent during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcTradeTent : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddTradeTent(this);
    }
}
