using Content.Theme;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>On the way into battle.</summary>
internal static class TravelScreens
{
    public static UiBattleActivateView Start()
    {
        var view = new UiBattleActivateView { FadeGroup = new FadeGroup { IsOnePicture = true } };
        return view.Stretched().And(view.FadeGroup).With(view.Body = new Box().Sized(420, 150).At(Side.Bottom, 0, 60).With(
            view.ButtonBattleActivateBattle = Buttons.Of(Tone.Danger, Labels.Sign(Signs.Swords, 84),
                Labels.Bright("", 52).Says(view, "ui_battle_start")).Stretched(),
            view.ButtonBattleActivateTravel = Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Map, 84),
                Labels.Bright("", 52).Says(view, "ui_battle_travel")).Stretched()).RectOf());
    }

    public static UiBattleActivateMapView Journey()
    {
        var view = new UiBattleActivateMapView { FadeGroup = new FadeGroup { IsOnePicture = true }, UiResourceItemEnergyView = Energy() };
        return view.Stretched().And(view.FadeGroup).With(
            Buttons.Background(0.6f),
            view.Body = Windows.Of(900, 780, view.TextIsland = Labels.Bright("", 50), view.ButtonClose = Buttons.Close(),
                view.UiResourceItemEnergyView.At(Side.Top, 0, -6),
                Panels.Slot(330, view.IslandPicture = Pieces.Icon(310)).At(Side.Top, 0, -90),
                view.StarsView = Hud.Stars(76, 14).Fitting().At(Side.Top, Side.Center, 0, -440),
                new Row { Spacing = 30, Alignment = Side.Center }.Along(Side.Bottom, 130).With(
                    view.HomeBtn = Buttons.Of(Tone.Neutral, Labels.Sign(Signs.Home, 76)).Sized(160, 120),
                    view.ButtonBattleActivateMap = Buttons.Of(Tone.Danger, Labels.Sign(Signs.Swords, 70),
                        Labels.Bright("", 46).Says(view, "ui_battle_attack"),
                        view.UiCurrencyViewBattleCost = Pieces.Amount(40)).Sized(460, 120),
                    view.ButtonReward = Pieces.Watch(66, view.UiCurrencyViewButtonReward = Pieces.Amount(46)).Sized(400, 120),
                    view.ButtonTickets = Pieces.UseTicket(66, view.UiCurrencyViewButtonTicket = Pieces.Amount(46))
                        .Sized(400, 120))).RectOf());
    }

    private static UiResourceEnergyItemView Energy()
    {
        var view = new UiResourceEnergyItemView();
        return view.Sized(360, 70).With(new Row { Spacing = 14, Alignment = Side.Center }.Stretched().With(
            view.ImageIcon = Pieces.Icon(70),
            view.TextAmount = Labels.Number("", 46),
            view.TextCaptionTimerReset = Labels.Plain("", 34, Tone.Faint)));
    }
}
