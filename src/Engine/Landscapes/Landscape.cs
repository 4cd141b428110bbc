using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;

namespace Engine.Landscapes;

/// <summary>
/// An island made from a text map: its shore, the height of the ground, where people can
/// stand, and the meshes that show it. The sea is at height 0.
/// </summary>
public sealed class Landscape : IGround
{
    /// <summary>Distance between two nodes of the ground, in world units. Paths and shores can't have finer details.</summary>
    public const float Step = 0.5f;

    /// <summary>Steepest slope that people can climb, as height divided by distance.</summary>
    private const float MaxSlope = 1.1f;

    /// <summary>Largest step down from a deck that people can take, in world units.</summary>
    private const float MaxStepDown = 0.45f;

    private const float CliffHeight = 2.6f;

    private const float MaxSeaDepth = 2.5f;

    private readonly Hill[] _hills;
    private readonly float[] _yardLevels;
    private readonly GridField _footing;
    private readonly GridField _floors;
    private Mesh[]? _ground;
    private (Mesh Mesh, GroundPart Part)[]? _covers;

    public Landscape(TextMap map, LandscapeStyle style, params Hill[] hills)
    {
        Map = map;
        Style = style;
        _hills = hills;
        Lines = new GroundLines(map, style);
        Colors = new GroundColors(this, Lines, style);

        _yardLevels = [.. style.Yards.Select(yard => NaturalHeight(yard.Middle))];
        Heights = Lines.NewField().Fill(ComputeHeight);
        _footing = Lines.NewField().Fill(ComputeFooting);
        _floors = Heights;
        if (style.Decks.Count == 0)
            return;

        _floors = Lines.NewField().Fill(FloorHeightAt);
        _footing.Fill(ComputeFootingWithDecks);
    }

    public TextMap Map { get; }

    /// <summary>Distance from the waterline, positive on land. The sea needs it for foam and shallow water.</summary>
    public GridField Shore => Lines.Shore;

    /// <summary>Opposite corners (x, z) of a rectangle that contains all of the land.</summary>
    public (Vector2 Min, Vector2 Max) Extent => (-Map.Size / 2, Map.Size / 2);

    internal GridField Heights { get; }

    internal LandscapeStyle Style { get; }

    internal GroundLines Lines { get; }

    internal GroundColors Colors { get; }

    /// <summary>Height at which people stand: on the ground, or on a deck above it.</summary>
    public float HeightAt(float x, float z) => _floors.At(x, z);

    /// <summary>Height of the ground itself, below any deck.</summary>
    public float GroundHeightAt(float x, float z) => Heights.At(x, z);

    /// <summary>Colour of the ground, including the painted lights.</summary>
    public Color ColorAt(Vector2 point) => Colors.At(point);

    /// <summary>Applies the painted lights to a mesh that lies on the ground.</summary>
    public Mesh Light(Mesh mesh)
    {
        if (Style.Lights.Count == 0)
            return mesh;

        var vertices = Array.ConvertAll(mesh.Vertices, vertex =>
        {
            var point = new Vector2(vertex.Position.X, vertex.Position.Z);
            return vertex with { Rgba8 = Colors.Lit(Color.FromRgba8(vertex.Rgba8), point).ToRgba8() };
        });
        return new Mesh(mesh.Name, vertices, mesh.Indices);
    }

    /// <summary>
    /// Height of the ground or the deck at a point, with sharp steps. <see cref="HeightAt"/> turns them into short slopes.
    /// </summary>
    public float FloorHeightAt(Vector2 point)
    {
        var earth = Heights.At(point.X, point.Y);
        var height = earth;
        foreach (var deck in Style.Decks)
        {
            // High decks extend slightly beyond their edges, so that people at the edge don't sink in.
            var level = deck.HeightAt(point, Heights);
            var minDistanceInside = level > earth + MaxStepDown ? -1.5f * Step : -0.05f;
            if (deck.DistanceInside(point) > minDistanceInside)
                height = MathF.Max(height, level);
        }

        return height;
    }

    public Vector3 OnGround(Vector2 point) => new(point.X, HeightAt(point.X, point.Y), point.Y);

    /// <summary>Positive where people can stand; negative in water and lava, and where it is too steep.</summary>
    public float FootingAt(float x, float z) => _footing.At(x, z);

