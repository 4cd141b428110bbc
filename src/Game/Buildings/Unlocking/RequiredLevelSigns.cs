using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Buildings;

/// <summary>Updates the signs at locked plots, which show the required building and its level, or the required technology.</summary>
public sealed class RequiredLevelSigns(SignalBus signalBus, IBuildingsProvider buildingsProvider,
    IUpgradeBuildingXUnlock technologies, ILocalizationProvider localizationProvider) : IInitialize, IDisposable
{
    private IDisposable? _language;

    public void Initialize()
    {
        signalBus.Subscribe<SignalBuildingLevelUp>(Update);
        _language = localizationProvider.OnChangeLanguage.Subscribe(_ => Update());
    }

    public void Dispose() => _language?.Dispose();

    public static void Hide(OcBuildTrigger trigger) => trigger.CanvasRequiredLevel?.Object.Active = false;

    public void Show(GameEntity entity)
    {
        var trigger = entity.BuildTrigger.Data;
        var building = entity.BuildingView.BuildingView;
        if (!trigger.ShouldShowRequiredLevel || trigger.CanvasRequiredLevel is not { } sign)
            return;

        sign.Object.Active = building.IsLocked;
        if (!building.IsLocked)
            return;

        sign.IconLevelStar.Active = false;
        sign.IsFarOff = false;
        var needs = building.BuildingData.RequiredBuildings;
        if (needs.FirstOrDefault(IsMissing) is not { } need)
        {
            // If the plot has to be cleared, the player sees that without a sign.
            sign.Object.Active = !entity.HasUnlockBuildingByDestroyResources;
            if (needs.Count > 0)
                sign.TextLevel.Value = $"{needs[0].Level}";
            if (technologies.GetLabel(building.BuildingData.Id) is { } technology)
                sign.TextCaption.Value = $"{localizationProvider.Get("general_need")}\n{localizationProvider.Get(technology)}";
            return;
        }

        var castle = buildingsProvider.GetCharacterLevelEntity()?.BuildingView.BuildingView;
        var isPlayerLevel = castle?.BuildingData.Id == need.BuildingId;
        sign.IconLevelStar.Active = isPlayerLevel;
        sign.IsFarOff = isPlayerLevel && need.Level > castle!.Level + 1;
        sign.TextLevel.Value = $"{need.Level}";
        sign.TextCaption.Value = isPlayerLevel
            ? localizationProvider.Get("general_level")
            : $"{localizationProvider.Get("general_need")}\n{Caption(need)}\n{localizationProvider.Get("general_lvl")} {need.Level}";
    }

    private bool IsMissing(RequiredBuildingData need) =>
        buildingsProvider.GetBuildingViewById(need.BuildingId) is { } building && building.Level < need.Level;

    private string Caption(RequiredBuildingData need) =>
        buildingsProvider.GetBuildingViewById(need.BuildingId)!.GetCaptionLocalize();

    private void Update()
    {
        using var _ = buildingsProvider.GetBuildTriggerEntities(out var entities);
        foreach (var entity in entities)
        {
            if (entity.BuildingView.BuildingView.IsLocked
                && entity.BuildTrigger.Data.CanvasRequiredLevel is { Object.Active: true })
            {
                Show(entity);
            }
        }
    }
}
