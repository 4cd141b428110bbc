using Engine.Drawing;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>A hero who shows through whatever stands before him.</summary>
internal sealed class KeptInSight(Ghost ghost) : SceneComponent
{
    /// <summary>Until he shows, and until he is as usual again: an outline before nothing looks like a fault.</summary>
    private const float Seconds = 0.12f;

    private readonly List<MeshRenderer> _parts = [];

    /// <summary>Nobody looks for rivals who only stand there.</summary>
    public bool IsLookedFor => IsRunning && Object.Parent?.Get<CharacterView>() is { } unit
        && (unit.IsMainPlayer || unit.CanBeAttacked());

    public bool IsHidden { get; set; }

    protected override void OnUpdate()
    {
        if (!IsHidden && ghost.Strength <= 0)
            return;
        ghost.Strength = Math.Clamp(ghost.Strength + Clock.UnscaledDelta / (IsHidden ? Seconds : -Seconds), 0, 1);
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
