using Content.Levels;
using Content.Scenes;
using Game.Saves;

namespace Showcase.Battle;

/// <summary>
/// Something that stands on islands, on an island of its own where everything works. Walk there with the hero.
/// </summary>
public abstract class OutpostExhibit : Exhibit
{
    public override string Group => "Battle";

    public sealed override string Name => ProvingGround.ScenePrefix + GetType().Name;

    /// <summary>The curtain is open, and the camera with the hero.</summary>
    public override float PictureAfter => 4;

    public sealed override void Build(Scene scene)
    {
        if (!scene.Stage.Catalog.Contains(PrefsKeys.GameLogicSceneName))
            GameScenes.Prepare(scene.Stage.Loop);
        ProvingGround.Build(scene, Things(scene.Stage.Loop.Module<Assets>()));
    }

    protected abstract IEnumerable<(SceneObject Thing, Vector2 Place)> Things(Assets assets);
}
