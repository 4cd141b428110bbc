using Content.Models;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Models.Indicators;
using Game.UiViews;

namespace Content.Screens;

/// <summary>What stands at the edges of the picture all the time.</summary>
internal static class Hud
{
    private static readonly Template<UiResourceItemView> CounterTemplate = new("Counter",
        () => Pieces.Counter().Object);

    public static UiCastleProgressView Level()
    {
        var view = new UiCastleProgressView();
        var full = Bars.Progress(Tone.Reward, 330, 46,
            Labels.Bright("", 28).Says(view, "ui_item_max").Stretched(new Margins(40, 10, 0, 0))).At(Side.Right);
        (full.Fill, view.MaxLevelBar) = (1, full.Object);
        return view.Stretched().With(new SafeArea().With(new Box().Sized(380, 76).At(Side.TopLeft, 34, -28)
            .And(new HudArea()).With(
            view.Slider = Bars.Progress(Tone.Reward, 330, 46,
                view.TextProgress = Labels.Number("", 28).Stretched(new Margins(40, 10, 0, 0))).At(Side.Right),
            full,
            view.CollectPoint = new Box().Sized(92, 92).At(Side.Left, -6, 0).With(
                view.Icon = Labels.Icon(Portraits.Of(Goods.StarBadge), 122).At(Side.Center, 0, 2),
                view.LevelRoot = new Box().Stretched().With(
                    view.TextLevel = Labels.Number("", 38).Stretched(new Margins(8, 0))).Object,
                view.MaxLevelRoot = new Box().Stretched().With(
                    view.TextMaxLevel = Labels.Number("", 38).Stretched(new Margins(8, 0))).Object).RectOf())));
    }

    /// <summary>Money in a row at the top; below it the goods that changed last.</summary>
    public static UiPlayerResourcesView Resources()
    {
        var view = new UiPlayerResourcesView { ShouldUseLastResourcesCount = true, LastResourcesCount = 5 };
        view.CollectionImportantResourceItems = new() { CollectionTemplate = CounterTemplate };
        view.CollectionResourceItems = new() { CollectionTemplate = CounterTemplate };
        return view.Stretched().With(new SafeArea().With(
            new Row { Spacing = 40, Alignment = Side.Right }.Fitting().At(Side.TopRight, -134, -32)
                .And(view.CollectionImportantResourceItems, new HudArea()),
            new Column { Spacing = 22, Alignment = Side.TopRight }.Fitting().At(Side.TopRight, -28, -134)
                .And(view.CollectionResourceItems, new HudArea()),
            view.CollectPoint = new Box().Sized(60, 60).At(Side.TopRight, Side.Center, -230, -61).RectOf()));
    }

    public static UiSettingsOpenView SettingsButton()
    {
        var view = new UiSettingsOpenView();
        return view.Stretched().With(Pieces.Edges().With(
            view.ButtonSettings = Buttons.WithSign(Tone.Neutral, Signs.Gear, 80).At(Side.TopRight, -28, -22)
                .And(new HudArea()),
            view.DebugBtn = Buttons.WithSign(Tone.Ticket, Signs.Hammer, 60).At(Side.TopLeft, 610, -32).Hidden(),
            view.PopulationView = Population().At(Side.TopLeft, 440, -36).And(new HudArea())));
    }

    /// <summary>Beside the column of buttons at the edge: nobody has to press it.</summary>
    public static UiBuffIconView RunningBuff()
    {
        var view = new UiBuffIconView { IconView = new UiBuffIconItemView() };
        return view.Stretched().With(Pieces.Edges().With(
            view.IconView.Sized(110, 110).At(Side.Left, 172, 60).And(new HudArea()).With(
                Panels.Shade().Stretched(),
                Labels.Icon(Icons.Tool(Tools.Axe), 100).At(Side.Center, 0, 10),
                Panels.Shade(view.IconView.TimerText = Labels.Number("", 32).Stretched()).Sized(116, 44)
                    .At(Side.Bottom, 0, -14))));
    }

    /// <summary>All in one line: what is below it hides the enemy.</summary>
    public static UiLevelNumberView IslandHeading()
    {
        var view = new UiLevelNumberView { StarsView = Stars(54, 6, Tone.Ink.WithAlpha(0.4f)) };
        var heading = Panels.Ribbon(Tone.Danger, 590, view.TextLevel = Labels.Bright("", 42)).At(Side.Top, 0, -10);
        view.TextLevel.Stretched(new Margins(28, 216, 6, 6));
        return view.Stretched().With(
            heading.And(new HudArea()).With(view.StarsView.Fitting().At(Side.Right, -26, 3)),
            view.DefeatTimerRoot = new Box().Sized(460, 240).At(Side.Center, 0, 130).With(
                Panels.Shade().Stretched(),
                Labels.Bright("", 34).Says(view, "ui_defeat_soon").Sized(430, 60).At(Side.Top, 0, -20),
                view.TextDefeatTimer = Labels.Number("", 130).Sized(240, 150).At(Side.Bottom, 0, 14)).Object);
    }

    /// <summary>Three stars over their empty places. The one in the middle is the largest.</summary>
    /// <param name="empty">Dark if nothing is said.</param>
    public static UiStarsView Stars(float size, float spacing, Color? empty = null)
    {
        var view = new UiStarsView();
        view.And(new Row { Spacing = spacing, Alignment = Side.Center });
        for (var i = 0; i < 3; i++)
        {
            var own = i == 1 ? size * 1.2f : size;
            var star = Labels.Icon(Portraits.Of(Goods.StarBadge, pixels: 256), own * 1.12f).At(Side.Center);
            view.Stars.Add(star);
            view.With(new Box().Sized(own, own).With(Labels.Sign(Signs.Star, own, empty ?? Tone.Ink.WithAlpha(0.6f)),
                star.Hidden()));
        }

        return view;
    }

    private static UiSettingsPopulationView Population()
    {
        var view = new UiSettingsPopulationView { ZindleAnimator = Motions.Counter() };
        return view.Sized(130, 58).And(view.ZindleAnimator).With(
            Panels.Shade().Stretched(),
            Labels.Sign(Signs.People, 54).At(Side.Left, Side.Center, 26, 0),
            view.TextCount = Labels.Number("", 34).Stretched(new Margins(54, 12, 0, 0)));
    }
}
