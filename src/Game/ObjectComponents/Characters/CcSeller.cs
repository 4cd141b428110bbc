/*
 * Registers itself on its entity as the character seller during Init.
 */
namespace Game.ObjectComponents.Characters;

public class CcSeller : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddCharacterSeller(this);
    }
}
