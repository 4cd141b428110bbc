using Game.Tables;

namespace Game.Rewards;

/// <summary>Shows the received rewards in a window, one after the other.</summary>
public interface IUiCharItemReceivedInfoViewPresenter
{
    bool IsShow();

    void OpenShowDisassemble(string itemGuid, Action? close);

    void OpenShowMerge(string itemGuid, Action? close);

    /// <param name="items">Ids and numbers of the items.</param>
    void OpenChestReward(IReadOnlyList<KeyValuePair<string, int>>? items, IReadOnlyList<CurrencyAmount>? currencies);

    void OpenRewardsListItem(RewardsListItem rewards, Action? close);
}
