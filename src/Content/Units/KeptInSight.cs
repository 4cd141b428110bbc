using Engine.Scenes;
using Game.Models.Character;

namespace Content.Units;

/// <summary>A fighter whom the player sees through whatever stands before him.</summary>
internal sealed class KeptInSight : SceneComponent
{
    private const float OpenSeconds = 0.25f;

    /// <summary>Longer: who walks behind a row of posts doesn't blink.</summary>
    private const float CloseSeconds = 0.6f;

    /// <summary>Nobody looks for soldiers in their ranks and raiders who sleep.</summary>
    public bool IsLookedFor => IsRunning && Object.Parent?.Get<CharacterView>() is { } unit && unit.CanBeAttacked();

    public bool IsHidden { get; set; }

    /// <summary>How far the hole before him is open, from 0 to 1.</summary>
    public float Opening { get; private set; }

    protected override void OnUpdate() =>
        Opening = Math.Clamp(Opening + Clock.UnscaledDelta / (IsHidden ? OpenSeconds : -CloseSeconds), 0, 1);

    protected override void OnDisabled() => (IsHidden, Opening) = (false, 0);
}
