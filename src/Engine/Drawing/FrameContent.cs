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
    private const float LighterBelow = 46;

    private const float InvisibleBelow = 1.2f;

    private Frustum _frustum;
    private Frustum _sunFrustum;
    private float _pixelsPerUnit;
    private bool _hasShadows;

    public CameraView View { get; private set; }

    public MeshBatches Solid { get; } = new();

    public MeshBatches Shadows { get; } = new();

    public MeshBatches SeeThrough { get; } = new();

    public MeshBatches Outlines { get; } = new();

    public SoftGeometry Soft { get; } = new();

    public WaterSurface? Water { get; internal set; }

    /// <param name="sun">What the sun's shadow map sees; none for pictures without shadows.</param>
    public void Gather(IReadOnlyList<Visual> visuals, in CameraView view, uint layers, in Matrix4x4? sun = null)
    {
        View = view;
        _frustum = new Frustum(view.ViewProjection);
        _hasShadows = sun.HasValue;
        if (sun is { } sunView)
            _sunFrustum = new Frustum(sunView);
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
        if (castsShadow && _hasShadows && mixed.A > 0.5f && _sunFrustum.Touches(center, radius))
        {
            ref var shadow = ref Shadows.Add(mesh.Lighter ?? mesh);
            shadow = place;
            shadow.Traits = traits;
        }

        if (!_frustum.Touches(center, radius))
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
}
