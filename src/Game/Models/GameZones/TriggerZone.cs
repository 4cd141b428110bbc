using Engine.Scenes;

namespace Game.Models.GameZones;

public class TriggerZone : SceneComponent
{
    public CanvasTriggerZone? CanvasTriggerZone { get; init; }

    public void Show(bool value) => Object.Active = value;
}
