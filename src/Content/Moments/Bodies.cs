namespace Content.Moments;

/// <summary>
/// Groups the bodies of a mesh that touch each other, such as a barrel and its hoops, or a tower and its roof.
/// </summary>
internal static class Bodies
{
    /// <summary>Maximum gap between two bodies that count as touching, in world units.</summary>
    private const float Tolerance = 0.07f;

    public static void Add(List<(Bounds Bounds, List<int> Bodies)> groups, Bounds body, int number)
    {
        var members = new List<int> { number };
        for (var i = groups.Count - 1; i >= 0; i--)
        {
            var (bounds, others) = groups[i];
            if (!Touch(bounds, body))
                continue;

            body = new Bounds(Vector3.Min(bounds.Min, body.Min), Vector3.Max(bounds.Max, body.Max));
            members.AddRange(others);
            groups.RemoveAt(i);
        }

        groups.Add((body, members));
    }

    /// <returns>For each body, the number of its group.</returns>
    public static int[] GroupTouching(IReadOnlyList<Bounds> bodies)
    {
        var foundGroups = new List<(Bounds Bounds, List<int> Bodies)>();
        for (var i = 0; i < bodies.Count; i++)
            Add(foundGroups, bodies[i], i);

        var groups = new int[bodies.Count];
        for (var i = 0; i < foundGroups.Count; i++)
            foundGroups[i].Bodies.ForEach(body => groups[body] = i);
        return groups;
    }

    private static bool Touch(Bounds a, Bounds b)
    {
        var min = Vector3.Max(a.Min, b.Min);
        var max = Vector3.Min(a.Max, b.Max) + new Vector3(Tolerance);
        return min.X < max.X && min.Y < max.Y && min.Z < max.Z;
    }
}
