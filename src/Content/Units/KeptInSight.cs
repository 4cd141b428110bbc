using Engine.Drawing;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>A hero who shows through whatever stands before him.</summary>
/// <param name="behindThings">How he looks there.</param>
/// <param name="amongPeople">Before whom he just steps.</param>
internal sealed class KeptInSight(Ghost behindThings, Ghost amongPeople) : SceneComponent
{
    /// <summary>Until he shows, and until he is as usual again: an outline before nothing looks like a fault.</summary>
    private const float Seconds = 0.12f;

    private readonly List<MeshRenderer> _parts = [];
    private Ghost? _ghost;

    /// <summary>Nobody looks for rivals who only stand there.</summary>
    public bool IsLookedFor => IsRunning && Object.Parent?.Get<CharacterView>() is { } unit
        && (unit.IsMainPlayer || unit.CanBeAttacked());

    public bool IsHidden { get; private set; }

    /// <param name="byPeople">By nothing else.</param>
    public void Hide(bool isHidden, bool byPeople)
    {
        IsHidden = isHidden;
        if (isHidden && _ghost is not { Strength: > 0 })
            _ghost = byPeople ? amongPeople : behindThings;
    }

    protected override void OnUpdate()
    {
        if (_ghost is null || (!IsHidden && _ghost.Strength <= 0))
            return;
        _ghost.Strength = Math.Clamp(_ghost.Strength + Clock.UnscaledDelta / (IsHidden ? Seconds : -Seconds), 0, 1);
        // Tools and loads come and go.
        Give(null);
        Object.GetAllInChildren(_parts);
        if (_ghost.Strength > 0)
            Give(_ghost);
    }

    protected override void OnDisabled()
    {
        IsHidden = false;
        _ghost?.Strength = 0;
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
