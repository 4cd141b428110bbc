using Game.Saves;
using Game.World;
using R3;

namespace Game.Buildings;

/// <summary>
/// Restores the buildings from the saved game, unlocks new ones, gives the rewards for them and saves their progress.
/// </summary>
public interface IBuildingsController
{
    /// <summary>Number of enemy buildings that can be destroyed and are still standing.</summary>
    int LeftEnemyBuildings { get; }

    Observable<BuildingView> OnBuildingActivate { get; }

    /// <summary>
    /// Raised when an unlocked plot is shown to the player, and at the start of a level for buildings that stand there from the
    /// beginning.
    /// </summary>
    Observable<BuildingView> OnBuildingUnlock { get; }

    /// <summary>Raised when a building is finished and the player has received the reward for it.</summary>
    Observable<BuildingView> OnBuildingBuild { get; }

    /// <summary>
    /// Raised when the construction time of a building is over, if its <see cref="EBuildingBuildAction"/> still has to be
    /// played.
    /// </summary>
    Observable<BuildingView> OnBuildingBuildPrepare { get; }

    /// <summary>Builds everything at once. For the developer console.</summary>
    void BuildAllBuildings();

    /// <summary>Destroys everything that the hero can attack. For the developer console.</summary>
    void DestroyAllEnemyBuildings();

    void DestroyBuildingFromSave(GameEntity entity);

    void RestoreState(GameEntity entity, BuildingVo buildingVo);

    /// <summary>
    /// Delays the presentation of unlocked buildings, and of everything else in the <see cref="PresentationQueue"/>, until
    /// the returned object is disposed.
    /// </summary>
    IDisposable BlockUnlockBuilding();

    bool IsUnlocked(BuildingView buildingView);

    void PrepareBuildings(IReadOnlyList<BuildingView> buildings);

    void RestoreBuildingProgressData(GameEntity entity);

    void CheckUnlockBuildings();

    /// <summary>Unlocks a building whose requirements are met.</summary>
    /// <returns>
    /// Whether it was unlocked and announced now. False for a plot that the player hasn't seen yet: it is announced later.
    /// </returns>
    bool CheckUnlockBuilding(BuildingView buildingView);

    /// <summary>Stores the level of the building in the game data. The caller has to save the game.</summary>
    void SaveBuildingData(BuildingView buildingView);
}
