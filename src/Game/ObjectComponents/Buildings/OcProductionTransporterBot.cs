/*
 * Registers itself on its entity under another name: production resources transport bot.
 */
namespace Game.ObjectComponents.Buildings;

public class OcProductionTransporterBot : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddProductionResourcesTransportBot(this);
    }
}
