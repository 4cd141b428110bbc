using Game.World;

namespace Game.Units;

/// <summary>The player's input for moving the hero.</summary>
public interface IInputProvider
{
    float Horizontal { get; }

    float Vertical { get; }

    /// <summary>
    /// The direction of the stick or, while the hero walks to a clicked position, his direction in world space. This only
    /// tells whether there is input. For the direction, use <see cref="InputCameraVector"/>.
    /// </summary>
    Vector3 InputVector { get; }

    /// <summary>The input as a direction in world space, relative to the camera.</summary>
    Vector3 InputCameraVector { get; }

    /// <summary>Releases the stick, and hides it until the returned handle is disposed.</summary>
    IDisposable HideInput();

    bool IsMoveBlocked { get; }

    /// <summary>
    /// The object that the player has clicked. Null as soon as the hero is steered elsewhere. It may be destroyed.
    /// </summary>
    SceneComponent? ChosenObject { get; }

    /// <summary>Selects the trigger zone in which the hero stands, like a click selects other objects.</summary>
    void Choose(TriggerZone zone);

    /// <summary>Blocks the movement of the hero until the returned handle is disposed.</summary>
    IDisposable SetMoveBlocked();

    /// <summary>Countdown that runs while there is no input.</summary>
    Tween? EventInactivityTween { get; }

    /// <summary>Remaining time of the countdown, in seconds.</summary>
    float ProgressInactivity { get; }

    /// <summary>Seconds since the last input.</summary>
    float InactivityDelayS { get; }
}
