/*
 * Builds a popup that lists the prices at the top and offers two ways to get what is missing
 * below: an advertisement or a ticket, or gems. Offer creates the tree, and the helpers GemsButton
 * and Option supply its lower half. The price cells come from PriceTemplate, which calls Price for
 * a new cell.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Game.Goods;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The popup for a price that the player can't pay.</summary>
internal static class NotEnoughScreen
{
    private static readonly Template<UiItemNotEnoughPrice> PriceTemplate = new("Price", () => Price().Object);

    public static UiPopupNotEnoughRwView Offer()
    {
        var view = new UiPopupNotEnoughRwView { FadeGroup = new FadeGroup() };
        var prices = new Row { Spacing = 20, Alignment = Side.Center }.Along(Side.Top, 170, new Margins(0, 0, 10, 0));
        // The row is the root for the cells, so it has to be the one placed in the window. Its
        // height of 170 fits cells of 160.
        view.CollectionUiItemNotEnoughPrice = new() { CollectionTemplate = PriceTemplate, CollectionRoot = prices.Object };
        // The two ways have separate amounts, since they can yield different gains.
        view.UiCurrencyViewForRewards = Elements.DarkAmount(46);
        view.UiCurrencyViewForGems = Elements.DarkAmount(46);
        var reward = new Row { Spacing = 16, Alignment = Side.Center }.With(
            view.ButtonRewardSmart = Elements.AdButton(view, 50).Sized(270, 112),
            view.ButtonTickets = Elements.TicketButton(50, Labels.Number("1", 46)).Sized(170, 112));

        return view.Stretched().And(view.FadeGroup, view.CollectionUiItemNotEnoughPrice).With(
            Buttons.Background(),
            Elements.Greeter(Figures.Trader),
            Elements.Balance(),
            view.Body = Windows.SmallBeside(500, Labels.Bright("", 50).Localized(view, "ui_price_missing"),
                view.ButtonClose = Buttons.Close(), prices,
                new Row { Spacing = 40, Alignment = Side.Center }.Along(Side.Bottom, 210).With(
                    view.RootRewards = Option(view.UiCurrencyViewForRewards, reward).Object,
                    Option(view.UiCurrencyViewForGems, GemsButton(view)))).RectOf());
    }

    private static Button GemsButton(UiPopupNotEnoughRwView view)
    {
        // Sets ButtonGems and TextGemsCount while the tree in Offer is being built, so both are
        // set once Offer returns.
        view.ButtonGems = Buttons.Of(Tone.Buy, Labels.Icon(ModelIcons.Of(Goods.Gem), 66),
            view.TextGemsCount = Labels.Number("", 50)).Sized(270, 112).And(Motions.Press());
        return view.ButtonGems;
    }

    /// <summary>
    /// Aligned to the bottom, so that the buttons of both options, which are 112 high, stay level
    /// even if the amounts above them differ in height.
    /// </summary>
    private static Column Option(UiCurrencyView gain, UiPart buttons) =>
        new Column { Spacing = 12, Alignment = Side.Bottom }.With(gain, buttons);

    private static UiItemNotEnoughPrice Price()
    {
        var view = new UiItemNotEnoughPrice();
        // The check mark sticks out of the lower right corner by 6 units. Its object is kept as a
        // root, so that it can be switched per price.
        return view.Sized(150, 160).With(
            new Image(Panels.CellBox) { CatchesPointer = false }.Stretched(),
            view.Icon = Elements.Icon(108).At(Side.Center, 0, 14),
            view.TextAmount = Labels.Amount("", 36).Sized(140, 46).At(Side.Bottom, 0, 8),
            view.RootIconCheck = Prices.CheckMark(52).At(Side.BottomRight, 6, -6).Object);
    }
}
