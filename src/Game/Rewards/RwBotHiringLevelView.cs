using Game.Buildings;

namespace Game.Rewards;

/// <summary>The stand at which a helper can be hired for a while.</summary>
public sealed class RwBotHiringLevelView : LevelViewSelfLogic
{
    public SceneObject? RootSpawnPoint { get; init; }
}
