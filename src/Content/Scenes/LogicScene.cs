using Content.Effects;
using Content.Theme;
using Engine.Composition;
using Engine.Scenes;
using Engine.Ui;
using Game.Installers;
using Game.Providers.Canvases;
using Game.UiViews;

namespace Content.Scenes;

/// <summary>
/// What makes a level play. On its own it loads the saved game and goes home; every level brings it along as a second
/// scene.
/// </summary>
internal static class LogicScene
{
    private static readonly string[] CanvasNames =
        [CanvasName.DYNAMIC, CanvasName.UI, CanvasName.FX, CanvasName.TUTORIAL, CanvasName.UI_OVERLAY, CanvasName.DEBUG];

    public static void Build(Scene scene, Container project)
    {
        var container = new Container(scene, project);
        if (scene == scene.Stage.Active)
            InstallBoot(container);
        else
            InstallLevel(container);
        container.Start();
    }

    private static void InstallBoot(Container container)
    {
        container.Install(new GameSceneInstallers());
        container.Install(new BalanceMigrationInstaller());
    }

    private static void InstallLevel(Container container)
    {
        var joystick = Sticks.Floating();
        // Behind everything, so that it gets only the touches that nothing else wants.
        container.Scene.Add(Canvas.OnScreen("CanvasJoystick", -1, joystick).Object);
        for (var i = 0; i < CanvasNames.Length; i++)
            container.Scene.Add(Canvas.OnScreen(CanvasNames[i], i).Object);

        container.Install(new GameSceneInstallers(joystick));
        container.Install(new BalanceMigrationInstaller());
        container.Install(new GameUiInstaller());
        MomentEffects.Prepare();
    }
}
