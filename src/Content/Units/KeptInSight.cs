using System.Numerics;
using Engine.Scenes;
using Game.Models.Character;

namespace Content.Units;

/// <summary>A fighter whom the player sees through whatever stands before him.</summary>
internal sealed class KeptInSight : SceneComponent
{
    private const float OpenSeconds = 0.25f;

    /// <summary>Units a second. Who gets farther has been put somewhere else.</summary>
    private const float Fastest = 20;

    /// <summary>Longer: who walks behind a row of posts doesn't blink.</summary>
    private const float CloseSeconds = 0.6f;

    private Vector3 _before;

    /// <summary>PERF: he is looked for once in so many frames. Who is fast is soon behind something else.</summary>
    public required int Turns { get; init; }

    /// <summary>Nobody looks for soldiers in their ranks and raiders who sleep.</summary>
    public bool IsLookedFor => IsRunning && Object.Parent?.Get<CharacterView>() is { } unit
        && (unit.IsMainPlayer || unit.CanBeAttacked());

    public bool IsHidden { get; set; }

    /// <summary>How far the hole before him is open, from 0 to 1.</summary>
    public float Opening { get; private set; }

    /// <summary>Where his feet will be once a hole has opened: he is seen from his first step behind something.</summary>
    public Vector3 Ahead { get; private set; }

    protected override void OnUpdate()
    {
        Opening = Math.Clamp(Opening + Clock.UnscaledDelta / (IsHidden ? OpenSeconds : -CloseSeconds), 0, 1);
        var feet = Transform.Position;
        var velocity = Clock.Delta > 0 ? (feet - _before) / Clock.Delta : Vector3.Zero;
        Ahead = velocity.Length() < Fastest ? feet + velocity * OpenSeconds : feet;
        _before = feet;
    }

    protected override void OnDisabled() => (IsHidden, Opening) = (false, 0);
}
