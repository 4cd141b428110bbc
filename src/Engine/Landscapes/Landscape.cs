using System.Numerics;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;

namespace Engine.Landscapes;

/// <summary>
/// An island made from a text map: where its shore runs, how high the ground is, where one can stand, and the meshes
/// that show it. The surface of the sea lies at height 0.
/// </summary>
public sealed class Landscape : IGround
{
    /// <summary>Units between two nodes of the ground. Paths and shores are as sharp as this.</summary>
    public const float Step = 0.5f;

    // Sea around the map, so that the ground has sunk out of sight where the meshes end.
    private const float Rim = 6;

    /// <summary>Units of height a unit of way that people still climb.</summary>
    private const float Steepest = 1.1f;

    /// <summary>Nobody steps so far down from a deck.</summary>
    private const float HighStep = 0.45f;

    private readonly TextMap _map;
    private readonly LandscapeStyle _style;
    private readonly Hill[] _hills;
    private readonly GridField _heights;
    private readonly GridField _footing;
    private readonly GridField _floors;
    private readonly GridField _cliffs;
    private readonly GridField _paths;
    private readonly GridField _grass;
    private readonly GridField _darkGrass;
    private Mesh[]? _meshes;

    public Landscape(TextMap map, LandscapeStyle style, params Hill[] hills)
    {
        (_map, _style, _hills) = (map, style, hills);
        Shore = NewField().Fill(point => map.Share(point, ground => ground != Ground.Sea) - 0.5f
            + 0.05f * Noise.At(point, 3.1f, style.Seed)).Distances().Soften(3);
        _cliffs = NewField().Fill(point => map.Share(point, ground => ground == Ground.Cliff) - 0.5f).Distances();
        _paths = NewField().Fill(point => Path(point) + style.PathSway * Noise.At(point, 4.6f, style.Seed + 4)).Distances().Soften(4);
        if (style.PathLoss > 0)
            _paths = Narrow(_paths, style.PathLoss);
        _grass = NewField().Fill(Grass).Distances().Soften(2);
        _darkGrass = NewField().Fill(DarkGrass).Distances().Soften(2);
        _heights = NewField().Fill(Height);
        _footing = NewField().Fill(Footing);
        _floors = _heights;
        if (style.Decks.Count == 0)
            return;
        _floors = NewField().Fill(FloorAt);
        _footing.Fill(FootingWithDecks);
    }

    public TextMap Map => _map;

    /// <summary>Distances from the waterline, positive on land: what the water needs for its foam and shallows.</summary>
    public GridField Shore { get; }

    /// <summary>The corners (x, z) of a rectangle that holds all of the land.</summary>
    public (Vector2 Min, Vector2 Max) Extent => (-_map.Size / 2, _map.Size / 2);

    /// <summary>The paths that are drawn as lines.</summary>
    public IReadOnlyList<Way> Ways => _style.Ways;

    internal GridField Heights => _heights;

    internal LandscapeStyle Style => _style;

    /// <summary>Where feet stand: on the earth, or on a deck above it.</summary>
    public float HeightAt(float x, float z) => _floors.At(x, z);

    /// <summary>Of the earth, whatever lies over it.</summary>
    public float EarthAt(float x, float z) => _heights.At(x, z);

    public Vector3 OnGround(Vector2 point) => new(point.X, HeightAt(point.X, point.Y), point.Y);

    /// <summary>Above zero where one can stand, below zero in water and lava and where it is too steep.</summary>
    public float FootingAt(float x, float z) => _footing.At(x, z);

    /// <summary>Makes what is seen of the ground, which takes a while. Any thread may do it.</summary>
    public void Bake()
    {
        if (_meshes is not null)
            return;
        Mesh[] covers = [], ground = [];
        Parallel.Invoke(() => covers = [.. new CoverMesher(this).Build()], () => ground = [.. new GroundMesher(this).Build()]);
        _meshes = [.. covers, .. ground];
    }

