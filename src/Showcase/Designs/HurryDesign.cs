/*
 * Draws a small window that shows the time left and two ways to shorten it, one for gems and one
 * marked with a play sign, each built by Way.
 */
using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Showcase.Designs;

/// <summary>A small window: one question, its ways out side by side.</summary>
public sealed class HurryDesign : Design
{
    /// <summary>
    /// The times belong together: of 4:32 left, the gems take off the whole and the other way 4:00,
    /// which would leave 0:32. The bar's 0.46 is set on its own and not reckoned from the time.
    /// </summary>
    protected override SceneComponent Make() => new Box().Stretched().With(
        Buttons.Background(),
        Purse,
        Frames.Window(900, 560, Labels.Bright(In("Faster", "Schneller"), 50), [],
            Labels.Sign(Signs.Clock, 190, Tone.Neutral.Color).At(Side.Top, 0, -14),
            Bars.Progress(Tone.Neutral, 640, 62, Labels.Number("4:32", 42).Stretched()).Filled(0.46f).At(Side.Top, 0, -226),
            new Row { Spacing = 24, Alignment = Side.Center }.Along(Side.Bottom, 112).With(
                Way(Buttons.Of(Tone.Buy, Labels.Icon(Gem, 66), Labels.Number("6", 50)), "-4:32"),
                Way(Buttons.Of(Tone.Reward, Labels.Sign(Signs.Play, 60)), "-4:00"))).At(Side.Center, 0, -38));

    /// <summary>
    /// The button is stretched to the box, so both ways are equally large whatever they contain.
    /// </summary>
    private static Box Way(Button button, string what) => new Box().Sized(340, 112).With(
        button.Stretched(), Badges.Word(Tone.Neutral, Labels.Bright(what, 28)).At(Side.Top, Side.Center, 0, 4));
}
