/*
 * Picks one loot collection by the player's level, rolls its contents, gives them to the player
 * and then shows them in a window. If no setting fits the level or the collection is unknown,
 * nothing is given and no window opens.
 */
using Game.Equipment;
using Game.Saves;
using Game.World;
using Migration;

namespace Game.Rewards;

/// <summary>Compensates players for a less generous balance with a present that depends on their level.</summary>
public sealed class LootCollectionsMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly IPlayerService _playerService = null!;

    [Inject]
    private readonly ILootCollectionsProvider _lootCollectionsProvider = null!;

    [Inject]
    private readonly IInventoryItemsProvider _inventoryItemsProvider = null!;

    [Inject]
    private readonly IUiCharItemReceivedInfoViewPresenter _receivedItemsPopup = null!;

    /// <summary>Loot by player level. The player gets the one with the lowest level that isn't below the current one.</summary>
    public IReadOnlyList<(int Level, string LootCollection)> Settings { get; init; } = [];

    public override string HelpDescription => "Grant loot collection for player with level less or equal";

    public override void Migrate(MigrationEventArgs args)
    {
        var playerLevel = _playerService.Player.Level.CurrentValue;
        // With settings for levels 5, 10 and 20, a player of level 7 or 10 gets the collection for
        // 10. Above level 20 nothing matches, the result is null, and the migration ends without a
        // present. The order of the settings in the list doesn't matter, since they are sorted
        // here.
        var collectionId = Settings.Where(setting => setting.Level >= playerLevel).OrderBy(static setting => setting.Level)
            .Select(static setting => setting.LootCollection).FirstOrDefault();
        if (string.IsNullOrEmpty(collectionId))
            return;

        if (!_lootCollectionsProvider.GetRewardsFromLootCollection(collectionId, out var items, out var currencies))
        {
            Log.Error($"No loot collection with name: {collectionId}");
            return;
        }

        _inventoryItemsProvider.ApplyRewards(items, currencies);
        // The goods have already been given above; this list only tells the window what to show.
        var rewards = new RewardsListItem();
        rewards.Items.AddRange(items);
        rewards.Currencies.AddRange(currencies);
        _receivedItemsPopup.OpenRewardsListItem(rewards, close: null);
    }
}
