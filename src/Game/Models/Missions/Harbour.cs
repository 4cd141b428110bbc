using Engine.Scenes;
using Game.Models.GameZones;

namespace Game.Models.Missions;

/// <summary>Where the ship to the islands lies.</summary>
public sealed class Harbour(Scene scene)
{
    public Transform? Find() => scene.Stage.Find<StartBattleTriggerZone>()?.Transform;
}
