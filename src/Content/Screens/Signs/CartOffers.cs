using Content.Theme;
using Game.Rewards;

namespace Content.Screens;

/// <summary>The signs above a cart full of goods: the amount, and what it costs.</summary>
internal static class CartOffers
{
    public static UiRewardedResourcesButtonView Button()
    {
        var view = new UiRewardedResourcesButtonView();
        view.Button = Buttons.Free(new Column { Alignment = Side.Center }.With(
            Labels.Bright("", 52).Localized("general_take"), PriceAndReward(view)))
                .Sized(WorldBoards.Width, 190).And(Motions.Pop());
        view.Body = view.Button.Hidden().Object;
        return view.Sized(WorldBoards.Width, 190).With(view.Button);
    }

    /// <summary>
    /// A board that replaces the button if the hero takes the goods by standing in a zone. The settings for advertisements
    /// determine which of them is used.
    /// </summary>
    /// <param name="progress">Shows how long the hero has been standing in the zone.</param>
    public static UiRewardedResourcesZoneView ZoneBoard(out Image progress)
    {
        var view = new UiRewardedResourcesZoneView();
        var line = PriceAndReward(view).Sized(WorldBoards.Width - 40, WorldBoards.LineHeight);
        progress = new Image(Tone.Reward.Bar);
        var body = WorldBoards.Board(line, WorldBoards.Progress(progress))
            .At(Side.Bottom).And(Motions.Pop());
        view.Body = body.Hidden().Object;
        return view.Sized(WorldBoards.Width, 150).With(body);
    }

    private static Row PriceAndReward(UiRewardedResourcesBase view) => new Row { Spacing = 16, Alignment = Side.Center }.With(
        view.RootIconCurrencyVideo = Labels.Icon(UiIcons.Film, 84).Object,
        view.RootIconCurrencyTicket = Labels.Icon(UiIcons.Ticket, 84).Object,
        view.RootLoaderAd = Labels.Icon(UiIcons.Clock, 84).Object,
        view.IconReward = Elements.Icon(90),
        view.TextRewardAmount = Labels.Number("", 80));
}
