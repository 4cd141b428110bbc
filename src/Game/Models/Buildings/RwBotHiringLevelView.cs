using Engine.Scenes;

namespace Game.Models.Buildings;

/// <summary>The stand at which a helper can be hired for a while.</summary>
public sealed class RwBotHiringLevelView : LevelViewSelfLogic
{
    public SceneObject? RootSpawnPoint { get; init; }
}
