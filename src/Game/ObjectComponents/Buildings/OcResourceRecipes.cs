/*
 * Registers itself on its entity as the resource recipes during Init.
 */
namespace Game.ObjectComponents.Buildings;

public class OcResourceRecipes : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddResourceRecipes(this);
    }
}
