using Game.Entities;

namespace Game.Battle;

public class OcCastleExpandMain : ObjectComponent
{
    public override void Init() => Entity.AddCastleExpandMain(this);
}
