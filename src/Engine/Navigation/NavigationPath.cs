namespace Engine.Navigation;

public enum PathStatus
{
    /// <summary>There is no path, or no ground at one of its ends.</summary>
    None,

    /// <summary>Leads to the point nearest to a goal that can't be reached.</summary>
    Partial,

    Complete,
}

/// <summary>The corners of a path, from its start to its end. Reuse the object for further searches to save memory.</summary>
public sealed class NavigationPath
{
    // Large enough for most paths from the start, since a whole army may set out at the same moment.
    private readonly List<Vector3> _corners = new(8);

    public PathStatus Status { get; internal set; }

    public IReadOnlyList<Vector3> Corners => _corners;

    public float Length => LengthFrom(corner: 0);

    internal List<Vector3> Points => _corners;

    /// <summary>Length of the path from one of its corners to its end.</summary>
    public float LengthFrom(int corner)
    {
        var length = 0f;
        for (var i = corner + 1; i < _corners.Count; i++)
            length += Vector3.Distance(_corners[i - 1], _corners[i]);
        return length;
    }

    public void Clear()
    {
        _corners.Clear();
        Status = PathStatus.None;
    }
}
