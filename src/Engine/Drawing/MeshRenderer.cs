namespace Engine.Drawing;

public sealed class MeshRenderer(Mesh mesh) : Visual, IHasColor, IFades
{
    /// <summary>Frames without movement after which an object counts as static.</summary>
    private const int FramesUntilStatic = 60;

    /// <summary>An object that moves farther between two frames, in world units, has been put somewhere else.</summary>
    private const float TeleportDistance = 0.5f;

    /// <summary>Below this visibility, an object that fades out has no shadow any more.</summary>
    private const float MinVisibilityForShadow = 0.6f;

    /// <summary>
    /// Frames after the opening of a scene in which new objects count as part of it. Later ones, such
    /// as arrows and coins, only become static after a while.
    /// </summary>
    private const int SceneOpeningFrames = 60;

    private readonly VisibleTriangles _visibleTriangles = new();
    private readonly ChangeDetector _changeDetector = new();
    private MeshInstance _instance;
    private Vector3 _center;
    private float _radius;
    private Mesh? _placedMesh;
    private int _placedChangeCount = -1;
    private (Mesh? Mesh, int ChangeCount, Vector3 Center, float Radius) _sphere;

    /// <summary>Hash of the object, its mesh and its position. Never 0, which stands for an object that moves.</summary>
    private int _placeHash;

    private long _staticFromFrame;

    /// <summary>Whether the object has appeared after the opening of its scene, and wasn't drawn yet.</summary>
    private bool _isNew;

    public Mesh Mesh { get; set; } = mesh;

    public Material Material { get; set; } = Material.Plain;

    /// <summary>Multiplies the vertex colours.</summary>
    public Color Tint { get; set; } = Color.White;

    Color IHasColor.Color
    {
        get => Tint;
        set => Tint = value;
    }

    /// <summary>Colour mixed over the result, for flashes; its alpha is the strength.</summary>
    public Color Glow { get; set; } = Color.Clear;

    public bool CastsShadow { get; set; } = true;

    /// <summary>Whether the object never counts as static, so that its shadow is drawn in every frame.</summary>
    public bool IsDynamic { get; init; }

    /// <summary>Whether this is part of the ground, which receives shadows in its own way.</summary>
    public GroundPart Ground { get; init; }

    /// <inheritdoc/>
    /// <remarks>The shadow disappears before the object does.</remarks>
    public float Visibility { get; set; } = 1;

    /// <summary>Whether the object fades only inside the <see cref="Cutaways"/>, not as a whole.</summary>
    public bool IsCutOpen { get; set; }

    public bool IsMostlyVisible => Visibility > 0.5f;

    /// <summary>A sphere around the object. PERF: only calculated again when it has moved.</summary>
    private (Vector3 Center, float Radius) Sphere
    {
        get
        {
            if (_sphere.Mesh != Mesh || _sphere.ChangeCount != Transform.ChangeCount)
            {
                ref readonly var world = ref Transform.WorldMatrix;
                var scale = new Vector3(
                    new Vector3(world.M11, world.M12, world.M13).Length(),
                    new Vector3(world.M21, world.M22, world.M23).Length(),
                    new Vector3(world.M31, world.M32, world.M33).Length());
                var center = Vector3.Transform(Mesh.Bounds.Center, world);
                var radius = (Mesh.Bounds.Size / 2 * scale).Length();
                _sphere = (Mesh, Transform.ChangeCount, center, radius);
            }

            return (_sphere.Center, _sphere.Radius);
        }
    }

    internal override bool HidesAll => base.HidesAll && Visibility >= 1;

    /// <summary>Whether the object is large and steady enough to hide people.</summary>
    public bool HidesPeople =>
        !IsDynamic && Ground == GroundPart.None && Mesh.Bounds.Max.Y > ViewTarget.MinCoverHeight;

    /// <summary>Opacity with which the object shows through whatever hides it, from 0 to 1.</summary>
    public float Silhouette { get; set; }

    /// <summary>Strength of the light along its upper edges, from 0 to 1, which sets it off from the ground.</summary>
    public float RimLight { get; set; }

