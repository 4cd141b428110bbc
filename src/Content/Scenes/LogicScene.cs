using Engine.Composition;
using Engine.Scenes;
using Game.Controllers.Levels;
using Game.Installers;

namespace Content.Scenes;

/// <summary>
/// What makes a level play. On its own it loads the saved game and goes home; every level brings it along as a second
/// scene.
/// </summary>
internal static class LogicScene
{
    public static void Build(Scene scene, Container project)
    {
        var container = new Container(scene, project);
        container.Install(new GameSceneInstallers());
        container.Install(new BalanceMigrationInstaller());
        container.Start();
        // A level without battles has nobody else who opens it.
        if (scene != scene.Stage.Active && container.Find<IBattleController>() is null)
            project.Get<LevelCurtain>().Open();
    }
}
