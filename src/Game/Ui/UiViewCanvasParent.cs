namespace Game.Ui;

/// <summary>A view that brings the canvas with it on which it stands.</summary>
public class UiViewCanvasParent : UiView
{
    public Canvas? Canvas { get; private set; }

    public void SetCanvas(Canvas canvas) => Canvas = canvas;
}
