/*
 * Builds the window in which the hero's own abilities are upgraded. Training creates the sheet and
 * the demo and hands both to Upgrades, whose collection makes a card for each line of upgrades. A
 * chosen card shows its details in the shared sheet and lets the hero perform the matching
 * exercise. Values and prices are written later through the views.
 */
using Content.Theme;
using Game.UiViews;
using R3;

namespace Content.Screens;

/// <summary>The window with the hero's upgrades.</summary>
internal static class TrainingScreen
{
    public static UiUpgradesSkillsView Training()
    {
        var view = new UiUpgradesSkillsView { FadeGroup = new FadeGroup() };
        var demo = new UpgradeDemo();
        // The close button is stored in the view while the sheet is made, because the FocusScope
        // below reads it from there as its Cancel target.
        var sheet = UpgradeWindow.DetailsSheet(view.ButtonClose = Buttons.Close());
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            demo.Picture(),
            view.UiCurrenciesShowView = Elements.Balance(),
            view.Body = new Box().Stretched().And(new FocusScope { Cancel = view.ButtonClose }).With(
                sheet, view.UiCharUpgradeView = Upgrades(sheet, demo)).RectOf());
    }

    private static UiCharUpgradeView Upgrades(Box sheet, UpgradeDemo demo)
    {
        var view = new UiCharUpgradeView();
        var group = new ToggleGroup();
        var choices = UpgradeWindow.IconRow();
        view.CollectionCharUpgradeItem = new()
        {
            CollectionTemplate = new("Line", () => Card(group, sheet, demo).Object),
            CollectionRoot = choices.Object,
        };
        return view.Stretched().And(view.CollectionCharUpgradeItem).With(choices, new SafeArea().With(CoinOffers(view)));
    }

    /// <summary>Buttons that give coins, next to the player's currencies.</summary>
    private static Row CoinOffers(UiCharUpgradeView view) =>
        new Row { Spacing = HudStyle.Gap }.Fitting()
            .At(Side.TopRight, -HudStyle.Edge - HudStyle.RowHeight - HudStyle.Gap,
                -HudStyle.Edge - HudStyle.RowHeight - HudStyle.Gap).With(
            view.ButtonReward = Elements.AdButton(32, Labels.Bright("", 25).Localized(view, "ui_watch"),
                view.CurrencyView = Elements.Amount(25)).Sized(240, 56),
            view.ButtonTickets = Elements.TicketExchangeButton(28, view.CurrencyViewTickets = Elements.Amount(25))
                .Sized(240, 56));

    /// <summary>
    /// Makes the icon of one line of upgrades and its details in the sheet. SelectableIcon must
    /// come before Details and the subscription, since it creates view.Choice.
    /// </summary>
    private static UiCharUpgradeItemView Card(ToggleGroup group, Box sheet, UpgradeDemo demo)
    {
        // The check mark replaces the numbers. The middle of the effect is 60 + 44 = 104 units
        // below the top of the sheet, and the offset of -66 moves the mark to 170, close to the
        // middle of the sheet's 330.
        var view = new UiCharUpgradeItemView
        {
            TextStatOld = Labels.Plain("", 58),
            TextStatNew = Labels.Plain("", 64, Tone.Buy.Dark),
            MaxLevel = Prices.CheckMark(96).At(Side.Center, 0, UpgradeWindow.CentreOffset).Object,
        };
        // An object of its own, so that the unit can be hidden while the numbers stay.
        var unit = Labels.Plain("", 32, Tone.Faint).Localized(view, "ui_per_stroke").InRect();
        view.PerStroke = unit.Object;

        var stats = new Row { Spacing = 20, Alignment = Side.Center }.Stretched().With(
            view.TextStatOld, Labels.Icon(UiIcons.ArrowRight, 54, Tone.Buy.Dark), view.TextStatNew, unit);
        var claimableBackground = UpgradeWindow.ClaimableBackground();
        // This requirement is one of the actions and takes the place of the price in the regular
        // content. TextNeedBuilding is different: Details puts it into the locked content, which
        // has no buttons.
        var requirement = UpgradeWindow.Requirement(view.TextNeedLevel = Labels.Plain("", 36));
        view.StatsRoot = stats.Object;
        view.NeedLevel = requirement.Object;
        view.StateClaim = claimableBackground.Object;

        view.Sized(UpgradeWindow.IconSize, UpgradeWindow.IconSize).With(
            UpgradeWindow.SelectableIcon(view, group, claimableBackground).With(
                (view.TextLevelNumber = Labels.Amount("", 30)).Sized(60, 40).At(Side.BottomRight, -4, 8)),
            UpgradeWindow.Details(view, sheet, view.TextCaption = Labels.Bright("", 54),
                new Box().Stretched().With(stats, view.MaxLevel),
                view.TextNeedBuilding = Labels.Plain("", 36), PayButton(view), requirement,
                view.ButtonClaim = Buttons.Free(Labels.Bright("", 48).Localized(view, "general_take")).Stretched().AsDefault()));
        // Only the newly chosen card starts the demo. Line must be set before the first choice,
        // and its type needs an entry in the exercises of UpgradeDemo, as the lookup there throws
        // for an unknown key.
        view.Choice.Changed.Where(static isChosen => isChosen).Subscribe(_ => demo.Begin(view.Line.Type));
        return view;
    }

    /// <summary>
    /// An upgrade can cost several currencies, so the price is a row that a collection fills with
    /// one amount for each of them. The collection sits on the button itself, while its entries go
    /// into the row.
    /// </summary>
    private static Button PayButton(UiCharUpgradeItemView view)
    {
        var price = new Row { Spacing = 16, Alignment = Side.Center };
        view.CollectionCurrencyView = new()
        {
            CollectionTemplate = new("Price", static () => Elements.Amount(50).Object),
            CollectionRoot = price.InRect().Object,
        };
        view.ButtonUpgrade = Prices.PayButton(Labels.Icon(UiIcons.ArrowUp, 58), price).Stretched().AsDefault()
            .And(view.CollectionCurrencyView);
        return view.ButtonUpgrade;
    }
}
