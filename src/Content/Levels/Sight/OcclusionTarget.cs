using Content.Units;

namespace Content.Levels;

/// <summary>
/// A unit or place that should stay visible. Counts how much of it is hidden by an object, and draws the unit over objects
/// that can't be cut open or hidden.
/// </summary>
internal sealed class OcclusionTarget
{
    /// <summary>Seconds in which the unit fades in over an object that hides it.</summary>
    private const float FadeSeconds = 0.12f;

    private const float HalfBodyWidth = 0.4f;

    /// <summary>
    /// Sample points of the face, the chest and the waist: sideways as seen by the camera, and above the feet. They are so
    /// close together that even a pole hides some of them.
    /// </summary>
    private static readonly Vector2[] SamplePoints =
        [.. from height in (float[])[1.6f, 1.2f, 0.8f] from side in (float[])[-0.38f, -0.19f, 0, 0.19f, 0.38f] select new Vector2(side, height)];

    private readonly Vector3[] _points = new Vector3[SamplePoints.Length];
    private readonly Silhouette _translucentGhost = new() { Cover = 0.92f };

    /// <summary>
    /// Used in front of people and trees. It is opaque and appears at once, since a mixture of two figures looks like a
    /// rendering error.
    /// </summary>
    private readonly Silhouette _opaqueGhost = new() { Cover = 1, Light = 0 };

    private readonly List<MeshRenderer> _parts = [];
    private SceneObject? _unit;
    private SeenPlace _around;
    private bool _isBehindBridge;

    /// <summary>The view for which objects are checked.</summary>
    public CameraView View { get; private set; }

    public Vector3 Feet => _around.Feet;

    public SeenPlace? Place => _unit is null ? null : _around;

    /// <summary>Whether another unit is right in front of this one.</summary>
    public bool IsAmongPeople { get; set; }

    /// <summary>Whether it is partly hidden by a tree or a pole, or by a building that is cut open.</summary>
    public bool IsCovered { get; set; }

    /// <summary>Starts a new check.</summary>
    /// <param name="shown">
    /// Another place that the camera shows instead of the unit, which is then <paramref name="width"/> times as wide as a
    /// person.
    /// </param>
    public void Begin(SceneObject? unit, CameraView view, Vector3? shown = null, float width = 1)
    {
        (_unit, View, _isBehindBridge, IsCovered) = (unit, view, false, false);
        if (unit is null)
            return;
        // The visible body may have stepped aside from the unit's position.
        _around = new SeenPlace(shown ?? Posture.PlaceOf(unit), HalfBodyWidth * width);
        var right = Vector3.Normalize(Vector3.Cross(view.Position - Feet, Vector3.UnitY)) * width;
        for (var i = 0; i < SamplePoints.Length; i++)
            _points[i] = Feet + right * SamplePoints[i].X + Vector3.UnitY * SamplePoints[i].Y;
    }

    /// <returns>The number of sample points that the object hides.</returns>
    public int CountBehind(MeshRenderer thing)
    {
        Span<bool> hidden = stackalloc bool[SamplePoints.Length];
        return _unit is null ? 0 : thing.MarkHidden(hidden, _points, _around, View.Position);
    }

    /// <summary>Called when the unit is hidden by an object that can't be cut open.</summary>
    public void StaysBehind() => _isBehindBridge = true;

    public void ShowThrough(float seconds)
    {
        // Tools and carried goods may have changed, so the parts are collected again.
        foreach (var part in _parts)
            part.Silhouette = null;
        _parts.Clear();
        var step = seconds / FadeSeconds;
        _translucentGhost.Strength = Math.Clamp(_translucentGhost.Strength + (_isBehindBridge ? step : -step), 0, 1);
        _opaqueGhost.Strength = IsAmongPeople || IsCovered ? 1 : 0;
        var ghost = _translucentGhost.Strength > 0 ? _translucentGhost : _opaqueGhost.Strength > 0 ? _opaqueGhost : null;
        if (ghost is null || _unit is not { } unit || !unit.Exists())
            return;
        unit.GetInChildren<Posture>()?.Object.GetAllInChildren(_parts);
        foreach (var part in _parts)
            part.Silhouette = ghost;
    }
}
