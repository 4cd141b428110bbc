using Game.World;

namespace Game.Units;

/// <summary>Where the player wants the hero to go.</summary>
public interface IInputProvider
{
    float Horizontal { get; }

    float Vertical { get; }

    Vector3 InputVector { get; }

    /// <summary>The same, as seen by the camera.</summary>
    Vector3 InputCameraVector { get; }

    /// <summary>Lets go of the stick and hides it until the hold is given back.</summary>
    IDisposable HideInput();

    bool IsMoveBlocked { get; }

    /// <summary>The player has clicked it, and hasn't steered the hero elsewhere since. It may be gone.</summary>
    SceneComponent? Chosen { get; }

    /// <summary>Chooses the mark on which the hero stands, as a click does with other things.</summary>
    void Choose(TriggerZone mark);

    /// <summary>The hero stands still until the hold is given back.</summary>
    IDisposable SetMoveBlocked();

    /// <summary>Runs while nobody touches the game.</summary>
    Tween? EventInactivityTween { get; }

    /// <summary>Seconds that are left of it.</summary>
    float ProgressInactivity { get; }

    /// <summary>Seconds since the last touch.</summary>
    float InactivityDelayS { get; }
}
