using Game.Entities;

namespace Game.Battle;

public class OcCastleExpandMain : ObjectComponent
{
    public override void Init()
    {
        base.Init();
        Entity.AddCastleExpandMain(this);
    }
}
