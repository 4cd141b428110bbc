/*
 * Registers itself on its entity as the castle expand main during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcCastleExpandMain : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddCastleExpandMain(this);
    }
}
