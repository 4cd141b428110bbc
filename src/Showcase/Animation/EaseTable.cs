/*
 * Draws one card per easing function, with dots along its curve and a ball that travels the same
 * path. Dots and balls both take their place from PointAt, so they cannot drift apart. CreateCard
 * stores the tween of each ball, and the steps pause or resume all of them at once.
 */
using Content.Theme;
using Showcase.Widgets;

namespace Showcase.Animation;

/// <summary>All easing functions as curves, each with a ball that moves accordingly.</summary>
public sealed class EaseTable : UiExhibit
{
    private const int Columns = 7;
    /// <summary>
    /// Counts the gaps and not the dots: the loop includes both ends, so 29 dots are drawn.
    /// </summary>
    private const int CurveDots = 28;

    private static readonly Vector2 PlotSize = new(180, 52);
    private static readonly RoundedBox Dot = new() { Radius = 4, Fill = Tone.Ink.WithAlpha(0.35f) };
    private static readonly RoundedBox Ball =
        new() { Radius = 11, Fill = Tone.Danger.Light, BorderWidth = 3, BorderColor = Tone.Ink };

    private readonly List<Tween> _tweens = [];

    public override string Group => "Animation";

    public override float PictureAfter => 0.9f;

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Pause", () => _tweens.ForEach(tween => tween.Pause())),
        new("Go on", () => _tweens.ForEach(tween => tween.Resume()), 2),
    ];

    protected override SceneComponent CreateContent()
    {
        var grid = new GridLayout
        {
            CellSize = new(252, 152),
            Spacing = new(14),
            Alignment = Side.Center,
            Constraint = GridConstraint.FixedColumns,
            ConstraintCount = Columns,
        }.Stretched();
        // Walks the enum by number, so it covers just the values from Linear to InOutFlash and
        // relies on them having no gaps.
        for (var ease = Ease.Linear; ease <= Ease.InOutFlash; ease++)
            grid.With(CreateCard(ease));
        return grid;
    }

    private Image CreateCard(Ease ease)
    {
        var name = Labels.Plain(ease.ToString(), 24);
        name.Alignment = Side.Center;
        var card = Panels.Card(name.Along(Side.Top, 40));
        for (var i = 0; i <= CurveDots; i++)
        {
            var point = PointAt(ease, (float)i / CurveDots);
            card.With(new Image(Dot).Sized(8, 8).At(Side.Center, point.X, point.Y));
        }

        var ball = new Image(Ball).Sized(22, 22).At(Side.Center);
        // The tween itself must stay linear, as PointAt already applies the ease to the height.
        // Easing here as well would distort the motion twice, and the ball would no longer cross
        // the plot at an even pace.
        _tweens.Add(Change.Value(0f, 1f, 1.5f, time => ball.Rect.AnchoredPosition = PointAt(ease, time))
            .Eased(Ease.Linear).Looped(repeat: Repeat.Yoyo));
        return card.With(ball);
    }

    /// <summary>Returns a point of the curve, from the centre of its card.</summary>
    private static Vector2 PointAt(Ease ease, float time)
    {
        // Maps 0 to 1 onto the plot around its centre. An ease that reaches 1 at time 1 gives (90,
        // 26), and (90, 12) after the shift below. Eases that overshoot leave the plot, as nothing
        // is clamped.
        var fromPlotCentre = (new Vector2(time, Eases.At(ease, time)) - new Vector2(0.5f)) * PlotSize;

        // The plot is slightly lower than the card's centre, below the name.
        return fromPlotCentre - new Vector2(0, 14);
    }
}
