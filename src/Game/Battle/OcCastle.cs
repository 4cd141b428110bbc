using Game.Entities;

namespace Game.Battle;

/// <summary>The building is a castle: on an island, the one to be taken.</summary>
public class OcCastle : ObjectComponent
{
    /// <summary>The zone in which the island is completed; none at home.</summary>
    public CompleteLevelTriggerZone? CompleteLevelTriggerZone { get; private set; }

    public override void Init()
    {
        CompleteLevelTriggerZone = Get<CompleteLevelTriggerZone>();
        Entity.AddCastle(this);
    }
}
