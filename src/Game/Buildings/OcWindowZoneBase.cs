using Game.Entities;
using Game.World;

namespace Game.Buildings;

/// <summary>Base class for buildings with a trigger zone that opens a window, see <see cref="AWindowZoneSystem"/>.</summary>
public abstract class OcWindowZoneBase : ObjectComponent
{
    public TriggerZone? ActivateTriggerZone { get; init; }
}
