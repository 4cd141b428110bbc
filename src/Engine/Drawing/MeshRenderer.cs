namespace Engine.Drawing;

/// <summary>Shows a mesh where the object is.</summary>
public sealed class MeshRenderer(Mesh mesh) : Visual, IHasColor, IFades
{
    /// <summary>What has moved counts as standing after so many pictures without a move.</summary>
    private const int RestPictures = 60;

    /// <summary>Who gets farther between two pictures has been put somewhere else.</summary>
    private const float LongestStep = 0.5f;

    /// <summary>What comes so many frames after its scene is no piece of it: an arrow, a coin.</summary>
    private const int OpeningFrames = 60;

    private readonly SeenFaces _faces = new();
    private readonly RestWatch _watch = new();
    private MeshInstance _instance;
    private Vector3 _center;
    private float _radius;
    private Mesh? _placedMesh;
    private int _placedAt = -1;

    /// <summary>Differs for each thing in each place.</summary>
    private int _placeMark;

    private long _standsFrom;
    private bool _isNew;

    public Mesh Mesh { get; set; } = mesh;

    public Material Material { get; set; } = Material.Plain;

    /// <summary>Multiplies the colours of the vertices.</summary>
    public Color Tint { get; set; } = Color.White;

    Color IHasColor.Color
    {
        get => Tint;
        set => Tint = value;
    }

    /// <summary>Light added on top, for flashes; its alpha is the strength.</summary>
    public Color Glow { get; set; } = Color.Clear;

    public bool CastsShadow { get; set; } = true;

    /// <summary>Never counts as standing: its shadow is drawn anew in every picture.</summary>
    public bool Roams { get; init; }

    /// <summary>What belongs to the ground takes shadows from the sheet of the ground.</summary>
    public GroundPart Ground { get; init; }

    /// <inheritdoc/>
    /// <remarks>Its shadow goes first.</remarks>
    public float Presence { get; set; } = 1;

    /// <summary>What is missing of it is missing only at <see cref="CutOpenings"/>.</summary>
    public bool IsCutOpen { get; set; }

    /// <summary>More there than not.</summary>
    public bool IsThere => Presence > 0.5f;

    internal override bool HidesAll => base.HidesAll && Presence >= 1;

    /// <summary>People move on, and the ground is never in the way.</summary>
    public bool HidesPeople =>
        !Roams && Ground == GroundPart.None && Mesh.Bounds.Max.Y > SeenPlace.LowestCover;

    /// <summary>Whoever has one is seen through whatever stands before him.</summary>
    public Ghost? Ghost { get; set; }

    /// <summary>Light from behind along its upper edges, from 0 to 1: it stands out from the ground.</summary>
    public float Rim { get; set; }

    /// <summary>Marks which of these points the eye doesn't see for this thing.</summary>
    /// <param name="around">Holds all of them. PERF: most things are nowhere near their way to the eye.</param>
    /// <returns>How many of them it hides.</returns>
    public int MarkHidden(Span<bool> isHidden, ReadOnlySpan<Vector3> points, SeenPlace around, Vector3 eye)
    {
        ref readonly var world = ref Transform.WorldMatrix;
        var radius = Vector3.TransformNormal(Mesh.Bounds.Size / 2, world).Length();
        if (!around.Meets(Vector3.Transform(Mesh.Bounds.Center, world), radius, eye)
            || !Matrix4x4.Invert(world, out var inside))
            return 0;
        var shape = Mesh.Lighter ?? Mesh;
        var count = 0;
        for (var i = 0; i < points.Length; i++)
        {
            if (!shape.Blocks(Vector3.Transform(points[i], inside), Vector3.TransformNormal(eye - points[i], inside)))
                continue;
            isHidden[i] = true;
            count++;
        }

        return count;
    }

    /// <param name="sight">Of length 1.</param>
    /// <returns>Units to where the eye meets it; the farthest if it doesn't.</returns>
    public float DistanceFrom(Vector3 eye, Vector3 sight, float farthest) =>
        Matrix4x4.Invert(Transform.WorldMatrix, out var inside)
            ? farthest * Mesh.Meet(Vector3.Transform(eye, inside), Vector3.TransformNormal(sight * farthest, inside))
            : farthest;

    /// <summary>Takes over the block's values; what the block doesn't name goes back to plain.</summary>
    public void Apply(PropertyBlock block)
    {
        Tint = block.Get("Tint", "Alpha", Color.White);
        Glow = block.Get("Glow", "GlowStrength", Color.Clear);
    }

    public override void Draw(FrameContent frame)
    {
        var step = Vector3.Zero;
        if (_placedAt != Transform.ChangeCount || _placedMesh != Mesh)
        {
            var before = _center;
            // What came with its scene is taken to stand until it moves.
            if (_placedAt >= 0 && _placedAt != Transform.ChangeCount)
                _standsFrom = frame.Number + RestPictures;
            Place();
            step = _center - before;
            if (step.LengthSquared() > LongestStep * LongestStep)
                step = Vector3.Zero;
        }

        if (_isNew)
            (_isNew, _standsFrom) = (false, frame.Number + RestPictures);
        var standing = Roams || frame.Number < _standsFrom ? 0 : _placeMark;
        frame.AddMesh(new PlacedMesh(Mesh, Material, ref _instance)
        {
            Tint = Presence < 1 ? Tint.WithAlpha(Tint.A * Presence) : Tint,
            Glow = Glow,
            Center = _center,
            Radius = _radius,
            CastsShadow = CastsShadow && (IsCutOpen || Presence > 0.6f),
            Standing = standing,
            Step = step,
            Ground = Ground,
            Faces = _faces,
            Watch = _watch,
            Ghost = Ghost,
            Rim = Rim,
            IsCutOpen = IsCutOpen,
        });
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // All standing shadows are drawn again for each thing that comes to stand: those who soon fly on aren't worth it.
        _isNew = Object.Scene is { } scene && Clock.Frame > scene.OpenedAt + OpeningFrames;
    }

    private void Place()
    {
        ref readonly var world = ref Transform.WorldMatrix;
        _instance.Place(world);
        _center = Vector3.Transform(Mesh.Bounds.Center, world);
        _radius = (Mesh.Bounds.Size / 2 * new Vector3(
            new Vector3(world.M11, world.M12, world.M13).Length(),
            new Vector3(world.M21, world.M22, world.M23).Length(),
            new Vector3(world.M31, world.M32, world.M33).Length())).Length();
        (_placedAt, _placedMesh) = (Transform.ChangeCount, Mesh);
        _placeMark = HashCode.Combine(this, Mesh, _placedAt) | 1;
    }
}
