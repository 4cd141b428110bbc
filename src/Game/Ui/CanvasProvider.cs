/*
 * Wraps one canvas so that its name and proportions can be requested, both read from the canvas
 * again at each call.
 */
namespace Game.Ui;

public interface ICanvasProvider
{
    string Name { get; }

    Canvas Canvas { get; }

    /// <summary>Returns the width divided by the height.</summary>
    float GetAspectFactor();
}

public abstract class CanvasProvider(Canvas canvas) : ICanvasProvider
{
    public string Name => Canvas.Object.Name;

    public Canvas Canvas { get; } = canvas;

    public float GetAspectFactor() => Canvas.Rect.Size.X / Canvas.Rect.Size.Y;
}
