namespace Engine.Modelling;

/// <summary>Numbers of which some belong together.</summary>
internal sealed class Groups(int count)
{
    private readonly List<int> _first = [.. Enumerable.Range(0, count)];

    /// <summary>Vertices belong together if they hang together.</summary>
    /// <param name="triangles">Welded.</param>
    public static Groups OfBodies(int[] triangles, int vertices)
    {
        var bodies = new Groups(vertices);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            bodies.Join(triangles[i], triangles[i + 1]);
            bodies.Join(triangles[i], triangles[i + 2]);
        }

        return bodies;
    }

    public int Add()
    {
        _first.Add(_first.Count);
        return _first.Count - 1;
    }

    public void Join(int one, int other) => _first[First(other)] = First(one);

    /// <summary>Those of the given numbers that belong together, in lists.</summary>
    public List<List<int>> Sort(IEnumerable<int> numbers)
    {
        var groups = new Dictionary<int, List<int>>();
        foreach (var number in numbers)
        {
            if (!groups.TryGetValue(First(number), out var group))
                groups[First(number)] = group = [];
            group.Add(number);
        }

        return [.. groups.Values];
    }

    /// <summary>The same for all that belong together.</summary>
    public int First(int number)
    {
        while (_first[number] != number)
            number = _first[number] = _first[_first[number]];
        return number;
    }
}
