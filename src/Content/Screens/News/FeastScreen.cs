/*
 * Builds the window of the final celebration: a title, a story, and a row with counts and the
 * closing button, all placed on a stage from Feasts.Of. The parts are stored in the view while the
 * tree is built, and the body and ground of the stage are handed over afterwards.
 */
using Content.Models;
using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The texts of the final celebration.</summary>
internal static class FeastScreen
{
    /// <summary>The texts are at the bottom of the screen, since the scene behind them is more important.</summary>
    public static UiFeastView Words()
    {
        var view = new UiFeastView { FadeGroup = new FadeGroup() };
        // Created ahead of the tree, since both the row and the focus scope need it.
        view.ButtonClose = Buttons.Free(Labels.Bright("", 32).Says(view, "feast_go_on")).AsAnswer().Alive()
            .Sized(290, Feasts.ButtonHeight);
        // Kept in a variable because RootHours needs the whole pair, so that icon and number are
        // switched together.
        var hours = Number(view.Hours = Labels.Number("", 34), Labels.Sign(Signs.Clock, 44));
        view.RootHours = hours.Object;
        var stage = Feasts.Of(
            new Box().Sized(1200, 74).With((view.Title = Feasts.Title(64)).Stretched()),
            new Box().Sized(1200, 84).With((view.Words = Story()).Stretched()),
            new Row { Spacing = 44, Alignment = Side.Center }.High(Feasts.ButtonHeight).With(
                Number(view.Castles = Labels.Number("", 34), Labels.Icon(Portraits.Of(Castle.Keep, 4), 58)),
                Number(view.Stars = Labels.Number("", 34), Labels.Icon(Portraits.Of(Goods.StarBadge), 50)),
                Number(view.Buildings = Labels.Number("", 34), Labels.Icon(Portraits.Of(Houses.House, 3), 56)),
                hours,
                view.ButtonClose));
        (view.Body, view.ButtonNext) = (stage.Body, stage.Ground);
        // Cancel makes Escape press the closing button.
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = view.ButtonClose }, new Alone())
            .With(stage.Root);

        static Text Story()
        {
            // Wraps within the box of 1200 by 84 that it is stretched over.
            var text = Labels.Number("", 30);
            text.Wraps = true;
            return text;
        }

        // The icon is placed before the amount, contrary to the order of the parameters.
        static Row Number(Text amount, Image icon) =>
            new Row { Spacing = 10, Alignment = Side.Center }.Fitting().With(icon, amount);
    }
}