    /// <summary>Marks those of the points that this object hides from the camera.</summary>
    /// <param name="around">Contains all the points. PERF: most objects are ruled out by this alone.</param>
    /// <returns>The number of points that it hides.</returns>
    public int MarkHidden(Span<bool> isHidden, ReadOnlySpan<Vector3> points, ViewTarget around, Vector3 eye)
    {
        var (center, radius) = Sphere;
        if (!around.MayBeHiddenBy(center, radius, eye) || !Matrix4x4.Invert(Transform.WorldMatrix, out var toMesh))
            return 0;

        var shape = Mesh.SimpleVersion ?? Mesh;
        var count = 0;
        for (var i = 0; i < points.Length; i++)
        {
            var point = Vector3.Transform(points[i], toMesh);
            var toEye = Vector3.TransformNormal(eye - points[i], toMesh);
            if (!shape.Blocks(point, toEye))
                continue;

            isHidden[i] = true;
            count++;
        }

        return count;
    }

    /// <param name="sight">Direction of the ray, of length 1.</param>
    /// <returns>The distance at which the ray hits the mesh; <paramref name="farthest"/> if it doesn't.</returns>
    public float DistanceFrom(Vector3 eye, Vector3 sight, float farthest)
    {
        var (center, radius) = Sphere;

        // PERF: most objects are ruled out by this alone.
        var meetsSphere = Vector3.Cross(center - eye, sight).LengthSquared() <= radius * radius;
        if (!meetsSphere || !Matrix4x4.Invert(Transform.WorldMatrix, out var toMesh))
            return farthest;

        var from = Vector3.Transform(eye, toMesh);
        var ray = Vector3.TransformNormal(sight * farthest, toMesh);
        return farthest * Mesh.Raycast(from, ray);
    }

    /// <summary>Takes over the values of the block. Those that it doesn't contain are reset.</summary>
    public void Apply(PropertyBlock block)
    {
        Tint = block.Get("Tint", "Alpha", Color.White);
        Glow = block.Get("Glow", "GlowStrength", Color.Clear);
    }

    public override void Draw(FrameContent frame)
    {
        var step = Vector3.Zero;
        if (_placedChangeCount != Transform.ChangeCount || _placedMesh != Mesh)
            step = Place(frame.Number);

        if (_isNew)
        {
            _isNew = false;
            _staticFromFrame = frame.Number + FramesUntilStatic;
        }

        var staticHash = IsDynamic || frame.Number < _staticFromFrame ? 0 : _placeHash;
        frame.AddMesh(new PlacedMesh(Mesh, Material, ref _instance)
        {
            Tint = Visibility < 1 ? Tint.WithAlpha(Tint.A * Visibility) : Tint,
            Glow = Glow,
            Center = _center,
            Radius = _radius,
            CastsShadow = CastsShadow && (IsCutOpen || Visibility > MinVisibilityForShadow),
            StaticHash = staticHash,
            Step = step,
            Ground = Ground,
            VisibleTriangles = _visibleTriangles,
            ChangeDetector = _changeDetector,
            Silhouette = Silhouette,
            RimLight = RimLight,
            IsCutOpen = IsCutOpen,
        });
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();

        // Each new static object makes all static shadows be drawn again. That isn't worth it for one that soon flies away.
        _isNew = Object.Scene is { } scene && Clock.Frame > scene.OpenFrame + SceneOpeningFrames;
    }

    /// <summary>Takes over the position of the object, and the shape of its mesh.</summary>
    /// <returns>The movement since the last frame.</returns>
    private Vector3 Place(long frame)
    {
        // Objects that came with the scene count as static until they move.
        if (_placedChangeCount >= 0 && _placedChangeCount != Transform.ChangeCount)
            _staticFromFrame = frame + FramesUntilStatic;

        var previousCenter = _center;
        _instance.SetWorldMatrix(Transform.WorldMatrix);
        (_center, _radius) = Sphere;
        _placedChangeCount = Transform.ChangeCount;
        _placedMesh = Mesh;
        _placeHash = HashCode.Combine(this, Mesh, _placedChangeCount) | 1;

        var step = _center - previousCenter;
        return step.LengthSquared() > TeleportDistance * TeleportDistance ? Vector3.Zero : step;
    }
}
