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

    private readonly TextMap _map;
    private readonly LandscapeStyle _style;
    private readonly Hill[] _hills;
    private readonly GridField _heights;
    private readonly GridField _footing;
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
        _paths = NewField().Fill(point => map.Share(point, ground => ground == Ground.Path) - 0.45f
            + 0.05f * Noise.At(point, 1.9f, style.Seed + 3)).Distances().Soften(4);
        _grass = NewField().Fill(Grass).Distances().Soften(2);
        _darkGrass = NewField().Fill(DarkGrass).Distances().Soften(2);
        _heights = NewField().Fill(Height);
        _footing = NewField().Fill(point => MathF.Min(Shore.At(point.X, point.Y) - 0.35f,
            -0.2f - _cliffs.At(point.X, point.Y)));
    }

    public TextMap Map => _map;

    /// <summary>Distances from the waterline, positive on land: what the water needs for its foam and shallows.</summary>
    public GridField Shore { get; }

    /// <summary>The corners (x, z) of a rectangle that holds all of the land.</summary>
    public (Vector2 Min, Vector2 Max) Extent => (-_map.Size / 2, _map.Size / 2);

    internal GridField Heights => _heights;

    internal LandscapeStyle Style => _style;

    public float HeightAt(float x, float z) => _heights.At(x, z);

    public Vector3 OnGround(Vector2 point) => new(point.X, HeightAt(point.X, point.Y), point.Y);

    /// <summary>Above zero where one can stand, below zero in the water and on cliffs.</summary>
    public float FootingAt(float x, float z) => _footing.At(x, z);

    /// <summary>
    /// The ground to see and to walk on, in many pieces of which only those in view are drawn, and the sea around it.
    /// </summary>
    public SceneObject Build()
    {
        var ground = new SceneObject("Ground")
        {
            Components = { new NavigationSurface(this), new WaterSurface(Shore) },
        };
        foreach (var mesh in _meshes ??= [.. new GroundMesher(this).Build(), .. new CoverMesher(this).Build()])
        {
            ground.Children.Add(new SceneObject(mesh.Name)
            {
                // Only cliffs stand out enough to throw a shadow that is worth its triangles.
                Components = { new MeshRenderer(mesh) { CastsShadow = mesh.Bounds.Max.Y > _style.CliffHeight } },
            });
        }

        return ground;
    }

    internal Color ColorAt(Vector2 point)
    {
        var shore = Shore.At(point.X, point.Y);
        if (shore < 0)
            return Color.Lerp(_style.Sand.Shade(0.9f), _style.SeaBed, Smooth(0.2f, 4.5f, -shore));
        var sand = Color.Lerp(_style.Sand.Shade(0.9f), _style.Sand, Smooth(0.1f, 0.8f, shore));
        var grass = Color.Lerp(_style.Grass, _style.DarkGrass, Edge(_darkGrass, point))
            .Shade(1 + 0.045f * Noise.At(point, 3.3f, _style.Seed + 7));
        var color = Color.Lerp(sand, grass, GrassAt(point));
        // Paths are brightest where most feet go.
        var path = _style.Path.Shade(0.92f + 0.1f * Smooth(0.1f, 1.1f, _paths.At(point.X, point.Y)));
        color = Color.Lerp(color, path, PathAt(point));
        return Color.Lerp(color, _style.Rock, Smooth(-0.9f, -0.2f, _cliffs.At(point.X, point.Y)));
    }

    internal float PathAt(Vector2 point) => Edge(_paths, point);

    /// <summary>1 on grass, 0 on the sand along the shore and wherever the map has sand.</summary>
    internal float GrassAt(Vector2 point) => Edge(_grass, point);

    internal bool IsCliff(Vector2 point) => _cliffs.At(point.X, point.Y) > -0.8f;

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
        var height = 0.42f * Smooth(0, 3.5f, shore) + 0.1f * shore / (shore + 2);
        // Grass stands a little above the sand, paths are trodden into it.
        height += 0.24f * GrassAt(point) - 0.07f * PathAt(point);
        height += 0.16f * Noise.At(point, 7, _style.Seed + 5) * Smooth(2, 6, shore);
        foreach (var hill in _hills)
            height += hill.HeightAt(point);
        var cliff = Smooth(-0.45f, 0.55f, _cliffs.At(point.X, point.Y));
        var ledge = Smooth(1.6f, 2.2f, _cliffs.At(point.X, point.Y) + 0.5f * Noise.At(point, 2.3f, _style.Seed + 6));
        return height + _style.CliffHeight * (0.62f * cliff + 0.38f * ledge) * (1 + 0.2f * Noise.At(point, 3, 9));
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
