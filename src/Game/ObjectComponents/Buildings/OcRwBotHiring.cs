/*
 * Registers itself on its entity as the RwBotHiring component during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcRwBotHiring : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddRwBotHiring(this);
    }
}
