using Game.Saves;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>Unlocks buildings at once, and shows them to the player in their turn.</summary>
public sealed class BuildingUnlocker(
    IBuildingsProvider buildingsProvider,
    INavMeshController navMeshController,
    IUnlockBuildingRuleMatcher unlockRuleMatcher,
    IUpgradeBuildingXUnlock buildingUnlocks,
    Introductions introductions,
    PresentationQueue presentationQueue,
    IGameDataController gameDataController)
{
    private readonly Subject<BuildingView> _onUnlock = new();

    public Observable<BuildingView> OnUnlock => _onUnlock;

    private GameDataVo Record => gameDataController.CurrentGameData;

    /// <summary>
    /// Whether a building can be built or used. Those that belong to a technology ignore all other rules.
    /// </summary>
    public bool IsUnlocked(BuildingView view) => buildingUnlocks.HasSequences(view.BuildingData.Id, out var isLearned)
        ? isLearned
        : unlockRuleMatcher.IsUnlocked(view);

    /// <summary>Sets the initial state of a building, before the saved game is applied.</summary>
    public void SetInitialState(BuildingView view)
    {
        if (!IsUnlocked(view))
            view.Lock();
        else if (view.ActivateOnStart)
            UnlockAndActivate(view);
        else
            RestoreLastLevel(view);
    }

    /// <inheritdoc cref="IBuildingsController.CheckUnlockBuilding"/>
    public bool TryUnlock(BuildingView view)
    {
        if (!view.Exists() || !view.Object.IsActiveInHierarchy || !view.IsLocked || !IsUnlocked(view))
            return false;

        view.Unlock(shouldSkipEvent: true);
        if (!introductions.Contains(view))
        {
            presentationQueue.Add(Presentation.Plot, () => Unlock(view));
            return false;
        }

        Unlock(view);
        return true;
    }

    public void Unlock(BuildingView view)
    {
        if (view.ActivateOnStart)
        {
            UnlockAndActivate(view);
            return;
        }

        if (IsMarket(view))
            RestoreLastLevel(view);
        AnnounceUnlock(view);
        navMeshController.UpdateNavMeshOnNextFrame();
    }

    /// <summary>Unlocks the building and announces it.</summary>
    public void AnnounceUnlock(BuildingView view)
    {
        _onUnlock.OnNext(view);
        view.Unlock(shouldSkipEvent: false);
    }

    private void UnlockAndActivate(BuildingView view)
    {
        view.SetIsActive(true);
        var lastLevel = GetLastLevel(view);
        var hasLevelByGuid = lastLevel is null && (view.Level != 0 || HasSavedLevel(view));
        if (lastLevel > 0)
            view.SetLevel(lastLevel.Value);
        else if (!hasLevelByGuid)
            view.LevelUp();

        view.Unlock(shouldSkipEvent: false);
        _onUnlock.OnNext(view);
    }

    private void RestoreLastLevel(BuildingView view)
    {
        if (GetLastLevel(view) is not { } level)
            return;

        view.SetLevel(level);
        if (level > 0)
            view.SetIsActive(true);
    }

    private bool HasSavedLevel(BuildingView view) =>
        Record.LevelVo.BuildingVo.GetValueOrDefault(view.Guid) is { Level: > 0 };

    /// <summary>
    /// Returns the last level of the market or of the character upgrade building, and null for all other buildings. These two
    /// keep their level if they are built again elsewhere, with another guid.
    /// </summary>
    private int? GetLastLevel(BuildingView view)
    {
        if (IsMarket(view))
            return Record.LastMarketLevel;

        return buildingsProvider.GetCharacterUpgradeEntity()?.Building == view
            ? Record.LastCharacterUpgradeLevel
            : null;
    }

    private bool IsMarket(BuildingView view) => buildingsProvider.GetMarketEntity()?.Building == view;
}
