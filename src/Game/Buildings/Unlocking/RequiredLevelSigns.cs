/*
 * Fills the sign of a locked plot with the first missing building requirement or, if none is
 * missing, with the technology that unlocks the building. Show does the work for one plot and
 * starts by setting the sign's visibility from the lock state. After a building's level-up or a
 * change of language, Update runs Show again for signs that are already visible, so it doesn't
 * bring back one that Hide or Show has switched off.
 */
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Buildings;

/// <summary>
/// Updates the signs at locked plots, which show the required building and its level, or the required technology.
/// </summary>
public sealed class RequiredLevelSigns(SignalBus signalBus, IBuildingsProvider buildingsProvider,
    IUpgradeBuildingXUnlock buildingUnlocks, ILocalizationProvider localizationProvider) : IInitialize, IDisposable
{
    private IDisposable? _languageSubscription;

    public void Initialize()
    {
        signalBus.Subscribe<SignalBuildingLevelUp>(Update);
        _languageSubscription = localizationProvider.OnChangeLanguage.Subscribe(_ => Update());
    }

    public void Dispose() => _languageSubscription?.Dispose();

    public static void Hide(OcBuildTrigger trigger) => trigger.CanvasRequiredLevel?.Object.Active = false;

    public void Show(GameEntity entity)
    {
        var trigger = entity.BuildTrigger.Data;
        var building = entity.Building;
        if (!trigger.ShouldShowRequiredLevel || trigger.CanvasRequiredLevel is not { } sign)
            return;

        sign.Object.Active = building.IsLocked;
        if (!building.IsLocked)
            return;

        // The same sign is filled repeatedly, so what an earlier requirement has set is cleared
        // first.
        sign.IconLevelStar.Active = false;
        sign.IsFarOff = false;
        if (building.BuildingData.RequiredBuildings.FirstOrDefault(IsMissing) is { } missing)
        {
            ShowMissingBuilding(sign, missing);
            return;
        }

        // If the plot has to be cleared, the player sees that without a sign.
        sign.Object.Active = !entity.HasUnlockBuildingByDestroyResources;
        ShowRequiredTechnology(sign, building.BuildingData);
    }

    private void ShowMissingBuilding(CanvasRequiredLevel sign, RequiredBuildingData requirement)
    {
        var castle = buildingsProvider.GetCharacterLevelEntity()?.Building;
        var isPlayerLevel = castle?.BuildingData.Id == requirement.BuildingId;
        sign.IconLevelStar.Active = isPlayerLevel;
        // With a required level of 5, a castle at level 3 is far off (5 > 4), but one at level 4
        // isn't (5 > 5 is false). IsMissing has found the building, so castle isn't null when
        // isPlayerLevel is true.
        sign.IsFarOff = isPlayerLevel && requirement.Level > castle!.Level + 1;
        sign.TextLevel.Value = $"{requirement.Level}";
        sign.TextCaption.Value = isPlayerLevel ? localizationProvider.Get("general_level") : GetCaption(requirement);
    }

    private void ShowRequiredTechnology(CanvasRequiredLevel sign, BuildingData building)
    {
        // No requirement counts as missing here, so the number comes from the first in the list.
        if (building.RequiredBuildings.Count > 0)
            sign.TextLevel.Value = $"{building.RequiredBuildings[0].Level}";

        if (buildingUnlocks.GetLabel(building.Id) is { } technology)
        {
            var need = localizationProvider.Get("general_need");
            sign.TextCaption.Value = $"{need}\n{localizationProvider.Get(technology)}";
        }
    }

    /// <summary>
    /// If no building with this id is found, the comparison with null is false and the requirement
    /// doesn't count as missing. GetCaption relies on this when it uses the building without a null
    /// check.
    /// </summary>
    private bool IsMissing(RequiredBuildingData requirement) =>
        buildingsProvider.GetBuildingViewById(requirement.BuildingId)?.Level < requirement.Level;

    private string GetCaption(RequiredBuildingData requirement)
    {
        var need = localizationProvider.Get("general_need");
        var building = buildingsProvider.GetBuildingViewById(requirement.BuildingId)!.GetCaptionLocalize();
        var level = localizationProvider.Get("general_lvl");
        return $"{need}\n{building}\n{level} {requirement.Level}";
    }

    private void Update()
    {
        using var _ = buildingsProvider.GetBuildTriggerEntities(out var entities);
        foreach (var entity in entities)
        {
            // Show can hide the sign here, for example when the level-up has met the last
            // requirement and unlocked the plot.
            if (entity.Building.IsLocked
                && entity.BuildTrigger.Data.CanvasRequiredLevel is { Object.Active: true })
            {
                Show(entity);
            }
        }
    }
}
