using Engine.Scenes;

namespace Game.Models.GameZones;

public class TriggerZone : SceneComponent;
