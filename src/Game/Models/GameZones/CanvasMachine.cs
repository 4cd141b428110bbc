namespace Game.Models.GameZones;

/// <summary>What is written over the ballista.</summary>
public class CanvasMachine : CanvasTriggerZone;
