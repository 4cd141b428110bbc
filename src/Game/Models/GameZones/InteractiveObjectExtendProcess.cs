/*
 * Makes itself known to its entity on Init, after the base set-up.
 */
using Game.ObjectComponents;

namespace Game.Models.GameZones;

public class InteractiveObjectExtendProcess : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddInteractiveObjectExtendProcess(this);
    }
}
