/*
 * Gives all parts of a fighter the silhouette colour while IsHidden is true, and a clear one
 * otherwise.
 */
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Units;

/// <summary>A fighter whose silhouette is seen while something hides him.</summary>
internal sealed class ShownThrough : SceneComponent
{
    private readonly IReadOnlyList<MeshRenderer> _parts;
    private readonly Color _color;

    public ShownThrough(IReadOnlyList<MeshRenderer> parts, Color color)
    {
        (_parts, _color) = (parts, color);
        // IsHidden starts as false and its setter skips equal values, so setting it to false
        // wouldn't clear the parts at first.
        Show(Color.Clear);
    }

    public bool IsHidden
    {
        get;
        set
        {
            if (field != value)
                Show(value ? _color : Color.Clear);
            field = value;
        }
    }

    private void Show(Color color)
    {
        foreach (var part in _parts)
            part.Silhouette = color;
    }
}
