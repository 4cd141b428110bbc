using Game.Saves;
using R3;

namespace Game.Buildings;

/// <summary>
/// Brings the buildings back from the saved game, opens new ones, and remembers what becomes of them. When its streams tell of
/// something, the saved game has it already and its reward is paid, while a signal comes at once.
/// </summary>
public interface IBuildingsController
{
    /// <summary>Enemy buildings that can fall and still stand.</summary>
    int LeftEnemyBuildings { get; }

    Observable<BuildingView> OnBuildingActivate { get; }

    /// <summary>Only those that the player is to see.</summary>
    Observable<BuildingView> OnBuildingUnlock { get; }

    Observable<BuildingView> OnBuildingBuild { get; }

    /// <summary>Paid for; a show of its own will finish it.</summary>
    Observable<BuildingView> OnBuildingBuildPrepare { get; }

    /// <summary>For the developer console.</summary>
    void BuildAllBuildings();

    /// <inheritdoc cref="BuildAllBuildings"/>
    void DestroyAllEnemyBuildings();

    void DestroyBuildingFromSave(GameEntity entity);

    void RestoreState(GameEntity entity, BuildingVo buildingVo);

    bool IsUnlockBlocked { get; }

    /// <summary>Buildings open without being shown until the hold is given back, and are shown then.</summary>
    IDisposable BlockUnlockBuilding();

    bool IsUnlocked(BuildingView buildingView);

    void PrepareBuildings(IReadOnlyList<BuildingView> buildings);

    void RestoreBuildingProgressData(GameEntity entity);

    void CheckUnlockBuildings();

    bool CheckUnlockBuilding(BuildingView buildingView);

    /// <summary>Writes its level into the saved game; the caller asks for the save.</summary>
    void SaveBuildingData(BuildingView buildingView);
}
