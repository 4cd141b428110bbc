/*
 * Shows the parts of windows in one window, with bars, switches and a field on the left, and
 * panels on the right. The widgets that the steps change are fields, created with the exhibit.
 * CreateContent places these same instances in the left column, so the steps change what is on the
 * screen.
 */
using Content.Theme;

namespace Showcase.Widgets;

/// <summary>Sheets, cards, slots, ribbons, bubbles, bars, switches and fields.</summary>
public sealed class PanelSheet : UiExhibit
{
    private readonly Slider _progress = Bars.Progress(Tone.Buy, 420, 44, Labels.Number("40/100", 28).Stretched());
    private readonly Image _ring = Bars.Ring(Tone.Reward, 130);
    private readonly Toggle _music = Bars.Switch(isOn: true);
    private readonly TextInput _name = Fields.Input("Name your holm");

    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Fill", () =>
        {
            // Both are emptied first, so that the filling covers the whole range, whatever the
            // fill was before. The step's length of 2 equals the second argument of FillTo.
            _progress.Fill = 0;
            _ring.Fill = 0;
            _progress.FillTo(1, 2);
            _ring.FillTo(1, 2);
        }, 2);
        yield return new ExhibitStep("Switch", _music.Confirm);
        // The text is too long on purpose, to show what the field does with it.
        yield return new ExhibitStep("Name", () => _name.Value = "A name that is much longer than the field for it");
    }

    protected override SceneComponent CreateContent()
    {
        // The two widgets outlive this call, so their fill is set here and doesn't depend on what
        // a step has left.
        _progress.Fill = 0.4f;
        _ring.Fill = 0.7f;
        // The fills cover different cases: 0.03 is only about 13 of the danger bar's 420 units,
        // which shows a bar that is almost empty.
        var left = new Column { Spacing = 30, Alignment = Side.Top }.With(
            Lists.Heading(Labels.Plain("Bars and switches", 36)),
            _progress,
            Bars.Progress(Tone.Danger, 420, 26).Filled(0.03f),
            Bars.Adjustable(Tone.Neutral, 420).Filled(0.6f),
            new Row { Spacing = 24, Alignment = Side.Center }.With(_ring, _music, Bars.Switch()),
            _name);
        var right = new Column { Spacing = 26, Alignment = Side.Top }.With(
            Panels.Bubble(Labels.Icon(UiIcons.Heart, 40, Tone.Danger.Color), Labels.Plain("Apples, please!", 30)),
            new Box().Sized(10, 10),
            Panels.Ribbon(Tone.Reward, 460, Labels.Bright("Victory", 46)),
            Panels.Card(new Row { Spacing = 16, Padding = 16, Alignment = Side.Left }.Stretched().With(
                Labels.Icon(UiIcons.Sword, 70),
                new Column { Alignment = Side.Left }.Growing().With(
                    Labels.Plain("Sharper axe", 30), Labels.Plain("Trees fall faster", 22, Tone.Faint)),
                Buttons.Of(Tone.Buy, Labels.Number("250", 32)).Sized(160, 80))).Sized(620, 124));
        // The columns take 640 and 680 of the 1500 units of width, which leaves 180 for the gap
        // between them.
        return Windows.Of(1500, 660, Labels.Bright("Panels and fields", 46), Buttons.Close(),
            left.Along(Side.Left, 640), right.Along(Side.Right, 680));
    }
}

/// <summary>
/// Lets a slider get its fill in the middle of an expression, as the columns above need it. It
/// returns the same slider, not a copy.
/// </summary>
internal static class SliderExtensions
{
    /// <summary>Sets the initial fill, from 0 to 1.</summary>
    public static Slider Filled(this Slider slider, float fraction)
    {
        slider.Fill = fraction;
        return slider;
    }
}
