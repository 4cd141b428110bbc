namespace Content.Moments;

/// <summary>Bodies of a mesh that touch each other, such as a barrel and its hoops, or a tower and its roof.</summary>
/// <param name="Members">Numbers of the bodies.</param>
internal readonly record struct BodyGroup(Bounds Bounds, List<int> Members)
{
    /// <summary>Maximum gap between two bodies that count as touching, in world units.</summary>
    private const float Tolerance = 0.07f;

    /// <summary>Adds a body, and joins all groups that it touches.</summary>
    public static void Add(List<BodyGroup> groups, Bounds body, int number)
    {
        var bounds = body;
        var members = new List<int> { number };
        for (var i = groups.Count - 1; i >= 0; i--)
        {
            var group = groups[i];
            if (!AreTouching(group.Bounds, bounds))
                continue;

            bounds = new Bounds(Vector3.Min(group.Bounds.Min, bounds.Min), Vector3.Max(group.Bounds.Max, bounds.Max));
            members.AddRange(group.Members);
            groups.RemoveAt(i);
        }

        groups.Add(new BodyGroup(bounds, members));
    }

    /// <returns>For each body, the number of its group.</returns>
    public static int[] GroupTouching(IReadOnlyList<Bounds> bodies)
    {
        var groups = new List<BodyGroup>();
        for (var i = 0; i < bodies.Count; i++)
            Add(groups, bodies[i], i);

        var groupNumbers = new int[bodies.Count];
        for (var i = 0; i < groups.Count; i++)
        {
            foreach (var member in groups[i].Members)
                groupNumbers[member] = i;
        }

        return groupNumbers;
    }

    private static bool AreTouching(Bounds a, Bounds b)
    {
        var min = Vector3.Max(a.Min, b.Min);
        var max = Vector3.Min(a.Max, b.Max) + new Vector3(Tolerance);
        return min.X < max.X && min.Y < max.Y && min.Z < max.Z;
    }
}