    /// <summary>Creates the meshes, which takes a while. Can be called from any thread.</summary>
    public void Bake()
    {
        if (_covers is null)
            Bake([]);
    }

    /// <summary>
    /// Creates the visible and walkable ground and the sea around it. The ground consists of
    /// many pieces, so that only those in view are drawn.
    /// </summary>
    public SceneObject Build()
    {
        Bake();
        return CreateObject();
    }

    /// <inheritdoc cref="Build()"/>
    /// <param name="renderers">Objects that already stand on it. Nothing grows through them.</param>
    public SceneObject Build(IEnumerable<MeshRenderer> renderers)
    {
        Bake([.. renderers]);
        return CreateObject();
    }

    private void Bake(MeshRenderer[] renderers)
    {
        Parallel.Invoke(BakeCovers, BakeGround);

        void BakeCovers() => _covers = new CoverMesher(this, new Footprints(this, renderers)).Build();

        void BakeGround() => _ground ??= [.. new GroundMesher(this).Build()];
    }

    private SceneObject CreateObject()
    {
        var ground = new SceneObject("Ground")
        {
            Components = { new NavigationSurface(this), new WaterSurface(Shore) },
        };
        foreach (var (mesh, part) in _covers!)
            Add(new MeshRenderer(mesh) { CastsShadow = false, Ground = part });
        foreach (var mesh in _ground!)
            Add(new MeshRenderer(mesh) { CastsShadow = HasCliff(mesh), Ground = GroundPart.Land });
        return ground;

        void Add(MeshRenderer piece) =>
            ground.Children.Add(new SceneObject(piece.Mesh.Name) { Components = { piece } });

        // Nothing else is high enough for a shadow that is worth its triangles.
        static bool HasCliff(Mesh mesh) => mesh.Bounds.Max.Y - MathF.Max(0, mesh.Bounds.Min.Y) > 1.5f;
    }

    /// <summary>Height divided by distance.</summary>
    public float SteepnessAt(Vector2 point) => Steepness(Heights, point);

    public bool IsInTrench(Vector2 point) => Style.Trenches.Any(trench => trench.Distance(point) < trench.HalfWidth + 0.5f);

    public bool IsOnDeck(Vector2 point) => Style.Decks.Any(deck => deck.DistanceInside(point) > -0.15f);

    /// <summary>Distance from the edge of the terrace; positive on it.</summary>
    public float DistanceInsideTerrace(Vector2 point) => Style.Terrace is { } terrace
        ? MathF.Min(-DistanceInsidePath(point) - terrace.Gap, terrace.Radius - Vector2.Distance(point, terrace.Middle))
        : float.NegativeInfinity;

    /// <summary>Distances from the borders, positive inside. For cover that grows along them.</summary>
    public float DistanceInsidePath(Vector2 point) => Lines.Paths.At(point.X, point.Y);

    public float DistanceInsideGrass(Vector2 point) => Lines.Grass.At(point.X, point.Y);

    public float DistanceInsideDarkGrass(Vector2 point) => Lines.DarkGrass.At(point.X, point.Y);

    internal bool IsCliff(Vector2 point) => Lines.Cliffs.At(point.X, point.Y) > -0.8f || SteepnessAt(point) > 0.95f;

    /// <summary>Goes from 0 to 1 across the border of a field.</summary>
    private static float FractionInside(GridField field, Vector2 point) => Blend.Smooth(-0.3f, 0.3f, field.At(point.X, point.Y));

    private float ComputeHeight(Vector2 point)
    {
        var shore = Shore.At(point.X, point.Y);
        if (shore < 0)
            return MathF.Max(-MaxSeaDepth, shore * 0.42f);

        var height = LevelYards(point, NaturalHeight(point));
        if (Style.Terrace is { } terrace)
            height += terrace.HeightAt(point, DistanceInsideTerrace(point));
        foreach (var road in Style.HillRoads)
            height = road.Cut(point, height);
        foreach (var trench in Style.Trenches)
            height -= trench.Depth * Blend.Smooth(trench.HalfWidth + 0.35f, trench.HalfWidth - 0.45f, trench.Distance(point));

        // Cliffs rise in two steps: a lower one at their edge, and an upper one behind it.
        var insideCliff = Lines.Cliffs.At(point.X, point.Y);
        var lowerStep = Blend.Smooth(-0.45f, 0.55f, insideCliff);
        var upperStep = Blend.Smooth(1.6f, 2.2f, insideCliff + 0.5f * Noise.At(point, 2.3f, Style.Seed + 6));
        return height + CliffHeight * (0.62f * lowerStep + 0.38f * upperStep) * (1 + 0.2f * Noise.At(point, 3, 9));
    }

