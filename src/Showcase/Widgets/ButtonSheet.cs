/*
 * Lays out buttons in six tones and three forms, and counts the clicks on all of them.
 * CreateContent makes the buttons tone by tone and subscribes each to the same counter, then fills
 * the grid form by form. The steps click, lock or unlock all the buttons through the list that it
 * leaves behind.
 */
using Content.Theme;
using R3;

namespace Showcase.Widgets;

/// <summary>Buttons in all colours, and with all types of badges.</summary>
public sealed class ButtonSheet : UiExhibit
{
    private readonly List<Button> _buttons = [];
    private Text? _clickCount;

    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Click all", () => _buttons.ForEach(button => button.Confirm()));
        yield return new ExhibitStep("Lock", () => _buttons.ForEach(button => button.Interactable = false));
        yield return new ExhibitStep("Unlock", () => _buttons.ForEach(button => button.Interactable = true));
    }

    protected override SceneComponent CreateContent()
    {
        // All the subscriptions capture this one variable, so the 18 buttons add to the same
        // number.
        var clicks = 0;
        // The six columns must match the number of tones below, or the forms would no longer line
        // up in rows.
        var grid = new GridLayout
        {
            CellSize = new(300, 150),
            Constraint = GridConstraint.FixedColumns,
            ConstraintCount = 6,
            Alignment = Side.Center,
        };
        _clickCount = Labels.Number("0 clicks", 44);
        foreach (var (tone, text, sign, badge) in new[]
        {
            (Tone.Buy, "Build", UiIcons.Hammer, Badges.Dot(32)),
            (Tone.Neutral, "Travel", UiIcons.Map, Badges.Dot(32)),
            (Tone.Reward, "x3", UiIcons.Rest, Badges.Count(Labels.Number("12", 26))),
            (Tone.Ticket, "Claim", UiIcons.Ticket, Badges.Word(Tone.Buy, Labels.Bright("New", 24))),
            (Tone.Danger, "Leave", UiIcons.Flag, Badges.Dot(32)),
            (Tone.Locked, "Level 4", UiIcons.Lock, Badges.Locked()),
        })
        {
            // The order here decides the rows: first text only, then icon with text, then icon
            // with badge.
            Button[] buttons =
            [
                Buttons.WithText(tone, text),
                Buttons.Of(tone, Labels.Icon(sign, 48), Labels.Bright(text)),
                Buttons.WithIcon(tone, sign).With(badge.At(Side.TopRight, Side.Center, -6, -6)),
            ];
            _buttons.AddRange(buttons);
            foreach (var button in buttons)
            {
                button.Clicked.Subscribe(_ =>
                {
                    clicks++;
                    _clickCount.Value = $"{clicks} clicks";
                });
            }
        }

        // The grid has a row for each form of button, and a column for each colour.
        for (var row = 0; row < 3; row++)
        {
            // The list holds three buttons for each tone, so row 1 takes the indexes 1, 4, 7, 10,
            // 13 and 16, which are the second form of each tone. Another form would need both the
            // 3 here and the one in the outer loop changed.
            for (var i = row; i < _buttons.Count; i += 3)
                grid.With(new Box().With(_buttons[i]));
        }

        return new Box().Stretched().With(grid.Stretched(), _clickCount.At(Side.Bottom, 0, 80));
    }
}
