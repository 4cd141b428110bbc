using Engine.Cameras;
using Engine.Logging;

namespace Engine.Drawing;

/// <summary>
/// Everything that one rendered view shows, culled and batched by mesh for the graphics card. It doesn't
/// depend on the window, so it can be tested and benchmarked without one.
/// </summary>
public sealed class FrameContent : OpaqueBatches
{
    /// <summary>Error of a simplified mesh that goes unnoticed, in pixels.</summary>
    private const float MaxErrorPixels = 1;

    /// <summary>
    /// Static objects farther away than this, in world units, may have up to twice that error:
    /// trees and roofs in the distance get little attention.
    /// </summary>
    private const float FullDetailDistance = 25;

    /// <summary>
    /// Largest error of meshes that cast static shadows, in world units. Larger ones show,
    /// as these shadows also fall on the object itself.
    /// </summary>
    private const float MaxStaticShadowError = 0.02f;

    private const float MinVisiblePixels = 1.2f;

    /// <summary>
    /// Smaller objects, by their diameter in pixels, look up shadows for each vertex instead
    /// of each pixel. They aren't used as occluders either.
    /// </summary>
    private const float SmallObjectPixels = 150;

    private const float MinVisibleAlpha = 0.01f;

    private const float MinOpaqueAlpha = 0.999f;

    /// <summary>Smaller meshes are drawn faster as instances than one by one without their hidden triangles.</summary>
    private const int MinTrianglesToCull = 100;

    private readonly OcclusionBuffer? _occlusionBuffer;

    /// <summary>The visual that is adding its meshes.</summary>
    private Visual _currentVisual = null!;

    private Frustum _frustum;
    private ReusedShadows _reusedShadows;
    private bool _isForSun;
    private Vector3 _shadowSlope;
    private float _pixelsPerUnit;
    private bool _hasShadows;
    private bool _viewRests;

    /// <summary>
    /// Leaves out hidden objects, and triangles of static objects that the camera can't see. This
    /// speeds up software rendering; graphics cards don't need it.
    /// </summary>
    public bool CullsTriangles
    {
        get => _occlusionBuffer is not null;
        init => _occlusionBuffer = value ? new OcclusionBuffer() : null;
    }

    public CameraView View { get; private set; }

    /// <summary>The camera's right and up axes in the world, for geometry that faces the camera.</summary>
    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    /// <summary>Increases by one with each rendered view.</summary>
    public long Number { get; private set; }

    /// <summary>
    /// Hash of the land and all static shadow casters: changes when one of them appears, disappears, starts or stops moving.
    /// </summary>
    public int StaticHash { get; private set; }

    /// <summary>
    /// Opaque objects that have looked the same for a while. They are kept apart while the
    /// camera rests, so that a picture of them can be cached.
    /// </summary>
    public OpaqueBatches AtRest { get; } = new();

    /// <summary>Hash of what <see cref="AtRest"/> shows: when it changes, the cached picture is outdated.</summary>
    public ulong AtRestHash { get; private set; }

    /// <summary>Objects with a <see cref="MeshRenderer.Silhouette"/>.</summary>
    public MeshBatches ShownThrough { get; } = new();

    public MeshBatches Shadows { get; } = new();

    public ShadowPatches Patches { get; } = new();

    public MeshBatches Transparent { get; } = new();

    public MeshBatches Outlines { get; } = new();

    /// <summary>Outlines of the objects in <see cref="ShownThrough"/>.</summary>
    public MeshBatches OutlinesThrough { get; } = new();

    public SoftGeometry Soft { get; } = new();

    public WaterSurface? Water { get; internal set; }

    /// <summary>Whether there are any shadows, whatever the light.</summary>
    public bool ThrowsShadows { get; set; } = true;

    /// <param name="toSun">Direction towards the sun; null for a view without shadows.</param>
    /// <param name="reusedShadows">Shadows of earlier frames. Their casters aren't gathered.</param>
    /// <param name="viewRests">The camera hasn't moved since the last frame, so <see cref="AtRest"/> is filled.</param>
    public void Gather(IReadOnlyList<Visual> visuals, in CameraView view, uint layers, Vector3? toSun = null,
        ReusedShadows reusedShadows = default, bool viewRests = false)
    {
        Number++;
        _viewRests = viewRests;
        _reusedShadows = reusedShadows;
        _isForSun = false;
        if (reusedShadows is { IncludesStatic: true, IncludesMoving: false })
            Patches.StartFrame(toSun!.Value);

        View = view;
        Right = Vector3.Transform(Vector3.UnitX, view.Rotation);
        Up = Vector3.Transform(Vector3.UnitY, view.Rotation);
        _frustum = new Frustum(view.ViewProjection);
        _pixelsPerUnit = view.Projection.M22 * view.ScreenSize.Y / 2;

        _hasShadows = toSun.HasValue;
        _shadowSlope = toSun is { } direction ? direction / direction.Y : Vector3.Zero;

        _occlusionBuffer?.Begin(view, StaticHash);
        Gather(visuals, layers);
    }

