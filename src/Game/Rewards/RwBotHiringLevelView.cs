using Game.Buildings;

namespace Game.Rewards;

/// <summary>The model of a post where a porter can be hired.</summary>
public sealed class RwBotHiringLevelView : LevelViewSelfLogic
{
    public SceneObject? RootSpawnPoint { get; init; }
}
