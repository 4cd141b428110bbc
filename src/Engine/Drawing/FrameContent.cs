using Engine.Cameras;
using Engine.Logging;

namespace Engine.Drawing;

/// <summary>
/// What one picture shows, ready for the graphics card: chosen by layer and view, gathered by mesh. It knows nothing
/// of the window, so the work can be tested and measured without one.
/// </summary>
public sealed class FrameContent : LitMeshes
{
    /// <summary>Nobody sees, in pixels, that a lighter mesh lies so far from where it should.</summary>
    private const float Unseen = 1;

    /// <summary>
    /// Beyond it, what stands may be up to twice as far off: trees and roofs in the haze, at which nobody looks.
    /// </summary>
    private const float MiddleDistance = 25;

    /// <summary>The same for shadows of standing things, in units of the world: they fall on their own walls.</summary>
    private const float UnseenOnWalls = 0.02f;

    private const float InvisibleBelow = 1.2f;

    /// <summary>The corners of smaller things lie so close that shadows needn't be looked up between them.</summary>
    private const float SmallBelow = 150;

    /// <summary>Alpha of what nobody can see any more.</summary>
    private const float Gone = 0.01f;

    /// <summary>Whoever has less alpha can be looked through.</summary>
    private const float Opaque = 0.999f;

    /// <summary>Smaller meshes are drawn faster all at once than one by one without their hidden triangles.</summary>
    private const int WorthChoosing = 100;

    /// <summary>A square from -1 to 1, at height 1 for a way from its foot to its middle.</summary>
    private static readonly Mesh Patch = new("Patch",
        [
            new(new(-1, -1, 1), Vector3.UnitZ, 0), new(new(1, -1, 1), Vector3.UnitZ, 0),
            new(new(1, 1, 1), Vector3.UnitZ, 0), new(new(-1, 1, 1), Vector3.UnitZ, 0),
        ], [0, 1, 2, 0, 2, 3]);

    private readonly HiddenPlaces? _hidden;

    /// <summary>What is being added.</summary>
    private Visual _visual = null!;

    private Frustum _frustum;
    private Vector3 _acrossSun;
    private Vector3 _upSun;
    private KnownShadows _known;
    private bool _isForSun;
    private Vector3 _shadowSlope;
    private float _pixelsPerUnit;
    private bool _hasShadows;
    private bool _viewRests;

    /// <summary>
    /// Leaves out what is hidden, and the triangles of standing things that the camera can't see. Graphics cards don't
    /// need it.
    /// </summary>
    public bool ChoosesFaces
    {
        get => _hidden is not null;
        init => _hidden = value ? new HiddenPlaces() : null;
    }

    public CameraView View { get; private set; }

    /// <summary>The picture's own axes in the world, for what faces the camera.</summary>
    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    /// <summary>Counts the pictures.</summary>
    public long Number { get; private set; }

    /// <summary>Differs once anything that throws a shadow has come to rest, left its place, come or gone.</summary>
    public int StandingMark { get; private set; }

    /// <summary>
    /// Solid things that have looked the same for a while. They stand apart from the others while the camera rests, so
    /// that a picture of them can be kept.
    /// </summary>
    public LitMeshes AtRest { get; } = new();

    /// <summary>Differs once something else is at rest than before.</summary>
    public ulong RestMark { get; private set; }

    /// <summary>What shows through whatever stands before it.</summary>
    public MeshBatches ShownThrough { get; } = new();

    public MeshBatches Shadows { get; } = new();

    /// <summary>Squares that cover, as the sun sees it, all that throws a shadow.</summary>
    public MeshBatches Patches { get; private set; } = new();

    /// <summary>The same of the last picture.</summary>
    public MeshBatches LastPatches { get; private set; } = new();

    /// <summary>The same of the picture before the last: two sheets of light take turns.</summary>
    public MeshBatches OldPatches { get; private set; } = new();

    public MeshBatches SeeThrough { get; } = new();

    public MeshBatches Outlines { get; } = new();

    /// <summary>Of those who are shown through what stands before them.</summary>
    public MeshBatches OutlinesThrough { get; } = new();

    public SoftGeometry Soft { get; } = new();

    public WaterSurface? Water { get; internal set; }

    /// <summary>Off for all pictures, however they are lit.</summary>
    public bool ThrowsShadows { get; set; } = true;

