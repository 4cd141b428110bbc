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

    /// <summary>Maximum height difference of the floor, in world units.</summary>
    private const float MaxUnevenness = 0.12f;

    /// <summary>Maximum height difference on keeps on which no floor is flat enough, in world units.</summary>
    private const float MaxUnevennessOfKeeps = 0.35f;

    private const float MinFloorHeight = 1.3f;
    private const float MaxFloorHeight = 4.2f;

    /// <summary>
    /// Minimum sideways distance between two archers. Seen from the front, they would otherwise seem to stand on each other.
    /// </summary>
    private const float MinDistance = 1.5f;

    /// <summary>Maximum distance from an archer to the parapet, in cells.</summary>
    private const int MaxParapetDistance = 5;

    private const float MinParapetHeight = 0.15f;
    private const float MaxParapetHeight = 1.1f;

    private const int MaxArchersOnKeep = 4;

    public const int ArchersOnGate = 2;

    /// <summary>Height of a wall above the planks behind it, in world units.</summary>
    private const float WallAbovePlanks = 0.75f;

    /// <summary>Distance from the back of a wall to the centre of the planks, in world units.</summary>
    private const float PlankDistance = 0.5f;

    private const float MaxPlankHeight = 2.1f;

    /// <summary>
    /// Minimum height of a wall with planks, in world units. Archers can look over lower walls from the ground.
    /// </summary>
    public const float MinWallHeight = 1.9f;

    /// <param name="parent">Object with the mesh, whose front faces +Z.</param>
    public static void ManKeep(SceneObject parent, Mesh keep)
    {
        var heights = MeasureHeights([keep]);
        var positions = FindPositions(heights, MaxArchersOnKeep, MaxUnevenness, needsParapet: true);
        if (positions.Count == 0)
            positions = FindPositions(heights, MaxArchersOnKeep, MaxUnevennessOfKeeps);
        AddArchers(parent, positions, isGate: false);
    }

    /// <inheritdoc cref="ManKeep"/>
    /// <param name="parts">All meshes of the gate. They share one origin, and no archer is placed inside any of them.</param>
    public static void ManGate(SceneObject parent, IReadOnlyList<Mesh> parts) =>
        AddArchers(parent, FindPositions(MeasureHeights(parts), ArchersOnGate, MaxUnevenness), isGate: true);

    /// <summary>Puts two archers on planks behind a wall that is too narrow to stand on. They fall when it does.</summary>
    public static void ManWall(BuildingView wall, Mesh wallMesh, Mesh planksMesh)
    {
        var halfSize = wallMesh.Bounds.Size / 2;
        var plankHeight = Math.Clamp(wallMesh.Bounds.Max.Y - WallAbovePlanks, 0, MaxPlankHeight);
        var levelView = wall.LevelView.Object;
        var model = levelView.GetInChildren<MeshRenderer>()!.Object;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var position = new Vector3(side * MathF.Max(halfSize.X / 2, MinDistance / 2), 0, -halfSize.Z - PlankDistance);
            var planks = new SceneObject("Firing step")
            {
                Transform = { LocalPosition = position with { Y = plankHeight } },
                Components = { new MeshRenderer(planksMesh) },
            };
            AddArchers(planks, [Vector3.Zero], isGate: true);
            model.Add(planks);

            levelView.Add(new NavigationObstacle
            {
                Center = position,
                Size = new Vector2(planksMesh.Bounds.Size.X, planksMesh.Bounds.Size.Z),
            });
        }
    }

    private static void AddArchers(SceneObject parent, IReadOnlyList<Vector3> positions, bool isGate)
    {
        foreach (var position in positions)
        {
            var archer = Figures.Hunter.Build();
            archer.Transform.LocalPosition = position;
            archer.Components.Add(new WallGuard(isGate));
            parent.Add(archer);
        }
    }

    /// <summary>Returns positions for archers, the ones at the front first.</summary>
    private static List<Vector3> FindPositions(GridField heights, int maxCount, float maxUnevenness, bool needsParapet = false)
    {
        var positions = new List<Vector3>();
        for (var row = heights.Depth - 1 - HalfFootprint; row >= HalfFootprint && positions.Count < maxCount; row--)
        {
            // From the centre outwards, so that the archers are arranged in pairs.
            for (var i = 0; i < heights.Width && positions.Count < maxCount; i++)
            {
                var side = i % 2 == 0 ? 1 : -1;
                var column = heights.Width / 2 + side * ((i + 1) / 2);
                if (column < HalfFootprint || column >= heights.Width - HalfFootprint)
                    continue;

                if (!IsFloor(heights, column, row, maxUnevenness) || (needsParapet && !HasParapet(heights, column, row)))
                    continue;

                var point = heights.PointAt(column, row);
                var height = heights[column, row];
                var position = new Vector3(point.X, height, point.Y);
                if (positions.TrueForAll(other => MathF.Abs(other.X - position.X) > MinDistance))
                    positions.Add(position);
            }
        }

        return positions;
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

    private static bool IsFloor(GridField heights, int column, int row, float maxUnevenness)
    {
        var height = heights[column, row];
        for (var x = -HalfFootprint; x <= HalfFootprint; x++)
        {
            for (var z = -HalfFootprint; z <= HalfFootprint; z++)
            {
                if (MathF.Abs(heights[column + x, row + z] - height) > maxUnevenness)
                    return false;
            }
        }

        return height is > MinFloorHeight and < MaxFloorHeight;
    }

    /// <summary>Returns a height map of the building, as seen from above.</summary>
    private static GridField MeasureHeights(IReadOnlyList<Mesh> parts)
    {
        var min = parts.Select(static part => part.Bounds.Min).Aggregate(Vector3.Min);
        var size = parts.Select(static part => part.Bounds.Max).Aggregate(Vector3.Max) - min;
        var heights = new GridField(new(min.X, min.Z), CellSize, (int)(size.X / CellSize) + 1, (int)(size.Z / CellSize) + 1);

        // PERF: a single delegate for all triangles.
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
