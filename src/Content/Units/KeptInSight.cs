using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;
using Game.Units;

namespace Content.Units;

/// <summary>A hero, or whom he fights, who shows through whatever stands before him.</summary>
/// <param name="behindThings">How he looks there; null for whoever stays hidden by them.</param>
internal sealed class KeptInSight(Ghost? behindThings) : SceneComponent
{
    /// <summary>Until he shows, and until he is as usual again: an outline before nothing looks like a fault.</summary>
    private const float Seconds = 0.12f;

    /// <summary>Before people he just steps, and at once: two who are mixed look like a fault.</summary>
    private readonly Ghost _amongPeople = new() { Cover = 1, Light = 0 };
    private readonly List<MeshRenderer> _parts = [];
    private Ghost? _ghost;

    public CharacterView? Unit => Object.Parent?.Get<CharacterView>();

    /// <summary>Where he is seen: he may have stepped aside.</summary>
    public Vector3 Feet => Transform.Position + Get<TurnLean>()!.Aside;

    public bool IsHidden { get; private set; }

    /// <param name="byPeople">By nothing else.</param>
    public void Hide(bool isHidden, bool byPeople)
    {
        IsHidden = isHidden && (byPeople || behindThings is not null);
        if (IsHidden && _ghost is not { Strength: > 0 })
            _ghost = byPeople ? _amongPeople : behindThings;
    }

    protected override void OnUpdate()
    {
        if (_ghost is null || (!IsHidden && _ghost.Strength <= 0))
            return;
        var step = _ghost == _amongPeople ? 1 : Clock.UnscaledDelta / Seconds;
        _ghost.Strength = Math.Clamp(_ghost.Strength + (IsHidden ? step : -step), 0, 1);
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
