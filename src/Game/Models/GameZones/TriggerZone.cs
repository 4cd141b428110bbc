using Engine.Scenes;
using Engine.Tweens;

namespace Game.Models.GameZones;

public class TriggerZone : SceneComponent
{
    public CanvasTriggerZone? CanvasTriggerZone { get; init; }

    /// <summary>What flies into or out of the zone at the moment.</summary>
    public Tween? CurrencyTween { get; set; }

    public void Show(bool value) => Object.Active = value;
}
