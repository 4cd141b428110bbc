using R3;

namespace Game.Buildings;

/// <summary>Moves the camera to new buildings and other targets, and back to the hero.</summary>
public interface ICameraHighlightController
{
    Observable<Unit> OnMoveCameraStart { get; }

    /// <summary>Raised when the camera is back at the hero.</summary>
    Observable<Unit> OnMoveCameraComplete { get; }

    /// <summary>Number of buildings that the camera still has to visit.</summary>
    int BuildingsQueueCount { get; }

    /// <summary>Whether the camera visits a target or is on its way back to the hero.</summary>
    bool HasMoveProcess { get; }

    /// <summary>Keeps everything that isn't shown yet waiting until the returned object is disposed.</summary>
    IDisposable SetHasOtherProcess();

    /// <summary>Lets the camera visit a building as soon as other presentations allow it.</summary>
    /// <param name="moveToBuildingComplete">Called while the camera is at the building.</param>
    /// <param name="moveToPlayerComplete">Called when the camera is back at the hero.</param>
    void AddInQueue(BuildingView buildingView, Action<BuildingView>? moveToBuildingComplete,
        Action? moveToPlayerComplete);

    void MoveCameraToMainPlayer(Action? moveToPlayerComplete = null);

    /// <summary>Visits a target at once. If possible, the hero stays on the screen.</summary>
    /// <param name="complete">Called when the camera is back at the hero.</param>
    /// <param name="completeFlyToTarget">Called when the camera has arrived at the target.</param>
    /// <param name="isAsked">Whether the player asked to see the target. Clicks during the flight then mean the target.</param>
    Tween MoveCameraToTarget(Transform target, Action? complete = null, Action? completeFlyToTarget = null,
        bool isAsked = false);

    /// <summary>Visits a target at once, and shows it in the centre of the screen.</summary>
    /// <param name="focusDelay">Seconds that the camera stays at the target.</param>
    /// <param name="complete">Called when the camera is back at the hero.</param>
    /// <param name="completeFlyToTarget">Called when the camera has arrived at the target.</param>
    Tween MoveCameraToTarget(float focusDelay, Transform target, Action? complete = null,
        Action? completeFlyToTarget = null);

    void SpawnVfxUpgradeAvailable(GameEntity entity);

    /// <summary>Stops the hero, and lets the camera move away from him until the returned object is disposed.</summary>
    IDisposable InputPlayerBlocked();

    /// <summary>Calls back as soon as everything that comes before news has been shown.</summary>
    void WaitBuildingHighlightComplete(Action complete);
}
