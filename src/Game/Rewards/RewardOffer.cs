using Game.Online;

namespace Game.Rewards;

/// <summary>Steps of an offer. The names are used in analytics events.</summary>
public enum EUiOfferAction
{
    show,
    click,
    claim,
    income,
}

/// <summary>
/// A reward that is offered for an advertisement at one place. Reports to analytics how often it is shown, clicked and
/// taken.
/// </summary>
/// <param name="rewardId">Id of the reward, where it isn't always the same.</param>
/// <param name="getShowCount">Returns how often the offer was shown, if the caller counts that itself.</param>
public sealed class RewardOffer(
    string placement,
    IAdController adController,
    SignalBus signalBus,
    string rewardId = "none",
    Func<int>? getShowCount = null)
{
    public string Placement => placement;

    /// <summary>Whether there is ever a reward at this place. If not, nothing is reported.</summary>
    public bool IsOffered => adController.IsRewardedOffered(placement);

    /// <inheritdoc cref="IAdController.IsRewardedFree"/>
    public bool IsFree => adController.IsRewardedFree(placement);

    public void ReportOpened()
    {
        ReportOffered();
        ReportVisible();
        ReportClicked(isAnnounced: true);
    }

    public void ReportOffered()
    {
        if (IsOffered)
            signalBus.Report("rewarded_offer", ("place", placement));
    }

    /// <summary>Reports that the offer was shown in a list, where the player can click it or not.</summary>
    public void ReportListed()
    {
        ReportVisible();
        ReportOffered();
    }

    /// <summary>Reports that the offer is visible in the level, without having been opened.</summary>
    public void ReportVisible()
    {
        if (!IsOffered)
            return;

        if (getShowCount is null)
            adController.IncrementAdShowCount(placement);
        Send(EUiOfferAction.show);
    }

    /// <param name="isAnnounced">Whether <see cref="ReportOffered"/> was already called.</param>
    public void ReportClicked(bool isAnnounced = false)
    {
        if (!IsOffered)
            return;

        if (!isAnnounced)
            ReportOffered();
        Send(EUiOfferAction.click);
    }

    /// <summary>Shows the advertisement, if one is available.</summary>
    /// <param name="complete">Called with whether the player has earned the reward.</param>
    /// <param name="skipDelay">Whether it begins at once.</param>
    public void Watch(Action<bool> complete, bool skipDelay = false)
    {
        Send(EUiOfferAction.claim);
        if (!adController.IsRewardedAvailable(placement))
        {
            complete(false);
            return;
        }

        adController.ShowRewarded(placement, isEarned =>
        {
            if (isEarned)
                Send(EUiOfferAction.income);
            complete(isEarned);
        }, skipDelay);
    }

    /// <summary>Creates a callback that does nothing if the player hasn't earned the reward.</summary>
    public static Action<bool> IfEarned(Action earned) => isEarned =>
    {
        if (isEarned)
            earned();
    };

    private void Send(EUiOfferAction action) => signalBus.Report("custom_ctr",
        ("count", getShowCount?.Invoke() ?? adController.GetAdShowCount(placement)), ("place", $"{rewardId}_{placement}"),
        ("action_type", action.ToString()));
}