    /// <summary>Height of the ground without yards, terraces, roads, trenches and cliffs.</summary>
    private float NaturalHeight(Vector2 point)
    {
        var shore = Shore.At(point.X, point.Y);
        var height = 0.42f * Blend.Smooth(0, 3.5f, shore) + 0.14f * shore / (shore + 0.35f);

        // Grass is slightly higher than sand, and paths are trodden into it.
        height += 0.24f * FractionInside(Lines.Grass, point) - 0.07f * FractionInside(Lines.Paths, point);
        height += 0.16f * Noise.At(point, 7, Style.Seed + 5) * Blend.Smooth(2, 6, shore);
        foreach (var hill in _hills)
            height += hill.HeightAt(point);
        return height;
    }

    /// <summary>Levels yards and a strip around them. From there, the ground slopes to its original height.</summary>
    private float LevelYards(Vector2 point, float height)
    {
        const float stripWidth = Step;
        const float slopeWidth = 1.8f;
        var weightedLevels = 0f;
        var totalWeight = 0f;
        var nearest = float.MaxValue;
        for (var i = 0; i < _yardLevels.Length; i++)
        {
            var distance = MathF.Max(0, -Style.Yards[i].DistanceInside(point));
            if (distance > stripWidth + slopeWidth || !Style.Yards[i].IsLevel)
                continue;

            nearest = MathF.Min(nearest, distance);

            // Between two yards, the nearer one has nearly all of the weight.
            var weight = MathF.Pow(distance + 0.05f, -3);
            weightedLevels += weight * _yardLevels[i];
            totalWeight += weight;
        }

        if (totalWeight == 0)
            return height;

        // The waterline must not move.
        var distanceFraction = Blend.Smooth(stripWidth + slopeWidth, stripWidth, nearest);
        var fraction = distanceFraction * Blend.Smooth(0, 1.5f, Shore.At(point.X, point.Y));
        return float.Lerp(height, weightedLevels / totalWeight, fraction);
    }

    private float ComputeFooting(Vector2 point)
    {
        var footing = MathF.Min(Shore.At(point.X, point.Y) - 0.35f, -0.2f - Lines.Cliffs.At(point.X, point.Y));
        foreach (var trench in Style.Trenches)
            footing = MathF.Min(footing, trench.Distance(point) - trench.HalfWidth - 0.1f);

        // Next to a terrace, the distance from its wall decides. Its line is smooth, while steepness on a grid has jagged edges.
        if (Style.Terrace is { } terrace && MathF.Abs(DistanceInsideTerrace(point)) < 1)
            return MathF.Min(footing, terrace.DistanceToWall(point, DistanceInsideTerrace(point)) - 0.4f);

        return MathF.Min(footing, Climbability(Heights, point));
    }

    private static float Steepness(GridField heights, Vector2 point)
    {
        const float distance = 0.4f;
        return heights.SlopeAt(point, distance).Length() / (2 * distance);
    }

    /// <summary>Negative where it is too steep, at the side of a high deck as well as on a rock.</summary>
    private static float Climbability(GridField heights, Vector2 point) => 2 * (MaxSlope - Steepness(heights, point));

    private float ComputeFootingWithDecks(Vector2 point, float footing)
    {
        var insideDeck = Style.Decks.Max(deck => deck.DistanceInside(point));

        // Farther away, nothing changes, not even along the wall of a terrace.
        if (insideDeck < -1)
            return footing;

        // Next to a high deck there is only air.
        var isHigh = _floors.At(point.X, point.Y) > Heights.At(point.X, point.Y) + MaxStepDown;
        return MathF.Min(isHigh ? insideDeck : MathF.Max(footing, insideDeck), Climbability(_floors, point));
    }
}
