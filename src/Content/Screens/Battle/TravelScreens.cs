using Content.Models;
using Content.Theme;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Goods;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>On the way into battle.</summary>
internal static class TravelScreens
{
    /// <summary>At the foot of the picture, clear of the hero.</summary>
    public static UiBattleActivateView Start()
    {
        var view = new UiBattleActivateView { FadeGroup = new FadeGroup { IsOnePicture = true } };
        return view.Stretched().And(view.FadeGroup).With(view.Body = new Box().Stretched().With(
            view.ButtonBattleActivateBattle = Button(Tone.Danger, Signs.Swords, "ui_battle_start"),
            view.ButtonBattleActivateTravel = Button(Tone.Neutral, Signs.Map, "ui_battle_travel")).RectOf());

        Button Button(Tone tone, Sign sign, string key) => Buttons.Of(tone, Labels.Sign(sign, 54),
            Labels.Bright("", 36).Says(view, key)).Sized(290, 88).At(Side.Bottom, 0, Glass.Edge).AsAnswer();
    }

    /// <summary>Stands on the map of the castles.</summary>
    public static UiBattleActivateMapView Journey()
    {
        var view = new UiBattleActivateMapView
        {
            FadeGroup = new FadeGroup(),
            UiResourceItemEnergyView = Energy(),
            ButtonClose = Buttons.Close(),
            CollectionReward = new() { CollectionTemplate = new("Reward", static () => Pieces.Amount(34).Object) },
            CollectionArmy = new() { CollectionTemplate = new("Soldiers", static () => Pieces.Amount(34).Object) },
        };
        var story = Glass.Plate(view.TextStory = Glass.Words("", 28));
        view.RootStory = story.Object;
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = view.ButtonClose }).With(view.Body = new Box().Stretched().With(
            view.UiResourceItemEnergyView.At(Side.TopLeft, 34, -34),
            Panels.Ribbon(Tone.Neutral, 620, view.TextIsland = Labels.Bright("", 50)).At(Side.Top, Side.Center, 0, -66),
            story.High(48).Fitting(Axes.Horizontal).At(Side.Top, 0, -128).And(Panels.Line(0, new Margins(24, 24, 0, 0))),
            view.ButtonClose.Sized(84, 84).At(Side.TopRight, -34, -28),
            new Row { Spacing = 26, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, 40).With(
                view.HomeBtn = Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Home, 76)).Sized(140, 120),
                view.ButtonBattleActivateMap = Buttons.Of(Tone.Danger, Labels.Sign(Signs.Swords, 76),
                    Labels.Bright("", 54).Says(view, "ui_battle_attack"),
                    view.UiCurrencyViewBattleCost = Pieces.Amount(50)).Sized(520, 124).AsAnswer(),
                view.ButtonReward = Pieces.Watch(66, view.UiCurrencyViewButtonReward = Pieces.Amount(46)).Sized(350, 124),
                view.ButtonTickets = Pieces.UseTicket(66, view.UiCurrencyViewButtonTicket = Pieces.Amount(46)).Sized(350, 124)),
            Plate(Labels.Icon(Portraits.Of(Goods.StarBadge), 60), view.CollectionReward).At(Side.BottomRight, -40, 56),
            Plate(Labels.Sign(Signs.Swords, 60, Tone.Reward.Color), view.CollectionArmy).At(Side.BottomLeft, 40, 56)).RectOf());
    }

    /// <summary>What somebody goes with, or for.</summary>
    private static Image Plate(Image sign, UiCollection<UiCurrencyView> things) => new Image(Glass.Box) { CatchesPointer = false }
        .High(88).Fitting(Axes.Horizontal).And(Panels.Line(18, new Margins(22, 6))).With(
            sign, new Row { Spacing = 22, Alignment = Side.Center }.Fitting().And(things));

    private static UiResourceEnergyItemView Energy()
    {
        var view = new UiResourceEnergyItemView();
        view.TextCaptionTimerReset = Glass.Words("", 28);
        return view.High(72).Fitting(Axes.Horizontal).And(Panels.Line(14, new Margins(16, 24, 0, 0)),
            new Image(Glass.Box) { CatchesPointer = false }).With(
            view.ImageIcon = Pieces.Icon(68), view.TextAmount = Glass.Words("", 40), view.TextCaptionTimerReset);
    }
}
