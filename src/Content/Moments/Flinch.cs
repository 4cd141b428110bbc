using Content.Units;

namespace Content.Moments;

/// <summary>
/// Shows that a unit was hit: it lights up, is pushed back and returns. Only the model moves, not the unit itself. The
/// component disables itself when it is done.
/// </summary>
public sealed class Flinch : SceneComponent
{
    private const float Seconds = 0.3f;
    private const float GlowSeconds = 0.09f;

    /// <summary>Fraction of the time in which the unit is pushed back. Then it returns more slowly.</summary>
    private const float PushFraction = 0.2f;

    /// <summary>
    /// Colour in which the player's units light up. It is different from that of enemies, so that it is clear who was hit.
    /// With stronger colours, helmets turn pink, and giants look bleached when many attack them.
    /// </summary>
    public static readonly Color Ours = Color.Hex("#FF5A4A").WithAlpha(0.16f);

    /// <summary>Colour in which enemies light up.</summary>
    public static readonly Color Theirs = Color.Hex("#FFF4E0").WithAlpha(0.07f);

    private readonly List<MeshRenderer> _parts = [];
    private Transform? _model;
    private Vector3 _pushOffset;
    private float _time;

    public Flinch() => Enabled = false;

    public Color Glow { get; init; } = Theirs;

    /// <param name="pushOffset">Offset by which the unit is pushed back, in world space.</param>
    public void Play(Vector3 pushOffset)
    {
        _model ??= Object.Find(Figure.Lean)!.Transform;

        // The unit may have changed its weapon.
        _parts.Clear();
        Object.GetAllInChildren(_parts);
        _pushOffset = Transform.InverseTransformDirection(pushOffset);
        _time = 0;
        Enabled = true;
    }

    protected override void OnUpdate()
    {
        _time = MathF.Min(_time + Clock.Delta, Seconds);
        var progress = _time / Seconds;
        var pushProgress = progress < PushFraction
            ? progress / PushFraction
            : 1 - (progress - PushFraction) / (1 - PushFraction);
        _model!.LocalPosition = _pushOffset * (pushProgress * (2 - pushProgress));

        var glow = _time < GlowSeconds ? Glow : Color.Clear;
        foreach (var part in _parts)
            part.Glow = glow;
        Enabled = _time < Seconds;
    }
}
