using Game.Online;

namespace Game.Rewards;

/// <summary>The steps of an offer as the statistics name them.</summary>
public enum EUiOfferAction
{
    show,
    click,
    claim,
    income,
}

/// <summary>Tells how often something was offered for an advertisement at one place, and how far players went.</summary>
/// <param name="reward">What is offered, where it isn't always the same.</param>
/// <param name="count">How often it was shown, if whoever offers it counts himself.</param>
public sealed class RewardOffer(string placement, IAdController adController, SignalBus signalBus, string reward = "none",
    Func<int>? count = null)
{
    public string Placement => placement;

    /// <summary>Otherwise there is nothing to show or to count.</summary>
    public bool IsMade => adController.IsRewardedOffered(placement);

    /// <inheritdoc cref="IAdController.IsRewardedFree"/>
    public bool IsFree => adController.IsRewardedFree(placement);

    public void Show()
    {
        Announce();
        CountShow();
        Click(isAnnounced: true);
    }

    public void Announce()
    {
        if (IsMade)
            signalBus.Report("rewarded_offer", ("place", placement));
    }

    /// <summary>It lies among others, and is clicked only by whoever wants it.</summary>
    public void ShowAmongOthers()
    {
        CountShow();
        Announce();
    }

    /// <summary>It can be seen, far from being taken.</summary>
    public void CountShow()
    {
        if (!IsMade)
            return;
        if (count is null)
            adController.IncrementAdShowCount(placement);
        Send(EUiOfferAction.show);
    }

    /// <param name="isAnnounced">It was, when it was shown.</param>
    public void Click(bool isAnnounced = false)
    {
        if (!IsMade)
            return;
        if (!isAnnounced)
            Announce();
        Send(EUiOfferAction.click);
    }

    /// <summary>Shows the advertisement, if there is one.</summary>
    /// <param name="complete">Gets whether the reward is earned.</param>
    public void Watch(Action<bool> complete)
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
        });
    }

    /// <summary>For places where nothing happens if he breaks it off.</summary>
    public static Action<bool> IfEarned(Action earned) => isEarned =>
    {
        if (isEarned)
            earned();
    };

    private void Send(EUiOfferAction action) => signalBus.Report("custom_ctr",
        ("count", count?.Invoke() ?? adController.GetAdShowCount(placement)), ("place", $"{reward}_{placement}"),
        ("action_type", action.ToString()));
}
