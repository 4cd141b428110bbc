using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>
/// Base class of everything that is drawn in the UI. Its object needs a <see cref="RectTransform"/> below a canvas.
/// </summary>
public abstract class Graphic : SceneComponent, IHasColor, IHasAlpha
{
    public virtual Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>
    /// Takes the pointer within its rectangle, even where it is transparent. Nothing behind it is hit.
    /// </summary>
    public bool CatchesPointer { get; set; }

    public RectTransform Rect => (RectTransform)Transform;

    internal abstract void Paint(Brush brush);

    protected override void OnEnabled() => Rect.MarkLayout();
}
