namespace Content.Moments;

/// <summary>
/// What a body shows when it is struck: it lights up, is pushed back and comes again. Only its look moves; where the unit
/// stands is left to the rules. At rest it is switched off.
/// </summary>
public sealed class Flinch : SceneComponent
{
    private const float Seconds = 0.3f;
    private const float GlowSeconds = 0.09f;

    /// <summary>
    /// Ours light up red, theirs white: one sees at once who suffers. Any more, and a helmet is a pink ball, and a giant
    /// whom many strike looks bleached.
    /// </summary>
    public static readonly Color Ours = Color.Hex("#FF5A4A").WithAlpha(0.16f);

    public static readonly Color Theirs = Color.Hex("#FFF4E0").WithAlpha(0.07f);

    private readonly List<MeshRenderer> _parts = [];
    private Transform? _look;
    private Vector3 _push;
    private float _time;

    public Flinch() => Enabled = false;

    public Color Glow { get; init; } = Theirs;

    /// <param name="push">In the world: its length is how far the body gives way.</param>
    public void Take(Vector3 push)
    {
        _look ??= Object.Find("Lean")!.Transform;
        // A weapon may have come or gone.
        _parts.Clear();
        Object.GetAllInChildren(_parts);
        _push = Transform.InverseTransformDirection(push);
        _time = 0;
        Enabled = true;
    }

    protected override void OnUpdate()
    {
        _time = MathF.Min(_time + Clock.Delta, Seconds);
        var part = _time / Seconds;
        // Out in a fifth of the time, back in the rest.
        var away = part < 0.2f ? part / 0.2f : 1 - (part - 0.2f) / 0.8f;
        _look!.LocalPosition = _push * (away * (2 - away));
        var glow = _time < GlowSeconds ? Glow : Color.Clear;
        foreach (var shown in _parts)
            shown.Glow = glow;
        Enabled = _time < Seconds;
    }
}
