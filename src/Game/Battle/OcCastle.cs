using Game.Entities;

namespace Game.Battle;

/// <summary>Marks a castle. On an island, it is the one that has to be captured.</summary>
public class OcCastle : ObjectComponent
{
    /// <summary>Handles the capture of the castle. Null at home.</summary>
    public CompleteLevelTriggerZone? CompleteLevelTriggerZone { get; private set; }

    public override void Init()
    {
        CompleteLevelTriggerZone = Get<CompleteLevelTriggerZone>();
        Entity.AddCastle(this);
    }
}
