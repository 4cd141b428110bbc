using Content.Levels;
using Content.Scenes;
using Game.App;

namespace Showcase.Battle;

/// <summary>
/// Base class for objects of the islands, which work here with the full game logic. The hero can walk to them.
/// </summary>
public abstract class OutpostExhibit : Exhibit
{
    public override string Group => "Battle";

    public sealed override string Name => TestIsland.ScenePrefix + GetType().Name;

    /// <summary>Seconds until the camera has reached the hero.</summary>
    public override float PictureAfter => 4;

    protected Stage Stage { get; private set; } = null!;

    public sealed override void Build(Scene scene)
    {
        Stage = scene.Stage;
        if (!scene.Stage.Catalog.Contains(PrefsKeys.GameLogicSceneName))
            GameScenes.Prepare(scene.Stage.Loop);
        TestIsland.Build(scene, CreateObjects(scene.Stage.Loop.Module<Assets>()));
    }

    protected abstract IEnumerable<(SceneObject Object, Vector2 Position)> CreateObjects(Assets assets);
}
