using Engine.Drawing;
using Engine.Scenes;
using Game.Models.Character;

namespace Content.Units;

/// <summary>A fighter who shows through whatever stands before him, with a bright line round him.</summary>
/// <param name="line">Its colour tells whose he is.</param>
internal sealed class KeptInSight(Color line) : SceneComponent
{
    private const float ShowSeconds = 0.15f;

    /// <summary>Longer: who walks behind a row of posts doesn't blink.</summary>
    private const float HideSeconds = 0.35f;

    private readonly List<MeshRenderer> _parts = [];
    private float _shown;

    /// <summary>PERF: he is looked for once in so many frames. Who is fast is soon behind something else.</summary>
    public required int Turns { get; init; }

    /// <summary>Nobody looks for soldiers in their ranks and raiders who sleep.</summary>
    public bool IsLookedFor => IsRunning && Object.Parent?.Get<CharacterView>() is { } unit
        && (unit.IsMainPlayer || unit.CanBeAttacked());

    public bool IsHidden { get; set; }

    protected override void OnUpdate()
    {
        if (!IsHidden && _shown <= 0)
            return;
        _shown = Math.Clamp(_shown + Clock.UnscaledDelta / (IsHidden ? ShowSeconds : -HideSeconds), 0, 1);
        // Tools and loads come and go.
        _parts.Clear();
        Object.GetAllInChildren(_parts);
        Show(line.WithAlpha(line.A * _shown));
    }

    protected override void OnDisabled()
    {
        (IsHidden, _shown) = (false, 0);
        Show(Color.Clear);
    }

    private void Show(Color color)
    {
        foreach (var part in _parts)
            part.ShownThrough = color;
    }
}
