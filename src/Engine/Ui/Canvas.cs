using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// The root of a tree of rectangles. It fills the screen, or stands in the world like any other object. Switched off by
/// <see cref="SceneComponent.Enabled"/> it is neither seen nor touched, while everything below stays active.
/// </summary>
public sealed class Canvas : SceneComponent
{
    /// <summary>A rectangle of 250 units is as wide as one unit of the world.</summary>
    public const float WorldScale = 0.004f;

    /// <summary>Screens narrower than this keep their width in view, wider ones their height.</summary>
    private const float NarrowerThan = 1.777f;

    /// <summary>The size that screens are drawn for.</summary>
    public static readonly Vector2 ReferenceSize = new(1920, 1080);

    private int _order;

    /// <summary>Screen canvases with a higher order cover those with a lower one.</summary>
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

    /// <summary>In the world: nothing that stands there hides it.</summary>
    public bool IsBeforeAll { get; set; }

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>Along the camera's view, for sorting.</summary>
    internal float Depth { get; set; }

    /// <summary>A canvas over the whole screen.</summary>
    /// <param name="name">It is also the tag by which the canvas is found.</param>
    public static Canvas OnScreen(string name, int order, params ReadOnlySpan<UiPart> parts)
    {
        var canvas = new Canvas { Order = order };
        _ = new SceneObject(name, new RectTransform()) { Tag = name, Components = { canvas } };
        return canvas.With(parts);
    }

    /// <summary>A canvas among the things of the world, with its size in units of the UI.</summary>
    public static Canvas InWorld(string name, float width, float height, params ReadOnlySpan<UiPart> parts)
    {
        var canvas = new Canvas { IsInWorld = true };
        var rect = new RectTransform { SizeDelta = new Vector2(width, height), LocalScale = new Vector3(WorldScale) };
        _ = new SceneObject(name, rect) { Components = { canvas } };
        return canvas.With(parts);
    }

    /// <summary>Where a point of the screen lies on the canvas, in the world; null if it looks past it.</summary>
    internal Vector3? PointAt(Vector2 screen)
    {
        if (!IsInWorld)
            return new Vector3(screen, 0);
        var view = Loop.Module<MainCamera>().View;
        var direction = view.DirectionThrough(screen);
        var facing = Transform.Forward;
        var slope = Vector3.Dot(direction, facing);
        if (MathF.Abs(slope) < 1e-5f)
            return null;
        var distance = Vector3.Dot(Transform.Position - view.Position, facing) / slope;
        return distance > 0 ? view.Position + direction * distance : null;
    }

    /// <summary>Pixels from the bottom left of the screen, for a point of the world that lies on the canvas.</summary>
    public Vector2 ToScreen(Vector3 world)
    {
        if (!IsInWorld)
            return new Vector2(world.X, world.Y);
        var seen = Loop.Module<MainCamera>().View.WorldToScreen(world);
        return new Vector2(seen.X, seen.Y);
    }

    internal void FitScreen()
    {
        if (IsInWorld)
            return;
        var screen = Loop.Module<Screen>();
        var share = screen.Size / ReferenceSize;
        var scale = screen.Aspect < NarrowerThan ? share.X : share.Y;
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
