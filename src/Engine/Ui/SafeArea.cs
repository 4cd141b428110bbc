using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Adapts its rectangle to extreme aspect ratios. Very wide windows get margins at both sides, so that the corners stay
/// in the player's view. In narrow windows, where the canvas shrinks, it is enlarged to stay readable.
/// </summary>
public sealed class SafeArea : SceneComponent
{
    private const float MaxAspect = 2.2f;

    /// <summary>
    /// Limit for the enlargement in narrow windows. Beyond it, elements in opposite corners would overlap.
    /// </summary>
    public float MaxScale { get; init; } = 1.4f;

    /// <summary>Free space at the left and right, in canvas units.</summary>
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
        var canvasSize = Object.GetInParents<Canvas>()?.Rect.Size ?? screen.Size;
        Margin = MathF.Max(0, (canvasSize.X - canvasSize.Y * MaxAspect) / 2);

        var reference = Canvas.ReferenceSize;
        var scale = Math.Clamp(canvasSize.Y * reference.X / (canvasSize.X * reference.Y), 1, MaxScale);
        Transform.LocalScale = new Vector3(scale);

        // The rectangle is smaller by as much as the scale enlarges it.
        var enlargement = canvasSize * (1 - 1 / scale) / 2;
        this.RectOf().Stretch(new Margins(Margin + enlargement.X, enlargement.Y));
    }
}
