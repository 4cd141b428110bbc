namespace Showcase.Widgets;

/// <summary>Base class for exhibits with a canvas.</summary>
public abstract class UiExhibit : Exhibit
{
    public override string Group => "Widgets";

    public sealed override void Build(Scene scene)
    {
        Prepare(scene);
        scene.Add(Canvas.OnScreen("CanvasUI", 0, Make().InRect()).Object);
    }

    /// <summary>Builds the scene behind the UI.</summary>
    protected virtual void Prepare(Scene scene)
    {
    }

    protected abstract SceneComponent Make();
}
