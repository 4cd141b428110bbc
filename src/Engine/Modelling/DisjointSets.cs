namespace Engine.Modelling;

/// <summary>Sorts numbers into groups by joining them in pairs (union-find).</summary>
internal sealed class DisjointSets(int count)
{
    private readonly List<int> _parents = [.. Enumerable.Range(0, count)];

    /// <summary>Groups the vertices of each connected body.</summary>
    /// <param name="triangles">From <see cref="CrossSection.Weld(Drawing.Mesh)"/>.</param>
    public static DisjointSets OfBodies(int[] triangles, int vertices)
    {
        var bodies = new DisjointSets(vertices);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            bodies.Join(triangles[i], triangles[i + 1]);
            bodies.Join(triangles[i], triangles[i + 2]);
        }

        return bodies;
    }

    public int Add()
    {
        _parents.Add(_parents.Count);
        return _parents.Count - 1;
    }

    public void Join(int one, int other) => _parents[FindRoot(other)] = FindRoot(one);

    /// <summary>The given numbers as lists, one for each group.</summary>
    public List<List<int>> GetGroups(IEnumerable<int> numbers)
    {
        var groups = new Dictionary<int, List<int>>();
        foreach (var number in numbers)
        {
            var first = FindRoot(number);
            if (!groups.TryGetValue(first, out var group))
            {
                group = [];
                groups[first] = group;
            }

            group.Add(number);
        }

        return [.. groups.Values];
    }

    /// <summary>A number that stands for the whole group.</summary>
    public int FindRoot(int number)
    {
        while (_parents[number] != number)
        {
            // Halves the path, so that the next search is shorter.
            _parents[number] = _parents[_parents[number]];
            number = _parents[number];
        }

        return number;
    }
}
