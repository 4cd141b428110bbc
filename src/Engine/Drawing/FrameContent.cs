using System.Numerics;
using Engine.Cameras;

namespace Engine.Drawing;

/// <summary>
/// What one picture shows, ready for the graphics card: chosen by layer and view, gathered by mesh. It knows nothing
/// of the window, so the work can be tested and measured without one.
/// </summary>
public sealed class FrameContent
{
    /// <summary>Below so many pixels across, the lighter mesh will do.</summary>
    private const float LighterBelow = 36;

    private const float InvisibleBelow = 1.2f;

    private Frustum _frustum;
    private Vector3 _shadowSlope;
    private float _pixelsPerUnit;
    private bool _hasShadows;

    public CameraView View { get; private set; }

    /// <summary>The picture's own axes in the world, for what faces the camera.</summary>
    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    public MeshBatches Solid { get; } = new();

    public MeshBatches Shadows { get; } = new();

    public MeshBatches SeeThrough { get; } = new();

    public MeshBatches Outlines { get; } = new();

    public SoftGeometry Soft { get; } = new();

    public WaterSurface? Water { get; internal set; }

    /// <param name="toSun">Where shadows come from; none for pictures without shadows.</param>
    public void Gather(IReadOnlyList<Visual> visuals, in CameraView view, uint layers, Vector3? toSun = null)
    {
        View = view;
        Right = Vector3.Transform(Vector3.UnitX, view.Rotation);
        Up = Vector3.Transform(Vector3.UnitY, view.Rotation);
        _frustum = new Frustum(view.ViewProjection);
        _hasShadows = toSun.HasValue;
        _shadowSlope = toSun is { } direction ? direction / direction.Y : Vector3.Zero;
        _pixelsPerUnit = view.Projection.M22 * view.ScreenSize.Y / 2;
        Solid.Clear();
        Shadows.Clear();
        SeeThrough.Clear();
        Outlines.Clear();
        Soft.Clear();
        Water = null;
        for (var i = 0; i < visuals.Count; i++)
        {
            var visual = visuals[i];
            if ((visual.Object.Layer.Mask & layers) != 0)
                visual.Draw(this);
        }
    }

    /// <param name="place">Only its matrix is read.</param>
    public void AddMesh(Mesh mesh, Material material, Color tint, Color glow, ref readonly MeshInstance place,
        Vector3 center, float radius, bool castsShadow)
    {
        var distance = MathF.Max(Vector3.Distance(center, View.Position) - radius, View.Near);
        var pixels = radius * 2 * _pixelsPerUnit / distance;
        if (pixels < InvisibleBelow)
            return;
        var shown = pixels < LighterBelow && mesh.Lighter is { } lighter ? lighter : mesh;
        var mixed = material.Tint * tint;
        var traits = material.PackTraits();
        // The shadow of a thing falls from where it stands to the ground at height 0.
        var end = center - _shadowSlope * MathF.Max(center.Y, 0);
        if (castsShadow && _hasShadows && mixed.A > 0.5f && _frustum.Touches(center, end, radius))
        {
            ref var shadow = ref Shadows.Add(mesh.Lighter ?? mesh);
            shadow = place;
            shadow.Traits = traits;
        }

        if (!_frustum.Touches(center, radius) || !_frustum.TouchesBox(center, place, mesh.Bounds.Size / 2))
            return;
        ref var instance = ref (mixed.A < 0.999f ? SeeThrough : Solid).Add(shown);
        instance = place;
        instance.Tint = mixed.ToRgba8();
        instance.Glow = (glow.A > 0 ? glow : material.Glow).ToRgba8();
        instance.Traits = traits;
        if (material.Outline.A > 0)
        {
            ref var outline = ref Outlines.Add(shown.Hull);
            outline = instance;
            outline.Tint = material.Outline.ToRgba8();
        }
    }

    /// <summary>Adds a round shape with the given half axes.</summary>
    public void AddDisc(Vector3 center, Vector3 x, Vector3 y, Color color, SoftRim rim)
    {
        if (!_frustum.Touches(center, x.Length() + y.Length()) || Soft.AddQuad() is not { IsEmpty: false } corners)
            return;
        var rgba = color.ToRgba8();
        corners[0] = new SoftVertex(center - x - y, new Vector2(-1, -1), rim, rgba);
        corners[1] = new SoftVertex(center + x - y, new Vector2(1, -1), rim, rgba);
        corners[2] = new SoftVertex(center + x + y, new Vector2(1, 1), rim, rgba);
        corners[3] = new SoftVertex(center - x + y, new Vector2(-1, 1), rim, rgba);
    }
}
