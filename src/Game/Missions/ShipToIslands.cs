using Game.Battle;

namespace Game.Missions;

/// <summary>Where the ship to the islands lies.</summary>
public sealed class ShipToIslands(Scene scene)
{
    public Transform? Find() => scene.Stage.Find<StartBattleTriggerZone>()?.Transform;
}
