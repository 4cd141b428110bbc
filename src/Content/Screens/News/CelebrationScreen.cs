using Content.Models;
using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The texts of the final celebration.</summary>
internal static class CelebrationScreen
{
    /// <summary>
    /// The window with the texts. They are at the bottom of the screen, since the scene behind them is more important.
    /// </summary>
    public static UiCelebrationView Celebration()
    {
        var view = new UiCelebrationView { FadeGroup = new FadeGroup() };
        view.ButtonClose = Buttons.Free(Labels.Bright("", 32).Localized(view, "feast_go_on")).AsDefault().KeepsColor()
            .Sized(290, RewardLayouts.ButtonHeight);
        var hours = WithIcon(view.Hours = Labels.Number("", 34), Labels.Icon(UiIcons.Clock, 44));
        view.RootHours = hours.Object;

        // The texts are on the plate too, since a crowd is behind them.
        var stage = RewardLayouts.Of(new Column { Alignment = Side.Center, Padding = new Margins(30, 30, 14, 14) }
            .And(new Image(HudStyle.Box) { CatchesPointer = false }).With(
                new Box().Sized(1000, 74).With((view.Title = RewardLayouts.Title(60)).Stretched()),
                new Box().Sized(1000, 84).With((view.Words = Story()).Stretched()),
                new Row { Spacing = 44, Alignment = Side.Center }.Fitting().With(
                    WithIcon(view.Castles = Labels.Number("", 34), Labels.Icon(ModelIcons.Of(Castle.Keep, 4), 58)),
                    WithIcon(view.Stars = Labels.Number("", 34), Labels.Icon(ModelIcons.Of(Goods.StarBadge), 50)),
                    WithIcon(view.Buildings = Labels.Number("", 34), Labels.Icon(ModelIcons.Of(Houses.House, 3), 56)),
                    hours,
                    view.ButtonClose)));
        view.Body = stage.Body;
        view.ButtonNext = stage.Background;
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = view.ButtonClose }, new HidesUiBehind())
            .With(stage.Root);

        static Text Story()
        {
            var text = Labels.Bright("", 30);
            text.Wraps = true;
            return text;
        }

        static Row WithIcon(Text amount, Image icon) =>
            new Row { Spacing = 10, Alignment = Side.Center }.Fitting().With(icon, amount);
    }
}
