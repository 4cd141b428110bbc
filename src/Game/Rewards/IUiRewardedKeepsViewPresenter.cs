namespace Game.Rewards;

/// <summary>Offers to bring all piles of the home holm at once.</summary>
public interface IUiRewardedKeepsViewPresenter
{
    /// <param name="hasSendAnalytics">The player has been told of the offer already.</param>
    void Open(bool hasSendAnalytics);

    void Close();
}
