using Game.Daily;
using Game.Saves;
using Game.Upgrades;

namespace Game.UiViews.Console;

/// <summary>Skips a day, and resets parts of the saved progress.</summary>
public sealed class DebugProgressPage(
    IGameDataController gameDataController,
    IDailyRewardController dailyRewards,
    IDailyMissionsController dailyMissions,
    IUpgradeTechnologiesSequenceController technologies,
    SignalBus signalBus) : IConsolePage
{
    public string Name => "Progress";

    public IEnumerable<ConsoleEntry> GetEntries() =>
    [
        new("Next day", dailyRewards.SkipDailyRewardDay),
        new("Reset today's reward", dailyRewards.ResetTimer),
        new("New daily missions", dailyMissions.Reset),
        new("Reset technologies", technologies.ResetUpgradeTechnologiesSequence),
        Reset("daily rewards", static record => record.DailyReward = new DailyRewardDto()),
        Reset("chests of the shop", static record => record.ShopChest.Clear()),
        Reset("equipment", static record => record.InventoryItems.Clear()),
        Reset("skins", static record => record.Skins.Clear()),
        Reset("number of rewarded ads", static record => record.RwCommonAccumulatedViews = 0),
    ];

    private ConsoleEntry Reset(string what, Action<GameDataVo> reset) => new($"Reset {what}", () =>
    {
        reset(gameDataController.CurrentGameData);
        signalBus.Fire<SignalSaveGame>();
    });
}
