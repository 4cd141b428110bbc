using Game.World;

namespace Game.Units;

/// <summary>A role of workers, customers and sellers, who take no part in battles.</summary>
public interface IBotRole
{
    /// <summary>The zone that the hero goes to when the player clicks on the unit. If null, he goes to the unit.</summary>
    TriggerZone? ClickedZone => null;
}
