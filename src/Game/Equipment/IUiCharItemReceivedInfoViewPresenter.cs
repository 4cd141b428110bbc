using Game.Goods;
using Game.Rewards;

namespace Game.Equipment;

/// <summary>The window that shows, one after the other, what the player has received.</summary>
public interface IUiCharItemReceivedInfoViewPresenter
{
    bool IsShow();

    void OpenShowDisassemble(string itemGuid, Action? close);

    void OpenShowMerge(string itemGuid, Action? close);

    /// <param name="items">Ids and counts.</param>
    void OpenChestReward(IReadOnlyList<KeyValuePair<string, int>>? items, IReadOnlyList<CurrencyAmount>? currencies);

    void OpenRewardsListItem(RewardsListItem rewards, Action? close);
}
