/*
 * Combines two kinds of entries: the first four call a controller, which does its own reset, while
 * the others edit the saved game directly. The latter go through CreateResetEntry, which requests
 * a save after each change.
 */
using Game.Daily;
using Game.Saves;
using Game.Upgrades;

namespace Game.UiViews.Console;

/// <summary>Skips a day, and resets parts of the saved progress.</summary>
public sealed class DebugProgressPage(
    IGameDataController gameDataController,
    IDailyRewardController dailyRewardController,
    IDailyMissionsController dailyMissionsController,
    IUpgradeTechnologiesSequenceController research,
    SignalBus signalBus) : IConsolePage
{
    public string Name => "Progress";

    public IEnumerable<ConsoleEntry> GetEntries() =>
    [
        new("Next day", dailyRewardController.SkipDailyRewardDay),
        new("Reset today's reward", dailyRewardController.ResetTimer),
        new("New daily missions", dailyMissionsController.Reset),
        new("Reset technologies", research.ResetUpgradeTechnologiesSequence),
        CreateResetEntry("daily rewards", static savedGame => savedGame.DailyReward = new DailyRewardDto()),
        CreateResetEntry("chests of the shop", static savedGame => savedGame.ShopChest.Clear()),
        CreateResetEntry("equipment", static savedGame => savedGame.InventoryItems.Clear()),
        CreateResetEntry("skins", static savedGame => savedGame.Skins.Clear()),
        CreateResetEntry("number of rewarded ads", static savedGame => savedGame.RwCommonAccumulatedViews = 0),
    ];

    /// <summary>
    /// The reset action should only touch the saved game it receives, as nothing else is updated
    /// here.
    /// </summary>
    private ConsoleEntry CreateResetEntry(string caption, Action<GameDataVo> reset) => new($"Reset {caption}", () =>
    {
        // Read on each click and not when the entry is created, so the reset applies to the game
        // that is current then.
        reset(gameDataController.CurrentGameData);
        // Fired after the change, so that the save contains it.
        signalBus.Fire<SignalSaveGame>();
    });
}