    /// <param name="toSun">Where shadows come from; none for pictures without shadows.</param>
    /// <param name="known">Shadows that needn't be gathered.</param>
    /// <param name="viewRests">The camera stands where it stood in the last picture: <see cref="AtRest"/> is wanted.</param>
    public void Gather(IReadOnlyList<Visual> visuals, in CameraView view, uint layers, Vector3? toSun = null,
        KnownShadows known = default, bool viewRests = false)
    {
        Number++;
        _viewRests = viewRests;
        (_known, _isForSun) = (known, false);
        if (known is { Standing: true, Moving: false })
        {
            (Patches, LastPatches, OldPatches) = (OldPatches, Patches, LastPatches);
            Patches.Clear();
            // A little wider than what they cover, for the soft rims.
            _acrossSun = Vector3.Normalize(Vector3.Cross(toSun!.Value, Vector3.UnitZ)) * 1.1f;
            _upSun = Vector3.Normalize(Vector3.Cross(_acrossSun, toSun.Value)) * 1.1f;
        }

        View = view;
        Right = Vector3.Transform(Vector3.UnitX, view.Rotation);
        Up = Vector3.Transform(Vector3.UnitY, view.Rotation);
        _frustum = new Frustum(view.ViewProjection);
        _hasShadows = toSun.HasValue;
        _shadowSlope = toSun is { } direction ? direction / direction.Y : Vector3.Zero;
        _pixelsPerUnit = view.Projection.M22 * view.ScreenSize.Y / 2;
        _hidden?.Begin(view, StandingMark);
        Gather(visuals, layers);
    }

    /// <summary>Finds only what stands in a part of the sun's view and throws a shadow, and the land there.</summary>
    /// <param name="number">Of the picture that it is for.</param>
    public void GatherStanding(IReadOnlyList<Visual> visuals, in SunArea area, uint layers, long number)
    {
        Number = number;
        _isForSun = _hasShadows = true;
        _frustum = new Frustum(area.Matrix);
        Gather(visuals, layers);
    }

