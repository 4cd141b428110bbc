using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Keeps its rectangle together on very wide windows, where the corners would be out of the player's sight. In narrow
/// ones, where the canvas gets small, it stays large enough to be read.
/// </summary>
public sealed class SafeArea : SceneComponent
{
    /// <summary>Width by height.</summary>
    private const float WidestShape = 2.2f;

    /// <summary>Beyond that, things in opposite corners would meet.</summary>
    public float LargestScale { get; init; } = 1.4f;

    /// <summary>Space left free at each side, in units of the canvas.</summary>
    public float Margin { get; private set; }

    protected override void OnEnabled()
    {
        Loop.Module<Screen>().Changed += Fit;
        Fit();
    }

    protected override void OnDisabled() => Loop.Module<Screen>().Changed -= Fit;

    private void Fit()
    {
        var screen = Loop.Module<Screen>();
        var canvas = Object.GetInParents<Canvas>()?.Rect.Size ?? screen.Size;
        Margin = MathF.Max(0, (canvas.X - canvas.Y * WidestShape) / 2);
        var shape = Canvas.ReferenceSize;
        var scale = Math.Clamp(canvas.Y * shape.X / (canvas.X * shape.Y), 1, LargestScale);
        Transform.LocalScale = new Vector3(scale);
        var free = canvas * (1 - 1 / scale) / 2;
        this.RectOf().Stretch(new Margins(Margin + free.X, free.Y));
    }
}
