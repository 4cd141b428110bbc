using Content.Units;

namespace Content.Levels;

/// <summary>Somebody whom the player wants to see, and what of him the eye would see past a thing. He shows through what stays.</summary>
internal sealed class SeenFigure
{
    /// <summary>Seconds until he shows: an outline before nothing looks like a fault.</summary>
    private const float Seconds = 0.12f;

    /// <summary>Half the width of a body.</summary>
    private const float Waist = 0.4f;

    /// <summary>
    /// Points of a face, a chest and a belt: to his side as the camera sees it, and above his feet. So close together that a pole
    /// hides some.
    /// </summary>
    private static readonly Vector2[] Body =
        [.. from height in (float[])[1.6f, 1.2f, 0.8f] from side in (float[])[-0.38f, -0.19f, 0, 0.19f, 0.38f] select new Vector2(side, height)];

    private readonly Vector3[] _points = new Vector3[Body.Length];
    private readonly Ghost _behindThings = new() { Cover = 0.92f };

    /// <summary>Before people and trees he just steps, and at once: two who are mixed look like a fault.</summary>
    private readonly Ghost _before = new() { Cover = 1, Light = 0 };

    private readonly List<MeshRenderer> _parts = [];
    private SceneObject? _unit;
    private SeenPlace _around;
    private bool _isBehind;

    /// <summary>From where one looks.</summary>
    public CameraView View { get; private set; }

    public Vector3 Feet => _around.Feet;

    /// <summary>Null if there is nobody.</summary>
    public SeenPlace? Place => _unit is null ? null : _around;

    /// <summary>Somebody stands right before him.</summary>
    public bool IsAmongPeople { get; set; }

    /// <summary>A tree or a pole hides some of him, or a house that is cut open round him.</summary>
    public bool IsCovered { get; set; }

    /// <summary>Looks anew.</summary>
    /// <param name="unit">Null if there is nobody now.</param>
    /// <param name="shown">What the camera shows instead of him, times as wide as a man.</param>
    public void Begin(SceneObject? unit, CameraView view, Vector3? shown = null, float width = 1)
    {
        (_unit, View, _isBehind, IsCovered) = (unit, view, false, false);
        if (unit is null)
            return;
        // Where one sees him, he may have stepped aside.
        _around = new SeenPlace(shown ?? Posture.PlaceOf(unit), Waist * width);
        var right = Vector3.Normalize(Vector3.Cross(view.Position - Feet, Vector3.UnitY)) * width;
        for (var i = 0; i < Body.Length; i++)
            _points[i] = Feet + right * Body[i].X + Vector3.UnitY * Body[i].Y;
    }

    /// <returns>How many of his points it hides.</returns>
    public int CountBehind(MeshRenderer thing)
    {
        Span<bool> hidden = stackalloc bool[Body.Length];
        return _unit is null ? 0 : thing.MarkHidden(hidden, _points, _around, View.Position);
    }

    /// <summary>A thing hides him that can't be looked through.</summary>
    public void StaysBehind() => _isBehind = true;

    public void ShowThrough(float seconds)
    {
        // Tools and loads come and go.
        foreach (var part in _parts)
            part.Ghost = null;
        _parts.Clear();
        var step = seconds / Seconds;
        _behindThings.Strength = Math.Clamp(_behindThings.Strength + (_isBehind ? step : -step), 0, 1);
        _before.Strength = IsAmongPeople || IsCovered ? 1 : 0;
        var ghost = _behindThings.Strength > 0 ? _behindThings : _before.Strength > 0 ? _before : null;
        if (ghost is null || _unit is not { } unit || !unit.Exists())
            return;
        unit.GetInChildren<Posture>()?.Object.GetAllInChildren(_parts);
        foreach (var part in _parts)
            part.Ghost = ghost;
    }
}
