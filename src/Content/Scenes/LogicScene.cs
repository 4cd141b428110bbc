using Content.Effects;
using Content.Theme;
using Game;
using Game.Guide;
using Game.Saves;
using Game.Ui;
using Game.UiViews;

namespace Content.Scenes;

/// <summary>
/// The scene with the game logic. On its own, it loads the saved game and then the home island. It is also loaded with every
/// level.
/// </summary>
public static class LogicScene
{
    /// <summary>
    /// Names of the canvases, from back to front. The tutorial explains the HUD, so a window that hides the HUD has to hide
    /// the tutorial, too.
    /// </summary>
    private static readonly string[] CanvasNames =
        [CanvasName.DYNAMIC, CanvasName.TUTORIAL, CanvasName.UI, CanvasName.FX, CanvasName.UI_OVERLAY, CanvasName.DEBUG];

    public static void Build(Scene scene, Container project)
    {
        var container = new Container(scene, project);
        Install(container);
        if (scene != scene.Stage.Active)
            container.Install(new GameUiInstaller());
        container.Start();
    }

    /// <summary>Installs the rules of the game. They work without the user interface too.</summary>
    public static void Install(Container container)
    {
        if (container.Scene == container.Scene.Stage.Active)
            InstallBoot(container);
        else
            InstallLevel(container);
    }

    private static void InstallBoot(Container container)
    {
        container.Install(new GameSceneInstallers());
        container.Install(new BalanceMigrationInstaller());
    }

    private static void InstallLevel(Container container)
    {
        var joystick = VirtualJoysticks.Floating();

        // The joystick is behind all other canvases, so that it only receives touches that they don't use.
        container.Scene.Add(Canvas.OnScreen("CanvasJoystick", -1, joystick).Object);

        var canvases = CanvasNames.Select(static (name, order) => Canvas.OnScreen(name, order))
            .ToDictionary(static canvas => canvas.Object.Name);
        foreach (var canvas in canvases.Values)
            container.Scene.Add(canvas.Object);

        container.Bind(new UiCanvasProvider(canvases[CanvasName.UI]));
        container.Bind(new TutorialCanvasProvider(canvases[CanvasName.TUTORIAL]));
        container.Bind(new FxCanvasProvider(canvases[CanvasName.FX]));
        container.Bind(new DynamicCanvasProvider(canvases[CanvasName.DYNAMIC]));

        container.Install(new GameSceneInstallers(joystick));
        container.Install(new BalanceMigrationInstaller());
        MomentEffects.Prepare();
    }
}
