using Game.Effects;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Utils;

namespace Game.Buildings;

/// <summary>
/// Finishes the construction of a building: sets its level, plays the animation and notifies the other systems.
/// </summary>
public sealed class BuildCompletion(
    SignalBus signalBus,
    GameData gameData,
    IGameDataController gameDataController,
    IAdController adController,
    BuildingAnalytics buildingAnalytics)
{
    public void Finish(GameEntity entity, Action? complete, bool skipFirstAnimation)
    {
        var building = entity.Building;
        signalBus.Fire(new SignalPlayFeedback(building.FeedbackBuild));
        if (!building.IsActive)
        {
            building.LevelUp();
            building.SetIsActive(true);
            if (!entity.BuildTrigger.Data.AutoBuild)
                signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBuildingBuild));
        }

        ShowAnimation(entity, skipFirstAnimation);
        buildingAnalytics.CountBuild(building.BuildingData.Id);
        building.Build();
        Present(entity, complete);
    }

    /// <summary>
    /// Shows the card of a new building, and gives the player its reward when he closes it. If he quits before, the next
    /// session calls this again.
    /// </summary>
    public void Present(GameEntity entity, Action? complete)
    {
        var building = entity.Building;
        if (!gameData.showBuildingsInfo || !entity.HasBuildingInfo || !entity.BuildingInfo.Data.HasInfo(building.Level))
        {
            signalBus.Fire(new SignalBuildingBuild(building));
            complete?.Invoke();
            return;
        }

        var adBlock = adController.BlockShowInterstitial(shouldBlockCriticalEvent: false);
        gameDataController.CurrentGameData.LevelVo.BuildingBuildPrepare.AddIfNotPresent(building.Guid);
        entity.BuildingInfo.Data.ShowInfo(() =>
        {
            adBlock.Dispose();
            signalBus.Fire(new SignalBuildingBuild(building));
            complete?.Invoke();
        });
    }

    public static void ShowAnimation(GameEntity entity, bool skipFirst)
    {
        var models = entity.Building.Object.GetAllInChildren<LevelView>();
        foreach (var model in models.Skip(skipFirst ? 1 : 0))
        {
            // Other objects on the plot, such as plants, have no build animation.
            if (model.HasAnimation("build"))
                model.SetAnimationTriggerForAllRootInLevels("build", skipCheckPlayerMainDistancePosition: false);
        }
    }
}