    /// <summary>Gathers only the land and the static shadow casters in a part of the sun's view.</summary>
    /// <param name="number"><see cref="Number"/> of the view that needs these shadows.</param>
    public void GatherStatic(IReadOnlyList<Visual> visuals, in SunArea area, uint layers, long number)
    {
        Number = number;
        _isForSun = true;
        _hasShadows = true;
        _frustum = new Frustum(area.Matrix);
        Gather(visuals, layers);
    }

    private void Gather(IReadOnlyList<Visual> visuals, uint layers)
    {
        Clear();
        for (var i = 0; i < visuals.Count; i++)
        {
            var visual = visuals[i];
            _currentVisual = visual;
            if ((visual.Object.Layer.Mask & layers) == 0)
                continue;

            try
            {
                visual.Draw(this);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, visual);
            }
        }
    }

    private void Clear()
    {
        StaticHash = 0;
        AtRestHash = 0;
        ClearMeshes();
        AtRest.ClearMeshes();
        ShownThrough.Clear();
        Shadows.Clear();
        Transparent.Clear();
        Outlines.Clear();
        OutlinesThrough.Clear();
        Soft.Clear();
        Water = null;
    }

    public void AddMesh(in PlacedMesh placed)
    {
        var castsShadow = placed.CastsShadow && ThrowsShadows && _hasShadows;
        if (castsShadow || placed.Ground == GroundPart.Land)
            StaticHash += placed.StaticHash;
        if (_isForSun)
        {
            AddForSun(placed, castsShadow);
            return;
        }

        var distance = MathF.Max(Vector3.Distance(placed.Center, View.Position) - placed.Radius, View.Near);
        var pixels = placed.Radius * 2 * _pixelsPerUnit / distance;
        if (pixels < MinVisiblePixels)
            return;

        var traits = placed.Material.PackTraits(placed.RimLight, placed.IsCutOpen);
        var isHidden = placed.Silhouette == 0 && _occlusionBuffer?.IsHidden(placed) == true;
        var isShadowReused = _reusedShadows.IncludesMoving || (placed.StaticHash != 0 && _reusedShadows.IncludesStatic);
        if (castsShadow && !isShadowReused)
            AddShadow(placed, traits, isHidden);

        var isVisible = !isHidden && _frustum.Touches(placed.Center, placed.Radius)
            && _frustum.TouchesBox(placed.Center, placed.Instance, placed.Mesh.Bounds.Size / 2);
        if (isVisible)
            AddVisible(placed, traits, pixels, distance);
    }

    private void AddForSun(in PlacedMesh placed, bool castsShadow)
    {
        if (castsShadow && placed.StaticHash != 0 && _frustum.Touches(placed.Center, placed.Radius))
            Shadows.Add(placed.Mesh.GetShadowMesh(MaxStaticShadowError)) = placed.Instance;
        if (placed.Ground == GroundPart.Land && _frustum.Touches(placed.Center with { Y = 0 }, placed.Radius))
            Ground.Add(placed.Mesh) = placed.Instance;
    }

    private void AddShadow(in PlacedMesh placed, uint traits, bool isHidden)
    {
        // The shadow reaches from the object down to the ground at height 0.
        var offset = -_shadowSlope * MathF.Max(placed.Center.Y, 0);
        if (!_frustum.Touches(placed.Center, placed.Center + offset, placed.Radius))
            return;
        if (isHidden && _occlusionBuffer!.IsHidden(placed, offset))
            return;

        ref var shadow = ref Shadows.Add(placed.Mesh.GetShadowMesh(MeshSimplifier.MaxShadowError));
        shadow = placed.Instance;
        shadow.Traits = traits;
        if (_reusedShadows.AreShownLater)
        {
            // The shadow appears one frame late. Without this, shadows of running characters trail behind their feet.
            shadow.X.W += placed.Step.X;
            shadow.Z.W += placed.Step.Z;
        }

        if (_reusedShadows.IncludesStatic)
        {
            var shift = new Vector3(shadow.X.W - placed.Instance.X.W, 0, shadow.Z.W - placed.Instance.Z.W);
            Patches.Add(placed.Center + shift, placed.Radius, shadow);
        }
    }

    /// <param name="pixels">Diameter on the screen.</param>
    /// <param name="distance">From the camera, in world units.</param>
    private void AddVisible(in PlacedMesh placed, uint traits, float pixels, float distance)
    {
        var errorFactor = placed.StaticHash == 0 ? 1 : Math.Clamp(distance / FullDetailDistance, 1, 2);
        var maxErrorPixels = MaxErrorPixels * errorFactor;
        var mesh = placed.Mesh.GetLevelOfDetail(maxErrorPixels / pixels * placed.Mesh.Bounds.Size.Length());
        var color = placed.Material.Tint * placed.Tint;
        if (color.A < MinVisibleAlpha)
            return;

        OpaqueBatches opaqueBatches = this;

        // Swaying plants never rest.
        var canRest = CullsTriangles && placed.Material.Sway == 0 && color.A >= MinOpaqueAlpha;
        if (canRest && placed.ChangeDetector is { } changeDetector)
        {
            // Also updated while the camera moves, so that the objects at rest are known as soon as it stops.
            var isAtRest = changeDetector.Update(placed, Number);
            if (isAtRest && _viewRests)
            {
                opaqueBatches = AtRest;
                AtRestHash += changeDetector.LookHash;
            }
        }

        var batches = ChooseBatches(opaqueBatches, placed, color, pixels);
        ref var instance = ref AddInstance(batches, mesh, placed);
        instance = placed.Instance;
        instance.Tint = color.ToRgba8();
        instance.Glow = (placed.Glow.A > 0 ? placed.Glow : placed.Material.Glow).ToRgba8();
        instance.Traits = traits;

        if (placed.Material.Outline.A > 0)
            AddOutline(placed, mesh, instance);
        if (placed.StaticHash != 0 && placed.Ground == GroundPart.None && pixels >= SmallObjectPixels)
            _occlusionBuffer?.Add(_currentVisual, placed, color.A >= MinOpaqueAlpha);
        if (placed.Silhouette > 0)
            ShownThrough.Add(mesh) = instance with { Tint = color.WithAlpha(placed.Silhouette).ToRgba8() };
    }

    private void AddOutline(in PlacedMesh placed, Mesh mesh, in MeshInstance instance)
    {
        var outline = placed.Material.Outline;
        Outlines.Add(mesh.Hull) = instance with { Tint = outline.ToRgba8() };
        if (placed.Silhouette > 0)
            OutlinesThrough.Add(mesh.Hull) = instance with { Tint = outline.WithAlpha(placed.Silhouette).ToRgba8() };
    }

    private MeshBatches ChooseBatches(OpaqueBatches opaqueBatches, in PlacedMesh placed, Color color, float pixels)
    {
        if (color.A < MinOpaqueAlpha)
            return Transparent;
        if (!_reusedShadows.IncludesStatic)
            return opaqueBatches.Solid;
        if (placed.Ground == GroundPart.Land)
            return opaqueBatches.Ground;
        if (placed.Ground == GroundPart.Cover)
            return opaqueBatches.Covers;
        if (placed.StaticHash == 0)
            return opaqueBatches.Moving;

        return pixels < SmallObjectPixels || placed.Material.Sway > 0 ? opaqueBatches.Small : opaqueBatches.Solid;
    }

    /// <summary>Adds only the visible triangles if the object is large and static.</summary>
    private ref MeshInstance AddInstance(MeshBatches batches, Mesh mesh, in PlacedMesh placed)
    {
        var isWorthCulling = placed.StaticHash != 0 && mesh.TriangleCount >= MinTrianglesToCull;
        var canCull = CullsTriangles && _reusedShadows.IncludesStatic;
        if (!canCull || !isWorthCulling || placed.VisibleTriangles is not { } visibleTriangles)
            return ref batches.Add(mesh);

        visibleTriangles.Update(mesh, placed.Instance, placed.StaticHash, placed.Material.Sway, View);
        return ref batches.Add(mesh, visibleTriangles);
    }

    /// <summary>Adds a shape with soft edges, given by its half axes.</summary>
    public void AddDisc(Vector3 center, Vector3 x, Vector3 y, Color color, SoftRim rim)
    {
        if (!_frustum.Touches(center, x.Length() + y.Length()))
            return;

        var corners = Soft.AddQuad();
        if (corners.IsEmpty)
            return;

        var rgba = color.ToRgba8();
        corners[0] = new SoftVertex(center - x - y, new Vector2(-1, -1), rim, rgba);
        corners[1] = new SoftVertex(center + x - y, new Vector2(1, -1), rim, rgba);
        corners[2] = new SoftVertex(center + x + y, new Vector2(1, 1), rim, rgba);
        corners[3] = new SoftVertex(center - x + y, new Vector2(-1, 1), rim, rgba);
    }
}
