using Game.Entities;

namespace Game.Battle;

/// <summary>
/// Marks the castle at home. If several buildings can be built, the arrow points to the one that is nearest to it.
/// </summary>
public class OcCastleExpandMain : ObjectComponent
{
    public override void Init() => Entity.AddCastleExpandMain(this);
}
