using Content.Units;

namespace Content.Levels;

/// <summary>
/// A unit or place that should stay visible. Counts how much of it is hidden by an object, and lets the unit show through
/// objects that can't be cut open or hidden.
/// </summary>
internal sealed class OcclusionTarget
{
    /// <summary>
    /// Opacity of what an object hides of the unit. With a higher value, the unit seems to stand in front of the object.
    /// </summary>
    private const float SilhouetteOpacity = 0.65f;

    /// <summary>In world units.</summary>
    private const float HalfBodyWidth = 0.4f;

    /// <summary>Half the width of the ground that is checked around a unit, in world units.</summary>
    private const float HalfGroundWidth = 0.8f;

    /// <summary>
    /// Sample points of the face, the chest and the waist: sideways as seen by the camera, and above the feet. They are so
    /// close together that even a pole hides some of them.
    /// </summary>
    private static readonly Vector2[] SamplePoints =
    [
        .. from height in (float[])[1.2f, 0.8f, 0.4f]
           from side in (float[])[-0.38f, -0.19f, 0, 0.19f, 0.38f]
           select new Vector2(side, height),
    ];

    /// <summary>Number of sample points at each height. Those of the waist come last.</summary>
    private const int PointsPerHeight = 5;

    /// <summary>
    /// How much lower the sample points of a place are than those of a unit, in world units. Most places are rings or goods on
    /// the ground.
    /// </summary>
    private const float PlaceDepth = 0.8f;

    private readonly Vector3[] _points = new Vector3[SamplePoints.Length];
    private readonly List<MeshRenderer> _parts = [];
    private SceneObject? _unit;
    private ViewTarget _area;
    private CameraView _view;

    /// <summary>The view for which objects are checked.</summary>
    public ref readonly CameraView View => ref _view;

    public Vector3 Feet => _area.Feet;

    public ViewTarget? Area => _unit is null ? null : _area;

    /// <summary>Whether another unit is right in front of this one.</summary>
    public bool IsAmongPeople { get; set; }

    /// <summary>Whether an object hides a part of the unit.</summary>
    public bool IsCovered { get; set; }

    /// <summary>Starts a new check.</summary>
    /// <param name="shownPosition">
    /// Another place that the camera shows instead of the unit, which is then <paramref name="width"/> times as wide as a
    /// person.
    /// </param>
    public void Begin(SceneObject? unit, CameraView view, Vector3? shownPosition = null, float width = 1)
    {
        _unit = unit;
        _view = view;
        IsCovered = false;
        if (unit is null)
            return;

        // The visible body may have stepped aside from the unit's position.
        _area = new ViewTarget(shownPosition ?? Posture.GetShownPosition(unit), HalfBodyWidth * width);
        var right = Vector3.Normalize(Vector3.Cross(view.Position - Feet, Vector3.UnitY)) * width;
        var depth = shownPosition is null ? 0 : PlaceDepth;
        for (var i = 0; i < SamplePoints.Length; i++)
            _points[i] = Feet + right * SamplePoints[i].X + Vector3.UnitY * (SamplePoints[i].Y - depth);
    }

    /// <returns>
    /// The number of sample points that the object hides. 0 if it only reaches to the waist: the unit is visible enough, and
    /// would seem to stand on the object if it were drawn over it. What is already cut open always counts, so that it doesn't
    /// flicker.
    /// </returns>
    public int CountBehind(MeshRenderer renderer)
    {
        Span<bool> hidden = stackalloc bool[SamplePoints.Length];
        var count = _unit is null ? 0 : renderer.MarkHidden(hidden, _points, _area, View.Position);
        return renderer.IsCutOpen || hidden[..^PointsPerHeight].Contains(true) ? count : 0;
    }

    /// <summary>Whether the object hides the ground on which the unit stands, such as a trigger zone.</summary>
    public bool IsGroundHidden(MeshRenderer renderer)
    {
        if (_unit is null)
            return false;

        var side = Vector3.Normalize(Vector3.Cross(View.Position - Feet, Vector3.UnitY)) * HalfGroundWidth;
        ReadOnlySpan<Vector3> points = [Feet - side, Feet, Feet + side];
        return renderer.MarkHidden(stackalloc bool[3], points, new ViewTarget(Feet, HalfGroundWidth), View.Position) > 0;
    }

    public void ShowThrough()
    {
        // Tools and carried goods may have changed, so the parts are collected again.
        foreach (var part in _parts)
            part.Silhouette = 0;
        _parts.Clear();

        // A mixture of two people looks like a rendering error.
        var coveredOpacity = IsCovered ? SilhouetteOpacity : 0;
        var opacity = IsAmongPeople ? 1 : coveredOpacity;
        if (opacity == 0 || _unit is not { } unit || !unit.Exists())
            return;

        unit.GetInChildren<Posture>()?.Object.GetAllInChildren(_parts);
        foreach (var part in _parts)
            part.Silhouette = opacity;
    }
}
