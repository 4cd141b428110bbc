namespace Game.World;

/// <summary>Moves the point that the camera looks at: with the hero, or wherever there is something to show.</summary>
public interface ITargetCameraController
{
    TargetCameraView? TargetCamera { get; }

    VirtualCamera? VirtualCamera { get; }

    /// <summary>The camera is held away from the hero.</summary>
    bool IsBlockFollowToLeader { get; }

    /// <inheritdoc cref="MoveToByDuration"/>
    Tween MoveToBySpeed(Vector3 position, float speed, Action? complete = null, Action? interrupted = null);

    /// <param name="interrupted">
    /// Called instead of the other when somebody else sends the camera away. Whoever kills his flight himself isn't told.
    /// </param>
    Tween MoveToByDuration(Vector3 position, float duration, Action? complete = null, Action? interrupted = null);

    /// <summary>Where to look to see a place together with the hero: at the place if one picture can't hold both.</summary>
    /// <param name="leastShare">Of the way to the place: whoever asks where it is has to see the camera go.</param>
    Vector3 LookWithHero(Vector3 place, float leastShare = 0);

    /// <summary>Jumps, without lag.</summary>
    void SetPositionTo(Vector3 position);

    /// <summary>Holds the camera away from the hero until the hold is given back.</summary>
    IDisposable BlockFollowToLeader();

    /// <param name="value">1 is the first camera of the level.</param>
    void SetCameraPreset(int value);

    void CameraOut(Action? complete = null);

    void CameraIn(Action? complete = null);

    void SetCameraInFov();

    /// <param name="checkPriority">Leave a more important camera alone.</param>
    void SetVirtualCamera(VirtualCamera virtualCamera, bool checkPriority);

    void SetDefaultCamera();
}
