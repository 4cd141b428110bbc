using Game.Daily;
using Game.Saves;
using Game.Upgrades;

namespace Game.UiViews.Console;

/// <summary>Skips a day, and resets parts of the saved progress.</summary>
public sealed class DebugProgressPage(IGameDataController gameDataController, IDailyRewardController dailyRewards,
    IDailyMissionsController dailyMissions, IUpgradeTechnologiesSequenceController technologies,
    SignalBus signalBus) : IConsolePage
{
    public string Name => "Progress";

    public IEnumerable<ConsoleEntry> GetEntries() =>
    [
        new("Next day", dailyRewards.SkipDailyRewardDay),
        new("Today's gift again", dailyRewards.ResetTimer),
        new("New daily missions", dailyMissions.Reset),
        new("Forget technologies", technologies.ResetUpgradeTechnologiesSequence),
        Forget("daily rewards", static record => record.DailyReward = new DailyRewardDto()),
        Forget("chests of the shop", static record => record.ShopChest.Clear()),
        Forget("equipment", static record => record.InventoryItems.Clear()),
        Forget("clothes", static record => record.Skins.Clear()),
        Forget("rewarded views", static record => record.RwCommonAccumulatedViews = 0),
    ];

    private ConsoleEntry Forget(string what, Action<GameDataVo> forget) => new($"Forget {what}", () =>
    {
        forget(gameDataController.CurrentGameData);
        signalBus.Fire<SignalSaveGame>();
    });
}
