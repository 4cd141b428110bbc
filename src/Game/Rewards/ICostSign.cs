using Game.Goods;

namespace Game.Rewards;

/// <summary>Says what an offer costs: a ticket, an advertisement, or patience until there is one.</summary>
public interface ICostSign
{
    SceneObject RootIconCurrencyTicket { get; }

    SceneObject RootIconCurrencyVideo { get; }

    SceneObject RootLoaderAd { get; }

    /// <summary>Where nothing else would be written on what costs nothing.</summary>
    SceneObject? RootIsFree => null;
}

public static class CostSigns
{
    /// <summary>Whoever has a ticket needn't watch anything.</summary>
    public static void ShowCost(this ICostSign sign, ICurrencyController currencyController, IAdController adController,
        string placement)
    {
        var isFree = adController.IsRewardedFree(placement);
        var hasTicket = !isFree && currencyController.HasTickets();
        var hasVideo = !isFree && !hasTicket && adController.CanActivateReward(placement);
        sign.RootIsFree?.Active = isFree;
        sign.RootIconCurrencyTicket.Active = hasTicket;
        sign.RootIconCurrencyVideo.Active = hasVideo;
        sign.RootLoaderAd.Active = !isFree && !hasTicket && !hasVideo;
    }
}
