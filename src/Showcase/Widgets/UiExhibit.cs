/*
 * Puts the content of a subclass on a canvas and starts the game's UI services if that content
 * needs them.
 */
using Game.Ui;
using Showcase.Screens;

namespace Showcase.Widgets;

/// <summary>Base class for exhibits with a canvas.</summary>
public abstract class UiExhibit : Exhibit
{
    public override string Group => "Widgets";

    public sealed override void Build(Scene scene)
    {
        Prepare(scene);
        var canvas = Canvas.OnScreen("CanvasUI", 0, CreateContent().InRect());
        scene.Add(canvas.Object);
        // Only views of the game need the services. Inactive ones count too, as they may be opened
        // later.
        if (canvas.Object.GetInChildren<UiView>(withInactive: true) is null)
            return;

        var services = new Container(scene);
        services.Install(new UIDevelopSceneInstaller(canvas));
        services.Start();
    }

    /// <summary>Builds the scene behind the UI.</summary>
    protected virtual void Prepare(Scene scene)
    {
    }

    /// <summary>
    /// Runs after Prepare and before the canvas exists, so the content can't look for its canvas
    /// here.
    /// </summary>
    protected abstract SceneComponent CreateContent();
}
