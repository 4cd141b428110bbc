using Engine.Ui;

namespace Game.Ui;

public interface ICanvasProvider
{
    string Name { get; }

    Canvas Canvas { get; }
}

public abstract class CanvasProvider(Canvas canvas) : ICanvasProvider
{
    public string Name => Canvas.Object.Name;

    public Canvas Canvas { get; } = canvas;
}
