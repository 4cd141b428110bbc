using Game.Goods;
using Game.Online;

namespace Game.Rewards;

/// <summary>Icons for the price of an offer: a ticket, an advertisement, or a waiting symbol while none is available.</summary>
public interface IPriceIcons
{
    SceneObject RootIconCurrencyTicket { get; }

    SceneObject RootIconCurrencyVideo { get; }

    SceneObject RootLoaderAd { get; }

    /// <summary>Shown if the offer is free. Null where nothing is shown then.</summary>
    SceneObject? RootIsFree => null;
}

public static class PriceIconExtensions
{
    /// <summary>Shows one of the icons. If the player has a ticket, that is the price, and no advertisement is needed.</summary>
    public static void ShowCost(this IPriceIcons icons, ICurrencyController currencyController, IAdController adController,
        string placement)
    {
        var isFree = adController.IsRewardedFree(placement);
        var hasTicket = !isFree && currencyController.HasTickets();
        var hasVideo = !isFree && !hasTicket && adController.CanActivateReward(placement);
        icons.RootIsFree?.Active = isFree;
        icons.RootIconCurrencyTicket.Active = hasTicket;
        icons.RootIconCurrencyVideo.Active = hasVideo;
        icons.RootLoaderAd.Active = !isFree && !hasTicket && !hasVideo;
    }
}
