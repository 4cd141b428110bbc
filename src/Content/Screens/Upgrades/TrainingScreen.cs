using Content.Theme;
using Game.UiViews;
using R3;

namespace Content.Screens;

/// <summary>The window with the hero's upgrades.</summary>
internal static class TrainingScreen
{
    public static UiUpgradesSkillsView Training()
    {
        var view = new UiUpgradesSkillsView { FadeGroup = new FadeGroup { IsOnePicture = true } };
        var (practice, place) = (new Practice(), Learning.Place(view.ButtonClose = Buttons.Close()));
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            practice.Picture(),
            view.UiCurrenciesShowView = Pieces.Purse(),
            view.Body = new Box().Stretched().And(new FocusScope { Cancel = view.ButtonClose }).With(
                place, view.UiCharUpgradeView = Lines(place, practice)).RectOf());
    }

    private static UiCharUpgradeView Lines(Box place, Practice practice)
    {
        var view = new UiCharUpgradeView();
        var (group, choices) = (new ToggleGroup(), Learning.Line());
        view.CollectionCharUpgradeItem = new()
        {
            CollectionTemplate = new("Line", () => Card(group, place, practice).Object),
            CollectionRoot = choices.Object,
        };
        return view.Stretched().And(view.CollectionCharUpgradeItem).With(choices, CoinOffers(view));
    }

    /// <summary>Buttons that give coins, next to the player's currencies.</summary>
    private static Row CoinOffers(UiCharUpgradeView view) =>
        new Row { Spacing = Glass.Gap }.Fitting()
            .At(Side.TopRight, -Glass.Edge - Glass.Line - Glass.Gap, -Glass.Edge - Glass.Line - Glass.Gap).With(
            view.ButtonReward = Pieces.Watch(32, Labels.Bright("", 25).Says(view, "ui_watch"),
                view.CurrencyView = Pieces.Amount(25)).Sized(240, 56),
            view.ButtonTickets = Pieces.UseTicket(28, view.CurrencyViewTickets = Pieces.Amount(25)).Sized(200, 56));

    private static UiCharUpgradeItemView Card(ToggleGroup group, Box place, Practice practice)
    {
        var view = new UiCharUpgradeItemView
        {
            TextStatOld = Labels.Plain("", 58),
            TextStatNew = Labels.Plain("", 64, Tone.Buy.Dark),
            MaxLevel = Prices.Done(96).At(Side.Center, 0, Learning.ToMiddle).Object,
        };
        var stats = new Row { Spacing = 20, Alignment = Side.Center }.Stretched().With(
            view.TextStatOld, Labels.Sign(Signs.ArrowRight, 54, Tone.Buy.Dark), view.TextStatNew);
        var (ready, need) = (Learning.Ready(), Learning.Need(view.TextNeedLevel = Labels.Plain("", 36)));
        (view.StatsRoot, view.NeedLevel, view.StateClaim) = (stats.Object, need.Object, ready.Object);
        view.Sized(Learning.Size, Learning.Size).With(
            Learning.Picture(view, group, ready).With(
                (view.TextLevelNumber = Labels.Amount("", 30)).Sized(60, 40).At(Side.BottomRight, -4, 8)),
            Learning.Words(view, place, view.TextCaption = Labels.Bright("", 54), new Box().Stretched().With(stats, view.MaxLevel),
                view.TextNeedBuilding = Labels.Plain("", 36), Pay(view), need,
                view.ButtonClaim = Buttons.Free(Labels.Bright("", 48).Says(view, "general_take")).Stretched().AsAnswer()));
        view.Choice.Changed.Where(static isChosen => isChosen).Subscribe(_ => practice.Begin(view.Line.Type));
        return view;
    }

    private static Button Pay(UiCharUpgradeItemView view)
    {
        var price = new Row { Spacing = 16, Alignment = Side.Center };
        view.CollectionCurrencyView = new()
        {
            CollectionTemplate = new("Price", static () => Pieces.Amount(50).Object),
            CollectionRoot = price.InRect().Object,
        };
        return view.ButtonUpgrade = Prices.Pay(Labels.Sign(Signs.ArrowUp, 58), price).Stretched().AsAnswer()
            .And(view.CollectionCurrencyView);
    }
}
