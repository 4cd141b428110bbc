using R3;

namespace Game.Buildings;

/// <summary>Shows the player what is new: flies there, stays a moment and comes back to the hero.</summary>
public interface ICameraHighlightController
{
    Observable<Unit> OnMoveCameraStart { get; }

    /// <summary>The camera is back on the hero.</summary>
    Observable<Unit> OnMoveCameraComplete { get; }

    int BuildingsQueueCount { get; }

    bool HasMoveProcess { get; }

    /// <summary>Somebody else moves the camera: visits wait until he is done.</summary>
    void SetHasOtherProcess(bool value);

    void AddInQueue(BuildingView buildingView, Action<BuildingView>? moveToBuildingComplete,
        Action? moveToPlayerComplete);

    void MoveCameraToMainPlayer(Action? moveToPlayerComplete = null);

    /// <param name="isAsked">The player wants to see it: the camera stays until he does something else.</param>
    Tween MoveCameraToTarget(Transform target, Action? complete = null, Action? completeFlyToTarget = null,
        bool isAsked = false);

    Tween MoveCameraToTarget(float focusDelay, Transform target, Action? complete = null,
        Action? completeFlyToTarget = null);

    void SpawnVfxUpgradeAvailable(GameEntity entity);

    /// <summary>Holds the hero and lets the camera leave him until the hold is given back.</summary>
    IDisposable InputPlayerBlocked();

    /// <summary>Calls back when no visit is running or due.</summary>
    void WaitBuildingHighlightComplete(Action complete);
}
