using Game.Battle;

namespace Game.Missions;

/// <summary>Finds the ship that sails to the islands.</summary>
public sealed class ShipToIslands(Scene scene)
{
    public Transform? Find() => scene.Stage.Find<StartBattleTriggerZone>()?.Transform;
}
