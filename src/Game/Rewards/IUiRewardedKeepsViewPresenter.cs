namespace Game.Rewards;

/// <summary>Offers to collect the goods from all storage piles of the home level at once.</summary>
public interface IUiRewardedKeepsViewPresenter
{
    /// <param name="hasSendAnalytics">Whether the offer was already reported to analytics.</param>
    void Open(bool hasSendAnalytics);

    void Close();
}