    /// <summary>
    /// The ground to see and to walk on, in many pieces of which only those in view are drawn, and the sea around it.
    /// </summary>
    public SceneObject Build()
    {
        var ground = new SceneObject("Ground")
        {
            Components = { new NavigationSurface(this), new WaterSurface(Shore) },
        };
        Bake();
        foreach (var mesh in _meshes!)
        {
            ground.Children.Add(new SceneObject(mesh.Name)
            {
                Components = { Renderer(mesh) },
            });
        }

        return ground;

        // Only cliffs stand out enough to throw a shadow that is worth its triangles.
        MeshRenderer Renderer(Mesh mesh)
        {
            var isLand = mesh.Name.StartsWith("Ground");
            var hasCliff = isLand && mesh.Bounds.Max.Y - MathF.Max(0, mesh.Bounds.Min.Y) > 1.5f;
            return new MeshRenderer(mesh) { CastsShadow = hasCliff, Ground = isLand ? GroundPart.Land : GroundPart.Cover };
        }
    }

    /// <param name="side">Tells on which side of a hard edge the colour is wanted.</param>
    internal Color ColorAt(Vector2 point, Vector2? side = null)
    {
        var ground = GroundColor(point, side ?? point);
        foreach (var light in _style.Lights)
        {
            var near = 1 - Vector2.Distance(point, light.Place) / light.Radius;
            if (near > 0)
                ground = Color.Lerp(ground, ground * light.Color, near * near * (3 - 2 * near) * light.Strength);
        }

        return ground;
    }

    private Color GroundColor(Vector2 point, Vector2 side)
    {
        var shore = Shore.At(point.X, point.Y);
        if (shore < 0)
            return Color.Lerp(_style.Sand.Shade(0.9f), _style.SeaBed, Smooth(0.2f, 4.5f, -shore));
        var sand = Color.Lerp(_style.Sand.Shade(0.86f), _style.Sand, Smooth(0.1f, 1.1f, shore))
            .Shade(1 + 0.03f * Noise.At(point, 2.9f, _style.Seed + 8));
        var grassLine = _grass.At(point.X, point.Y);
        var pathLine = _paths.At(point.X, point.Y);
        var toEdge = MathF.Min(MathF.Abs(grassLine), MathF.Abs(pathLine));
        var grass = Color.Lerp(_style.Grass, _style.DarkGrass, Smooth(-0.6f, 0.9f, _darkGrass.At(point.X, point.Y)))
            .Shade(1 + 0.05f * Noise.At(point, 3.3f, _style.Seed + 7))
            .Shade(_style.EdgeShade + (1 - _style.EdgeShade) * Smooth(0.05f, 0.6f, toEdge));
        var color = Color.Lerp(sand, grass, Smooth(-0.04f, 0.04f, _grass.At(side.X, side.Y)));
        // Paths are brightest where most feet go.
        var path = _style.Path.Shade(0.86f + 0.17f * Smooth(0, 0.9f, pathLine))
            .Shade(1 + 0.03f * Noise.At(point, 2.1f, _style.Seed + 9));
        color = Color.Lerp(color, path, Smooth(-0.04f, 0.04f, _paths.At(side.X, side.Y)));
        // The wall of a terrace hides its slope.
        if (_style.Terrace is null || MathF.Abs(TerraceLine(point)) > 1.2f)
            color = Color.Lerp(color, _style.Rock, Smooth(0.75f, 1.3f, SteepnessAt(point)));
        return Color.Lerp(color, _style.Rock, Smooth(-0.9f, -0.2f, _cliffs.At(point.X, point.Y)));
    }

    /// <summary>Units of height a unit of way.</summary>
    public float SteepnessAt(Vector2 point) => Steepness(_heights, point);

    private static float Steepness(GridField heights, Vector2 point)
    {
        const float reach = 0.4f;
        var (x, z) = (heights.At(point.X + reach, point.Y) - heights.At(point.X - reach, point.Y),
            heights.At(point.X, point.Y + reach) - heights.At(point.X, point.Y - reach));
        return MathF.Sqrt(x * x + z * z) / (2 * reach);
    }

    public bool IsInTrench(Vector2 point) => _style.Trenches.Any(trench => trench.Distance(point) < trench.Width + 0.5f);

    public bool IsOnDeck(Vector2 point) => _style.Decks.Any(deck => deck.Inside(point) > -0.15f);

    /// <summary>Distance from the edge of the terrace, positive on it.</summary>
    public float TerraceLine(Vector2 point) => _style.Terrace is { } terrace
        ? MathF.Min(-_paths.At(point.X, point.Y) - terrace.Gap, terrace.Radius - Vector2.Distance(point, terrace.Middle)) : -100;

