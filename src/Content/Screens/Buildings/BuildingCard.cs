using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Presents a new building while the camera looks at it.</summary>
internal static class BuildingCard
{
    private static readonly Template<UiItemBuildingUpgradeView> GainTemplate = new("Gain", () => Gain().Object);

    public static UiBuildingAccentView Card()
    {
        var view = new UiBuildingAccentView { FadeGroup = new FadeGroup(), FogColor = Color.Hex("#DDF2FA") };
        var gains = new Row { Spacing = 48, Alignment = Side.Center };
        view.CollectionUiItemBuildingUpgradeView = new() { CollectionTemplate = GainTemplate, CollectionRoot = gains.InRect().Object };
        (view.TextCaptionUpgradeTitle = Labels.Plain("", 38)).Wraps = true;
        return view.Stretched().And(view.FadeGroup, view.CollectionUiItemBuildingUpgradeView).With(
            view.ButtonCloseBack = new Button { Swells = false, IsAnswer = true }.Stretched().And(new Image { Color = Color.Clear }),
            // As high as what there is to say.
            view.Body = new Image(Panels.SheetBox).Wide(1180).Fitting(Axes.Vertical).At(Side.Bottom, 0, 60)
                .And(new Column { Spacing = 14, Stretches = true, Padding = new Margins(40, 40, 72, 44) }).With(
                Panels.Ribbon(Tone.Reward, 620, view.TextCaption = Labels.Bright("", 52)).At(Side.Top, Side.Center, 0, -4).Free(),
                Labels.Icon(Portraits.Of(Goods.StarBadge), 130).At(Side.TopLeft, Side.Center, 60, -6).Free().With(
                    view.TextLevel = Labels.Number("", 60).Stretched()),
                Pieces.Centred(view.TextCaptionUpgradeTitle, wraps: true), gains).RectOf());
    }

    private static UiItemBuildingUpgradeView Gain()
    {
        var view = new UiItemBuildingUpgradeView();
        return view.High(76).Fitting(Axes.Horizontal).And(new Row { Spacing = 14, Alignment = Side.Center }).With(
            view.TextCaptionUpgradeTitle = Labels.Plain("", 32, Tone.Faint),
            view.TextValueBefore = Labels.Plain("", 40),
            Labels.Sign(Signs.ArrowRight, 38, Tone.Buy.Color),
            view.TextValueAfter = Labels.Plain("", 44, Tone.Buy.Dark));
    }
}
