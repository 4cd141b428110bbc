namespace Game.World;

/// <summary>
/// Moves the point that the camera follows. Usually, that is the hero's position, but other places can be shown as well.
/// </summary>
public interface ITargetCameraController
{
    TargetCameraView? TargetCamera { get; }

    VirtualCamera? VirtualCamera { get; }

    /// <summary>Whether the camera is prevented from following the hero.</summary>
    bool IsBlockFollowToLeader { get; }

    /// <inheritdoc cref="MoveToByDuration"/>
    Tween MoveToBySpeed(Vector3 position, float speed, Action? complete = null, Action? interrupted = null);

    /// <param name="interrupted">
    /// Called instead of <paramref name="complete"/> if the camera is sent somewhere else. Not called if the caller kills
    /// the returned tween.
    /// </param>
    Tween MoveToByDuration(Vector3 position, float duration, Action? complete = null, Action? interrupted = null);

    /// <summary>
    /// Returns where the camera should look to show a place together with the hero. If that is impossible, it is the place
    /// itself. This also sets the goal of <see cref="TargetCamera"/>, so move the camera afterwards.
    /// </summary>
    /// <param name="minFraction">
    /// Minimum fraction of the distance to the place. If the player asked to see it, the camera has to move visibly.
    /// </param>
    Vector3 LookWithHero(Vector3 position, float minFraction = 0);

    /// <summary>Moves the camera to a position without a transition.</summary>
    void SetPositionTo(Vector3 position);

    /// <summary>Prevents the camera from following the hero until the returned object is disposed.</summary>
    IDisposable BlockFollowToLeader();

    /// <param name="value">Number of the camera in the level, starting with 1.</param>
    void SetCameraPreset(int value);

    /// <summary>Gradually widens the field of view, to show the surroundings as well.</summary>
    void CameraOut(Action? complete = null);

    /// <summary>Gradually returns from the wide field of view to the normal one.</summary>
    void CameraIn(Action? complete = null);

    /// <summary>Sets the wide field of view at once, from which <see cref="CameraIn"/> starts.</summary>
    void SetCameraInFov();

    /// <param name="checkPriority">Whether to keep the current camera if it has a higher priority.</param>
    void SetVirtualCamera(VirtualCamera virtualCamera, bool checkPriority);

    void SetDefaultCamera();
}