    /// <summary>Distances from the lines, positive inside: for covers that grow along them.</summary>
    public float PathLine(Vector2 point) => _paths.At(point.X, point.Y);

    public float GrassLine(Vector2 point) => _grass.At(point.X, point.Y);

    public float DarkLine(Vector2 point) => _darkGrass.At(point.X, point.Y);

    /// <summary>Whether a hard edge runs so near that a triangle needs colours of its own.</summary>
    internal bool IsNearEdge(Vector2 point) => MathF.Abs(PathLine(point)) < 0.7f || MathF.Abs(GrassLine(point)) < 0.7f;

    internal float PathAt(Vector2 point) => Edge(_paths, point);

    /// <summary>1 on grass, 0 on the sand along the shore and wherever the map has sand.</summary>
    internal float GrassAt(Vector2 point) => Edge(_grass, point);

    internal bool IsCliff(Vector2 point) => _cliffs.At(point.X, point.Y) > -0.8f || SteepnessAt(point) > 0.95f;

    /// <summary>
    /// Moves a node of the ground onto the line between two colours if one passes close by. Lines then run smoothly,
    /// where the squares of the grid would give them teeth.
    /// </summary>
    internal Vector2 SnapToLine(Vector2 point)
    {
        const float reach = 0.45f * Step;
        foreach (var field in (ReadOnlySpan<GridField>)[Shore, _paths, _grass, _darkGrass])
        {
            var distance = field.At(point.X, point.Y);
            if (MathF.Abs(distance) > Step)
                continue;
            var slope = new Vector2(field.At(point.X + Step, point.Y) - field.At(point.X - Step, point.Y),
                field.At(point.X, point.Y + Step) - field.At(point.X, point.Y - Step));
            if (slope.LengthSquared() > 1e-4f)
                return point - Vector2.Normalize(slope) * Math.Clamp(distance, -reach, reach);
        }

        return point;
    }

