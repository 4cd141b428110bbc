using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Root of a tree of UI elements, which covers the screen or stands in the 3D world. While
/// <see cref="SceneComponent.Enabled"/> is false it is neither drawn nor hit by the pointer, but the objects below it
/// stay active.
/// </summary>
public sealed class Canvas : SceneComponent
{
    /// <summary>World units per UI unit, for canvases in the world.</summary>
    public const float WorldScale = 0.004f;

    /// <summary>Screens with a smaller aspect ratio scale the UI by their width, all others by their height.</summary>
    private const float NarrowAspect = 1.777f;

    /// <summary>Screen size that the layouts are designed for.</summary>
    public static readonly Vector2 ReferenceSize = new(1920, 1080);

    private int _order;

    /// <summary>Screen canvases with a higher order are drawn in front of those with a lower one.</summary>
    public int Order
    {
        get => _order;
        set
        {
            _order = value;
            if (IsRunning)
                Loop.Module<Canvases>().Sort();
        }
    }

    public bool IsInWorld { get; private init; }

    /// <summary>Draws a canvas in the world on top of the 3D scene, so that no object can hide it.</summary>
    public bool IsAlwaysOnTop { get; set; }

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>Position along the camera's view direction, for sorting.</summary>
    internal float Depth { get; set; }

    /// <summary>Creates a canvas that covers the screen.</summary>
    /// <param name="name">Also becomes the tag of the canvas object.</param>
    public static Canvas OnScreen(string name, int order, params ReadOnlySpan<UiPart> parts)
    {
        var canvas = new Canvas { Order = order };
        _ = new SceneObject(name, new RectTransform()) { Tag = name, Components = { canvas } };
        return canvas.With(parts);
    }

    /// <summary>Creates a canvas in the 3D world. Its size is in UI units.</summary>
    public static Canvas InWorld(string name, float width, float height, params ReadOnlySpan<UiPart> parts)
    {
        var canvas = new Canvas { IsInWorld = true };
        var rect = new RectTransform { SizeDelta = new Vector2(width, height), LocalScale = new Vector3(WorldScale) };
        _ = new SceneObject(name, rect) { Components = { canvas } };
        return canvas.With(parts);
    }

    /// <summary>World position of a screen point on the canvas, or null if the canvas isn't hit.</summary>
    internal Vector3? PointAt(Vector2 screen)
    {
        if (!IsInWorld)
            return new Vector3(screen, 0);

        var view = Loop.Module<MainCamera>().View;
        var direction = view.DirectionThrough(screen);
        var normal = Transform.Forward;
        var slope = Vector3.Dot(direction, normal);
        if (MathF.Abs(slope) < 1e-5f)
            return null;

        var distance = Vector3.Dot(Transform.Position - view.Position, normal) / slope;
        return distance > 0 ? view.Position + direction * distance : null;
    }

    /// <summary>Converts a world position on the canvas to screen pixels from the bottom left.</summary>
    public Vector2 ToScreen(Vector3 world)
    {
        if (!IsInWorld)
            return new Vector2(world.X, world.Y);

        var projected = Loop.Module<MainCamera>().View.WorldToScreen(world);
        return new Vector2(projected.X, projected.Y);
    }

    internal void FitScreen()
    {
        if (IsInWorld)
            return;

        var screen = Loop.Module<Screen>();
        var fraction = screen.Size / ReferenceSize;
        var scale = screen.Aspect < NarrowAspect ? fraction.X : fraction.Y;
        Rect.SizeDelta = screen.Size / scale;
        Transform.LocalScale = new Vector3(scale);
        Transform.LocalPosition = new Vector3(screen.Size / 2, 0);
    }

    protected override void OnEnabled()
    {
        FitScreen();
        Loop.Module<Canvases>().Add(this);
    }

    protected override void OnDisabled() => Loop.Module<Canvases>().Remove(this);
}
