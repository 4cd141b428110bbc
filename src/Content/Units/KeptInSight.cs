using Engine.Drawing;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>A fighter who shows through whatever stands before him.</summary>
internal sealed class KeptInSight(Ghost ghost) : SceneComponent
{
    private const float ShowSeconds = 0.15f;

    /// <summary>Longer: who walks behind a row of posts doesn't blink.</summary>
    private const float HideSeconds = 0.35f;

    private readonly List<MeshRenderer> _parts = [];

    /// <summary>PERF: he is looked for once in so many frames. Who is fast is soon behind something else.</summary>
    public required int Turns { get; init; }

    /// <summary>Nobody looks for soldiers in their ranks and raiders who sleep.</summary>
    public bool IsLookedFor => IsRunning && Object.Parent?.Get<CharacterView>() is { } unit
        && (unit.IsMainPlayer || unit.CanBeAttacked());

    public bool IsHidden { get; set; }

    protected override void OnUpdate()
    {
        if (!IsHidden && ghost.Strength <= 0)
            return;
        ghost.Strength = Math.Clamp(ghost.Strength + Clock.UnscaledDelta / (IsHidden ? ShowSeconds : -HideSeconds), 0, 1);
        // Tools and loads come and go.
        Give(null);
        Object.GetAllInChildren(_parts);
        if (ghost.Strength > 0)
            Give(ghost);
    }

    protected override void OnDisabled()
    {
        (IsHidden, ghost.Strength) = (false, 0);
        Give(null);
    }

    private void Give(Ghost? given)
    {
        foreach (var part in _parts)
            part.Ghost = given;
        if (given is null)
            _parts.Clear();
    }
}
