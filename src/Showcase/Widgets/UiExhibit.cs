namespace Showcase.Widgets;

/// <summary>Shows UI on a canvas of its own.</summary>
public abstract class UiExhibit : Exhibit
{
    public override string Group => "Widgets";

    public sealed override void Build(Scene scene)
    {
        Prepare(scene);
        scene.Add(Canvas.OnScreen("CanvasUI", 0, Make().InRect()).Object);
    }

    /// <summary>What stands behind the UI.</summary>
    protected virtual void Prepare(Scene scene)
    {
    }

    protected abstract SceneComponent Make();
}
