using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Where the hero stands, and what of him the eye would see past a thing.</summary>
internal sealed class SeenBody
{
    /// <summary>Half the width of a body.</summary>
    private const float Waist = 0.4f;

    /// <summary>Units from its feet to its middle, and from there to all its points.</summary>
    private const float Middle = 1.15f, Half = 0.65f;

    /// <summary>
    /// Points of a face, a chest and a belt: to his side as the camera sees it, and above his feet. So close together that a pole
    /// hides some.
    /// </summary>
    private static readonly Vector2[] Body =
    [
        new(-0.38f, 1.6f), new(-0.19f, 1.6f), new(0, 1.6f), new(0.19f, 1.6f), new(0.38f, 1.6f),
        new(-0.38f, 1.2f), new(-0.19f, 1.2f), new(0, 1.2f), new(0.19f, 1.2f), new(0.38f, 1.2f),
        new(-0.38f, 0.8f), new(-0.19f, 0.8f), new(0, 0.8f), new(0.19f, 0.8f), new(0.38f, 0.8f),
    ];

    private readonly Vector3[] _points = new Vector3[Body.Length];
    private CameraView _view;

    /// <summary>From where one looks.</summary>
    public ref readonly CameraView View => ref _view;

    /// <summary>So many of its points.</summary>
    public int MayBeHidden { get; set; }

    /// <summary>Times as wide as a man: the camera may have come for a house.</summary>
    public float Width { get; set; } = 1;

    /// <summary>In the world.</summary>
    public Vector3 Feet { get; private set; }

    public void Update(Vector3 feet, CameraView view)
    {
        (Feet, _view) = (feet, view);
        var right = Vector3.Normalize(Vector3.Cross(view.Position - feet, Vector3.UnitY));
        for (var i = 0; i < Body.Length; i++)
            _points[i] = feet + right * Body[i].X * Width + Vector3.UnitY * Body[i].Y;
    }

    /// <returns>X to his side as the camera sees it, and in Z how far the place lies before him.</returns>
    public Vector3 Before(Vector3 place) => _view.Seen(Feet - place);

    /// <summary>PERF: most things are nowhere near its way to the eye.</summary>
    /// <param name="room">That a thing takes.</param>
    public bool MayBeBehind(Bounds room)
    {
        var middle = Feet + Vector3.UnitY * Middle;
        return new Bounds(room.Min - new Vector3(Half * Width), room.Max + new Vector3(Half * Width)).Meets(middle, _view.Position - middle);
    }

    /// <param name="most">So many of its points they may hide.</param>
    public bool IsBehind(IReadOnlyList<MeshRenderer> parts, int most) => CountBehind(parts, most: most) > most;

    /// <param name="withGone">Whether those count that have made way for him.</param>
    /// <param name="most">PERF: whoever only asks whether there are more needn't know how many.</param>
    /// <returns>How many of its points they hide.</returns>
    public int CountBehind(IReadOnlyList<MeshRenderer> parts, bool withGone = true, int most = int.MaxValue)
    {
        Span<bool> hidden = stackalloc bool[Body.Length];
        var (around, count) = (new SeenPlace(Feet, Waist * Width), 0);
        for (var i = 0; i < parts.Count && count <= most; i++)
        {
            if ((withGone || (parts[i].Exists() && parts[i] is { IsThere: true, Object.IsActiveInHierarchy: true }))
                && parts[i].MarkHidden(hidden, _points, around, _view.Position) > 0)
                count = hidden.Count(true);
        }

        return count;
    }
}
