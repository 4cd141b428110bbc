using Content.Units;
using Game.Buildings;

namespace Content.Buildings;

/// <summary>
/// Puts archers on buildings of the raiders, wherever there is enough space and they are visible from the front.
/// </summary>
internal static class Battlements
{
    /// <summary>Size of a cell in the height map, in world units.</summary>
    private const float CellSize = 0.2f;

    /// <summary>Cells that must be flat on each side of an archer.</summary>
    private const int HalfFootprint = 1;

    /// <summary>
    /// Maximum height difference of the floor, in world units. The second value is for keeps on which no floor is flat
    /// enough.
    /// </summary>
    private const float MaxUnevenness = 0.12f, MaxUnevennessOfKeeps = 0.35f;

    private const float MinFloorHeight = 1.3f, MaxFloorHeight = 4.2f;

    /// <summary>
    /// Minimum sideways distance between two archers. Seen from the front, they would otherwise seem to stand on each other.
    /// </summary>
    private const float MinDistance = 1.5f;

    /// <summary>Maximum distance from an archer to the parapet, in cells, and the height of a parapet in world units.</summary>
    private const int MaxParapetDistance = 5;
    private const float MinParapetHeight = 0.15f, MaxParapetHeight = 1.1f;

    private const int MaxOnKeep = 4;

    public const int OnGate = 2;

    /// <summary>
    /// Height of the wall above the planks behind it, and distance from the back of the wall to their centre, in world
    /// units.
    /// </summary>
    private const float WallAbovePlanks = 0.75f, PlankDistance = 0.5f;

    private const float MaxPlankHeight = 2.1f;

    /// <summary>
    /// Minimum height of a wall with planks, in world units. Archers can look over lower walls from the ground.
    /// </summary>
    public const float MinWallHeight = 1.9f;

    /// <param name="look">Object with the mesh, whose front faces +Z.</param>
    public static void ManKeep(SceneObject look, Mesh keep)
    {
        var heights = MeasureHeights([keep]);
        var posts = Find(heights, MaxOnKeep, MaxUnevenness, needsParapet: true);
        AddArchers(look, posts.Count > 0 ? posts : Find(heights, MaxOnKeep, MaxUnevennessOfKeeps), isGate: false);
    }

    /// <inheritdoc cref="ManKeep"/>
    /// <param name="parts">All meshes of the gate. They share one origin, and no archer is placed inside any of them.</param>
    public static void ManGate(SceneObject look, IReadOnlyList<Mesh> parts) =>
        AddArchers(look, Find(MeasureHeights(parts), OnGate, MaxUnevenness), isGate: true);

    /// <summary>Puts two archers on planks behind a wall that is too narrow to stand on. They fall when it does.</summary>
    public static void ManWall(BuildingView wall, Mesh look, Mesh step)
    {
        var half = look.Bounds.Size / 2;
        var floor = Math.Clamp(look.Bounds.Max.Y - WallAbovePlanks, 0, MaxPlankHeight);
        var shown = wall.LevelView.Object.GetInChildren<MeshRenderer>()!.Object;
        var ground = wall.LevelView.Object;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var middle = new Vector3(side * MathF.Max(half.X / 2, MinDistance / 2), 0, -half.Z - PlankDistance);
            var place = new SceneObject("Firing step")
            {
                Transform = { LocalPosition = middle with { Y = floor } },
                Components = { new MeshRenderer(step) },
            };
            AddArchers(place, [Vector3.Zero], isGate: true);
            shown.Add(place);
            ground.Add(new NavigationObstacle { Center = middle, Size = new Vector2(step.Bounds.Size.X, step.Bounds.Size.Z) });
        }
    }

    private static void AddArchers(SceneObject look, IReadOnlyList<Vector3> posts, bool isGate)
    {
        foreach (var post in posts)
        {
            var guard = Figures.Hunter.Build();
            guard.Transform.LocalPosition = post;
            guard.Components.Add(new WallGuard(isGate));
            look.Add(guard);
        }
    }

    /// <summary>Returns positions for archers, the ones at the front first.</summary>
    private static List<Vector3> Find(GridField heights, int maxCount, float step, bool needsParapet = false)
    {
        var found = new List<Vector3>();
        for (var row = heights.Depth - 1 - HalfFootprint; row >= HalfFootprint && found.Count < maxCount; row--)
        {
            // From the centre outwards, so that the archers are arranged in pairs.
            for (var i = 0; i < heights.Width && found.Count < maxCount; i++)
            {
                var column = heights.Width / 2 + (i % 2 == 0 ? 1 : -1) * ((i + 1) / 2);
                if (column < HalfFootprint || column >= heights.Width - HalfFootprint || !IsFloor(heights, column, row, step)
                    || (needsParapet && !HasParapet(heights, column, row)))
                {
                    continue;
                }

                var point = heights.PointAt(column, row);
                var height = heights[column, row];
                var place = new Vector3(point.X, height, point.Y);
                if (found.TrueForAll(other => MathF.Abs(other.X - place.X) > MinDistance))
                    found.Add(place);
            }
        }

        return found;
    }

    /// <summary>Whether there is a parapet in front. Floors without one are roofs or awnings.</summary>
    private static bool HasParapet(GridField heights, int column, int row)
    {
        for (var z = row + HalfFootprint + 1; z <= Math.Min(row + MaxParapetDistance, heights.Depth - 1); z++)
        {
            if (heights[column, z] - heights[column, row] is > MinParapetHeight and < MaxParapetHeight)
                return true;
        }

        return false;
    }

    private static bool IsFloor(GridField heights, int column, int row, float step)
    {
        var height = heights[column, row];
        for (var x = -HalfFootprint; x <= HalfFootprint; x++)
        {
            for (var z = -HalfFootprint; z <= HalfFootprint; z++)
            {
                if (MathF.Abs(heights[column + x, row + z] - height) > step)
                    return false;
            }
        }

        return height is > MinFloorHeight and < MaxFloorHeight;
    }

    /// <summary>Returns a height map of the building, as seen from above.</summary>
    private static GridField MeasureHeights(IReadOnlyList<Mesh> parts)
    {
        var low = parts.Select(static part => part.Bounds.Min).Aggregate(Vector3.Min);
        var size = parts.Select(static part => part.Bounds.Max).Aggregate(Vector3.Max) - low;
        var heights = new GridField(new(low.X, low.Z), CellSize, (int)(size.X / CellSize) + 1, (int)(size.Z / CellSize) + 1);
        Action<int, int, float, bool> raise = Raise;
        foreach (var part in parts)
        {
            for (var i = 0; i < part.Indices.Length; i += 3)
                heights.Project(Corner(part, i), Corner(part, i + 1), Corner(part, i + 2), raise);
        }

        return heights;

        static Vector3 Corner(Mesh mesh, int index) => mesh.Vertices[mesh.Indices[index]].Position;

        void Raise(int x, int z, float height, bool isFront) => heights[x, z] = MathF.Max(heights[x, z], height);
    }
}