    internal static float Smooth(float from, float to, float value)
    {
        var t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    private static float Edge(GridField field, Vector2 point) => Smooth(-0.3f, 0.3f, field.At(point.X, point.Y));

    private float Path(Vector2 point)
    {
        var path = _map.Share(point, ground => ground == Ground.Path) - 0.45f;
        foreach (var way in _style.Ways)
            path = MathF.Max(path, way.Inside(point) * 0.3f);
        return path + 0.05f * Noise.At(point, 1.9f, _style.Seed + 3);
    }

    private float Grass(Vector2 point)
    {
        var wave = Noise.At(point, 4.3f, _style.Seed + 4);
        var inland = Shore.At(point.X, point.Y) - _style.SandWidth + 0.6f * wave;
        // From shares to units, roughly, so that both lines can be compared.
        var beside = 2 * (0.5f + 0.08f * wave - _map.Share(point, ground => ground == Ground.Sand));
        return MathF.Min(inland, beside * _map.CellSize);
    }

    /// <summary>Long, soft blots on plain grass, and the places where the map asks for it.</summary>
    private float DarkGrass(Vector2 point) => _map.Share(point, ground => ground == Ground.DarkGrass) - 0.3f
        + 0.75f * Noise.At(point, 7.5f, _style.Seed + 1) + 0.15f * Noise.At(point, 2.3f, _style.Seed + 2);

    private float Height(Vector2 point)
    {
        var shore = Shore.At(point.X, point.Y);
        if (shore < 0)
            return MathF.Max(-2.5f, shore * 0.42f);
        var height = 0.42f * Smooth(0, 3.5f, shore) + 0.14f * shore / (shore + 0.35f);
        // Grass stands a little above the sand, paths are trodden into it.
        height += 0.24f * GrassAt(point) - 0.07f * PathAt(point);
        height += 0.16f * Noise.At(point, 7, _style.Seed + 5) * Smooth(2, 6, shore);
        foreach (var hill in _hills)
            height += hill.HeightAt(point);
        if (_style.Terrace is { } terrace && TerraceLine(point) is var inside and > -2)
        {
            var wall = Smooth(-0.12f, 0.22f, inside);
            var ramp = Math.Clamp((inside + 0.75f) / 1.5f, 0, 1);
            var side = MathF.Abs(point.X - terrace.Middle.X) - terrace.Ramp;
            height += terrace.Height * (point.Y < terrace.Middle.Y ? float.Lerp(ramp, wall, Smooth(-0.1f, 0.35f, side)) : wall);
        }

        foreach (var trench in _style.Trenches)
            height -= trench.Depth * Smooth(trench.Width + 0.35f, trench.Width - 0.45f, trench.Distance(point));
        var cliff = Smooth(-0.45f, 0.55f, _cliffs.At(point.X, point.Y));
        var ledge = Smooth(1.6f, 2.2f, _cliffs.At(point.X, point.Y) + 0.5f * Noise.At(point, 2.3f, _style.Seed + 6));
        return height + _style.CliffHeight * (0.62f * cliff + 0.38f * ledge) * (1 + 0.2f * Noise.At(point, 3, 9));
    }

    private float Footing(Vector2 point)
    {
        var footing = MathF.Min(Shore.At(point.X, point.Y) - 0.35f, -0.2f - _cliffs.At(point.X, point.Y));
        foreach (var trench in _style.Trenches)
            footing = MathF.Min(footing, trench.Distance(point) - trench.Width - 0.1f);
        // One walks along the wall of a terrace: its line is smooth, where the steepness of a few nodes has teeth.
        if (_style.Terrace is { } terrace && MathF.Abs(TerraceLine(point)) < 1)
            return MathF.Min(footing, ToWall(terrace, point) - 0.4f);
        return MathF.Min(footing, Climbing(_heights, point));
    }

    /// <summary>How far the wall of a terrace is; it ends beside the way up.</summary>
    private float ToWall(Terrace terrace, Vector2 point)
    {
        var beside = point.Y < terrace.Middle.Y ? MathF.Max(0, terrace.Ramp - MathF.Abs(point.X - terrace.Middle.X)) : 0;
        return new Vector2(TerraceLine(point), beside).Length();
    }

    /// <summary>Below zero where it is too steep, at the side of a high deck as on a rock.</summary>
    private static float Climbing(GridField heights, Vector2 point) => 2 * (Steepest - Steepness(heights, point));

    /// <summary>What lies at a point, with steps as sharp as they are: <see cref="HeightAt"/> makes short slopes of them.</summary>
    public float FloorAt(Vector2 point)
    {
        var earth = _heights.At(point.X, point.Y);
        var height = earth;
        foreach (var deck in _style.Decks)
        {
            // High decks reach out over their edges, so that nobody who stands there sinks in.
            var level = deck.HeightAt(point, _heights);
            if (deck.Inside(point) > (level > earth + HighStep ? -1.5f * Step : -0.05f))
                height = MathF.Max(height, level);
        }

        return height;
    }

    private float FootingWithDecks(Vector2 point, float footing)
    {
        var deck = _style.Decks.Max(deck => deck.Inside(point));
        // Beside a high deck there is only air.
        var isHigh = _floors.At(point.X, point.Y) > _heights.At(point.X, point.Y) + HighStep;
        return MathF.Min(isHigh ? deck : MathF.Max(footing, deck), Climbing(_floors, point));
    }

    /// <summary>Gives grass a share of wide paths. Narrow ones would fall to pieces.</summary>
    private static GridField Narrow(GridField paths, float loss)
    {
        const int reach = 4;
        var wide = new float[paths.Values.Length];
        for (var at = 0; at < wide.Length; at++)
        {
            var (x, z) = (at % paths.Width, at / paths.Width);
            if (MathF.Abs(paths[x, z]) > 3)
                continue;
            for (var i = -reach; i <= reach; i++)
            {
                for (var j = -reach; j <= reach; j++)
                    wide[at] = MathF.Max(wide[at], paths[x + i, z + j]);
            }
        }

        for (var at = 0; at < wide.Length; at++)
            paths.Values[at] -= loss * Smooth(1.35f, 2.2f, wide[at]);
        return paths.Distances().Soften(3);
    }

    private GridField NewField()
    {
        var size = _map.Size + new Vector2(2 * Rim);
        // Whole pieces, so that no mesh ends in the middle of the grid.
        var width = (int)MathF.Ceiling(size.X / Step / GroundMesher.PieceNodes) * GroundMesher.PieceNodes;
        var depth = (int)MathF.Ceiling(size.Y / Step / GroundMesher.PieceNodes) * GroundMesher.PieceNodes;
        return new GridField(-new Vector2(width, depth) * Step / 2, Step, width + 1, depth + 1);
    }
}
