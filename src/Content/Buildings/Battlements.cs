using Content.Units;
using Game.Buildings;

namespace Content.Buildings;

/// <summary>Puts archers wherever on a building of the raiders a man could stand and be seen from before it.</summary>
internal static class Battlements
{
    /// <summary>Between two points that are looked at.</summary>
    private const float Cell = 0.2f;

    /// <summary>Half the room for a man's feet, in cells.</summary>
    private const int Room = 1;

    /// <summary>How uneven the floor may be; on a keep without any that is even, they stand on what there is.</summary>
    private const float Even = 0.12f, Uneven = 0.35f;

    private const float Lowest = 1.3f, Highest = 4.2f;

    /// <summary>Between two men, seen from the front: nobody stands on the other's head.</summary>
    private const float Apart = 1.5f;

    /// <summary>Cells before his feet within which a parapet begins, and how high one is.</summary>
    private const int ToParapet = 5;
    private const float LowParapet = 0.15f, HighParapet = 1.1f;

    private const int OnKeep = 4;

    public const int OnGate = 2;

    /// <summary>Units by which a wall is higher than the planks behind it, and from its back to their middle.</summary>
    private const float Breastwork = 0.75f, StepDepth = 0.5f;

    private const float HighestStep = 2.1f;

    /// <summary>Units: behind less one stands on the ground.</summary>
    public const float LowestWall = 1.9f;

    /// <param name="look">Has the mesh, whose front is along Z.</param>
    public static void ManKeep(SceneObject look, Mesh keep)
    {
        var relief = ReliefOf([keep]);
        var posts = Find(relief, OnKeep, Even, needsParapet: true);
        Man(look, posts.Count > 0 ? posts : Find(relief, OnKeep, Uneven), isGate: false);
    }

    /// <inheritdoc cref="ManKeep"/>
    /// <param name="parts">All in the same place: nobody stands on one of them and within another.</param>
    public static void ManGate(SceneObject look, IReadOnlyList<Mesh> parts) =>
        Man(look, Find(ReliefOf(parts), OnGate, Even), isGate: true);

    /// <summary>Where a wall has no room on it, they look over it from planks behind it, and fall with it.</summary>
    public static void ManWall(BuildingView wall, Mesh look, Mesh step)
    {
        var (half, floor) = (look.Bounds.Size / 2, Math.Clamp(look.Bounds.Max.Y - Breastwork, 0, HighestStep));
        var (shown, ground) = (wall.LevelView.Object.GetInChildren<MeshRenderer>()!.Object, wall.LevelView.Object);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var middle = new Vector3(side * MathF.Max(half.X / 2, Apart / 2), 0, -half.Z - StepDepth);
            var place = new SceneObject("Firing step")
            {
                Transform = { LocalPosition = middle with { Y = floor } },
                Components = { new MeshRenderer(step) },
            };
            Man(place, [Vector3.Zero], isGate: true);
            shown.Add(place);
            ground.Add(new NavigationObstacle { Center = middle, Size = new Vector2(step.Bounds.Size.X, step.Bounds.Size.Z) });
        }
    }

    private static void Man(SceneObject look, IReadOnlyList<Vector3> posts, bool isGate)
    {
        foreach (var post in posts)
        {
            var guard = Figures.Hunter.Build();
            guard.Transform.LocalPosition = post;
            guard.Components.Add(new WallGuard(isGate));
            look.Add(guard);
        }
    }

    /// <summary>The foremost come first.</summary>
    private static List<Vector3> Find(GridField relief, int most, float step, bool needsParapet = false)
    {
        var found = new List<Vector3>();
        for (var row = relief.Depth - 1 - Room; row >= Room && found.Count < most; row--)
        {
            // From the middle to the sides: they stand in pairs.
            for (var i = 0; i < relief.Width && found.Count < most; i++)
            {
                var column = relief.Width / 2 + (i % 2 == 0 ? 1 : -1) * ((i + 1) / 2);
                if (column < Room || column >= relief.Width - Room || !IsFloor(relief, column, row, step)
                    || (needsParapet && !HasParapet(relief, column, row)))
                    continue;
                var (point, height) = (relief.PointAt(column, row), relief[column, row]);
                var place = new Vector3(point.X, height, point.Y);
                if (found.TrueForAll(other => MathF.Abs(other.X - place.X) > Apart))
                    found.Add(place);
            }
        }

        return found;
    }

    /// <summary>Without one it is a roof or an awning.</summary>
    private static bool HasParapet(GridField relief, int column, int row)
    {
        for (var z = row + Room + 1; z <= Math.Min(row + ToParapet, relief.Depth - 1); z++)
        {
            if (relief[column, z] - relief[column, row] is > LowParapet and < HighParapet)
                return true;
        }

        return false;
    }

    private static bool IsFloor(GridField relief, int column, int row, float step)
    {
        var height = relief[column, row];
        for (var x = -Room; x <= Room; x++)
        {
            for (var z = -Room; z <= Room; z++)
            {
                if (MathF.Abs(relief[column + x, row + z] - height) > step)
                    return false;
            }
        }

        return height is > Lowest and < Highest;
    }

    /// <summary>How high a building is at each point, as one would see it from above.</summary>
    private static GridField ReliefOf(IReadOnlyList<Mesh> parts)
    {
        var low = parts.Select(static part => part.Bounds.Min).Aggregate(Vector3.Min);
        var size = parts.Select(static part => part.Bounds.Max).Aggregate(Vector3.Max) - low;
        var relief = new GridField(new(low.X, low.Z), Cell, (int)(size.X / Cell) + 1, (int)(size.Z / Cell) + 1);
        Action<int, int, float, bool> raise = Raise;
        foreach (var part in parts)
        {
            for (var i = 0; i < part.Indices.Length; i += 3)
                relief.Project(Corner(part, i), Corner(part, i + 1), Corner(part, i + 2), raise);
        }

        return relief;

        static Vector3 Corner(Mesh mesh, int index) => mesh.Vertices[mesh.Indices[index]].Position;

        void Raise(int x, int z, float height, bool isFront) => relief[x, z] = MathF.Max(relief[x, z], height);
    }
}