    private void Gather(IReadOnlyList<Visual> visuals, uint layers)
    {
        StandingMark = 0;
        RestMark = 0;
        ClearMeshes();
        AtRest.ClearMeshes();
        ShownThrough.Clear();
        Shadows.Clear();
        SeeThrough.Clear();
        Outlines.Clear();
        OutlinesThrough.Clear();
        Soft.Clear();
        Water = null;
        for (var i = 0; i < visuals.Count; i++)
        {
            var visual = _visual = visuals[i];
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

    public void AddMesh(in PlacedMesh thing)
    {
        var castsShadow = thing.CastsShadow && ThrowsShadows && _hasShadows;
        if (castsShadow || thing.Ground == GroundPart.Land)
            StandingMark += thing.Standing;
        if (_isForSun)
        {
            AddForSun(thing, castsShadow);
            return;
        }

        var distance = MathF.Max(Vector3.Distance(thing.Center, View.Position) - thing.Radius, View.Near);
        var pixels = thing.Radius * 2 * _pixelsPerUnit / distance;
        if (pixels < InvisibleBelow)
            return;
        var traits = thing.Material.PackTraits(thing.Rim, thing.IsCutOpen);
        var isHidden = thing.Ghost is not { Strength: > 0 } && _hidden?.Hide(thing) == true;
        if (castsShadow && !_known.Moving && (thing.Standing == 0 || !_known.Standing))
            AddShadow(thing, traits, isHidden);
        if (!isHidden && _frustum.Touches(thing.Center, thing.Radius)
            && _frustum.TouchesBox(thing.Center, thing.Place, thing.Mesh.Bounds.Size / 2))
            AddVisible(thing, traits, pixels, distance);
    }

    private void AddForSun(in PlacedMesh thing, bool castsShadow)
    {
        if (castsShadow && thing.Standing != 0 && _frustum.Touches(thing.Center, thing.Radius))
            Shadows.Add(thing.Mesh.OutlineWithin(UnseenOnWalls)) = thing.Place;
        if (thing.Ground == GroundPart.Land && _frustum.Touches(thing.Center with { Y = 0 }, thing.Radius))
            Ground.Add(thing.Mesh) = thing.Place;
    }

    private void AddShadow(in PlacedMesh thing, uint traits, bool isHidden)
    {
        // It falls from where the thing stands to the ground at height 0.
        var way = -_shadowSlope * MathF.Max(thing.Center.Y, 0);
        if (!_frustum.Touches(thing.Center, thing.Center + way, thing.Radius) || (isHidden && _hidden!.Hide(thing, way)))
            return;
        ref var shadow = ref Shadows.Add(thing.Mesh.OutlineWithin(MeshSimplifier.LargestErrorOfShadow));
        shadow = thing.Place;
        shadow.Traits = traits;
        if (_known.AreShownLater)
        {
            // Where the thing will be then, or the shadows of runners would trail behind their feet.
            shadow.X.W += thing.Step.X;
            shadow.Z.W += thing.Step.Z;
        }

        if (_known.Standing)
            AddPatch(thing.Center + new Vector3(shadow.X.W - thing.Place.X.W, 0, shadow.Z.W - thing.Place.Z.W),
                thing.Radius, shadow);
    }

    /// <param name="pixels">So large it looks.</param>
    /// <param name="distance">So far away it is.</param>
    private void AddVisible(in PlacedMesh thing, uint traits, float pixels, float distance)
    {
        var unseen = thing.Standing == 0 ? Unseen : Unseen * Math.Clamp(distance / MiddleDistance, 1, 2);
        var mesh = thing.Mesh.Within(unseen / pixels * thing.Mesh.Bounds.Size.Length());
        var color = thing.Material.Tint * thing.Tint;
        if (color.A < Gone)
            return;
        var place = this as LitMeshes;
        // Watched while the camera moves, too: once it rests, everything else does so already. What the wind bends never rests.
        if (ChoosesFaces && thing.Material.Sway == 0 && thing.Watch is { } watch && color.A >= Opaque
            && watch.Rests(thing, Number) && _viewRests)
        {
            place = AtRest;
            RestMark += watch.Look;
        }

        ref var instance = ref AddTo(BatchesFor(place, thing, color, pixels), mesh, thing);
        instance = thing.Place;
        instance.Tint = color.ToRgba8();
        instance.Glow = (thing.Glow.A > 0 ? thing.Glow : thing.Material.Glow).ToRgba8();
        instance.Traits = traits;
        if (thing.Material.Outline.A > 0)
        {
            ref var outline = ref (thing.Ghost is { Strength: > 0 } ? OutlinesThrough : Outlines).Add(mesh.Hull);
            outline = instance;
            outline.Tint = thing.Material.Outline.ToRgba8();
        }

        if (thing.Standing != 0 && thing.Ground == GroundPart.None && pixels >= SmallBelow)
            _hidden?.Add(_visual, thing, color.A >= Opaque);
        if (thing.Ghost is { Strength: > 0 } ghost)
        {
            // Whoever is behind something is mostly in its shade.
            ShownThrough.Add(mesh) = instance with
            {
                Tint = color.WithAlpha(ghost.Cover * ghost.Strength).ToRgba8(),
                Traits = Color.Pack(thing.Material.Sway, MathF.Max(ghost.Light, thing.Material.OwnLight), thing.Rim, 0),
            };
        }
    }

    private MeshBatches BatchesFor(LitMeshes meshes, in PlacedMesh thing, Color color, float pixels) =>
        color.A < Opaque ? SeeThrough
        : !_known.Standing ? meshes.Solid
        : thing.Ground == GroundPart.Land ? meshes.Ground
        : thing.Ground == GroundPart.Cover ? meshes.Covers
        : thing.Standing == 0 ? meshes.Moving
        : pixels < SmallBelow || thing.Material.Sway > 0 ? meshes.Small
        : meshes.Solid;

    /// <summary>Of a large standing thing only the triangles that can be seen.</summary>
    private ref MeshInstance AddTo(MeshBatches batches, Mesh mesh, in PlacedMesh thing)
    {
        if (!ChoosesFaces || !_known.Standing || thing.Standing == 0 || thing.Faces is not { } faces
            || mesh.TriangleCount < WorthChoosing)
            return ref batches.Add(mesh);
        faces.Choose(mesh, thing.Place, thing.Standing, thing.Material.Sway, View);
        return ref batches.Add(mesh, faces);
    }

    /// <param name="place">Patch and shadow have the same foot: the height of the ground below it moves both.</param>
    private void AddPatch(Vector3 center, float radius, in MeshInstance place)
    {
        ref var patch = ref Patches.Add(Patch);
        patch.X = new Vector4(_acrossSun.X * radius, _upSun.X * radius, center.X - place.X.W, place.X.W);
        patch.Y = new Vector4(_acrossSun.Y * radius, _upSun.Y * radius, center.Y - place.Y.W, place.Y.W);
        patch.Z = new Vector4(_acrossSun.Z * radius, _upSun.Z * radius, center.Z - place.Z.W, place.Z.W);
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
