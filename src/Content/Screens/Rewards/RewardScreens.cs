using Content.Models;
using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>What can be had for an advertisement or a ticket.</summary>
internal static class RewardScreens
{
    public static UiChestReward Chest()
    {
        var view = new UiChestReward { UiCurrencyView = Pieces.Amount(60) };
        return Offer(view, () => Labels.Bright("", 46).Says(view, "general_take"),
            Panels.Shade(view.UiCurrencyView.At(Side.Center)).Sized(330, 88).At(Side.Center, 0, -36));
    }

    public static UiRwChestHarvestBoostView HarvestBoost()
    {
        var view = new UiRwChestHarvestBoostView
        {
            IncreaseValueText = Labels.Number("", 64),
            TimerText = Labels.Number("", 56),
        };
        Offer(view, () => Labels.Bright("", 46).Says(view, "general_take"),
            Panels.Shade(new Row { Spacing = 20, Alignment = Side.Center }.Stretched().With(
                view.IncreaseValueText, Labels.Sign(Signs.Clock, 62), view.TimerText)).Sized(540, 88).At(Side.Center, 0, -36));
        view.Icon.Picture = Icons.Tool(Tools.Axe, pixels: 512);
        view.Caption.Says(view, "feature_rwchestharvestboost");
        return view;
    }

    public static UiAdWarningView AdWarning()
    {
        var view = new UiAdWarningView();
        return view.Stretched().With(new SafeArea().With(
            view.Strip = new Box().Sized(380, Glass.Line).At(Side.Top, 0, -Glass.Edge).And(Motions.Part()).With(
                Glass.Plate().Stretched(),
                view.ImageSlider = Bars.Line(Tone.Reward).Along(Side.Bottom, 6, new Margins(16, 16, 0, 6)),
                new Row { Spacing = 16, Alignment = Side.Center }.Stretched(new Margins(0, 0, 0, 8)).With(
                    view.TextCaptionWarning = Glass.Words("", 28),
                    view.Reward = Pieces.Amount(28))).Object));
    }

    /// <summary>The thing in the light, its name, and one button to get it. All such popups look alike.</summary>
    /// <param name="gain">What it gives, to stand on a button.</param>
    /// <param name="parts">What only this popup has.</param>
    public static T Offer<T>(T view, Func<SceneComponent> gain, params ReadOnlySpan<UiPart> parts)
        where T : UiRewardBase
    {
        view.ButtonClose = Buttons.Close();
        view.FadeGroup = new FadeGroup();
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = view.ButtonClose }).With(
            view.ButtonCloseBack = Buttons.Background(0.68f),
            view.Body = new Box().Stretched().With(
                Shines.Light(1700).At(Side.Center, 0, 110),
                view.Icon = Pieces.Icon(560).At(Side.Center, 0, 160),
                Panels.Ribbon(Tone.Reward, 860, view.Caption = Labels.Bright("", 52)).At(Side.Center, 0, -130),
                view.ButtonReward = Pieces.Watch(62, gain()).Sized(480, 128).At(Side.Center, 0, -290),
                view.ButtonTickets = Pieces.UseTicket(62, gain()).Sized(480, 128).At(Side.Center, 0, -290),
                view.ButtonClose.At(Side.Center, 470, 380)).With(parts).RectOf());
    }
}
