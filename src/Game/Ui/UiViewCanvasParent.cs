namespace Game.Ui;

/// <summary>A view with its own canvas.</summary>
public class UiViewCanvasParent : UiView
{
    public Canvas? Canvas { get; private set; }

    public void SetCanvas(Canvas canvas) => Canvas = canvas;
}
