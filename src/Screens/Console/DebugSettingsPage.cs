using System.Globalization;
using Engine.Composition;
using Engine.Loop;
using Game.Controllers.Characters;
using Game.Controllers.Daily;
using Game.Controllers.Shadows;
using Game.Controllers.Upgrades;
using Game.Dao;
using Game.Dto;
using Game.Signals;
using ProjectContext;

namespace Game.UiViews.Console;

/// <summary>How fast things go, where the game goes on, and what it forgets.</summary>
public sealed class DebugSettingsPage(GameLoop loop, SignalBus signalBus, ISceneController sceneController,
    IApplicationState applicationState, ICharactersController charactersController, IGameDataController gameDataController,
    IDailyRewardController dailyRewards, IDailyMissionsController dailyMissions,
    IUpgradeTechnologiesSequenceController technologies, IUiRateUsPresenter rateUs,
    IFakeShadowController fakeShadows) : IConsolePage, IInitialize
{
    public string Name => "Settings";

    /// <summary>The hero stays fast from scene to scene.</summary>
    public void Initialize() => signalBus.Subscribe<SignalLevelStart>(() =>
    {
        if (applicationState.SpeedMoveIncreaseFactor is { } factor)
            charactersController.PlayerMain?.SetSpeedMoveIncreaseFactor(factor);
    });

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        yield return new($"Speed of the game: {Text(loop.Clock.Scale)}", text => loop.Clock.Scale = Read(text, loop.Clock.Scale));
        yield return new($"Speed of the hero: {Text(applicationState.SpeedMoveIncreaseFactor ?? 1)}", text =>
        {
            applicationState.SpeedMoveIncreaseFactor = Read(text, 1);
            charactersController.PlayerMain?.SetSpeedMoveIncreaseFactor(applicationState.SpeedMoveIncreaseFactor.Value);
        });
        yield return new($"Soft shadows: {fakeShadows.IsShadowEnableOnCurrentPlatform()}", () =>
        {
            fakeShadows.SetShadowEnable(!fakeShadows.IsShadowEnableOnCurrentPlatform());
            fakeShadows.UpdateShadowState();
        });
        yield return new("Next day", dailyRewards.SkipDailyRewardDay);
        yield return new("Today's gift again", dailyRewards.ResetTimer);
        yield return new("New daily missions", dailyMissions.Reset);
        yield return new("Forget technologies", technologies.ResetUpgradeTechnologiesSequence);
        yield return Forget("chests of the shop", static record => record.ShopChest.Clear());
        yield return Forget("equipment", static record => record.InventoryItems.Clear());
        yield return Forget("clothes", static record => record.Skins.Clear());
        yield return Forget("rewarded views", static record => record.RwCommonAccumulatedViews = 0);
        yield return new("Rate us", rateUs.Open);
        foreach (var level in sceneController.GetAllGameScenesInBuild())
            yield return new($"Go to {level}", () => sceneController.LoadLevel(level));
    }

    private static string Text(float value) => value.ToString("0.0", CultureInfo.InvariantCulture);

    private static float Read(string text, float usual) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var value) && value is > 0 and <= 100 ? value : usual;

    private ConsoleEntry Forget(string what, Action<GameDataVo> forget) => new($"Forget {what}", () =>
    {
        forget(gameDataController.CurrentGameData);
        signalBus.Fire<SignalSaveGame>();
    });
}
