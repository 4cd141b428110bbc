/*
 * Registers itself on its entity as the cashier during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcCashier : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddCashier(this);
    }
}
