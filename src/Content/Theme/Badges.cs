using Game.Ui;
using TweenUtils;

namespace Content.Theme;

/// <summary>Small badges at the corner of a button that show why it is worth clicking.</summary>
public static class Badges
{
    public static Image Locked() => new Image(Tone.Locked.Plate) { CatchesPointer = false }
        .Sized(44, 44).With(Labels.Icon(UiIcons.Lock, 28));

    /// <summary>A clock for something that can't start until something else has finished.</summary>
    public static Image Waiting() => new Image(Tone.Neutral.Plate) { CatchesPointer = false }
        .Sized(48, 48).With(Labels.Icon(UiIcons.Clock, 32));

    public static Image Count(Text number) => new Image(Tone.Danger.Plate) { CatchesPointer = false }
        .And(Panels.Row(0, new Margins(12, 2))).High(42).Fitting(Axes.Horizontal).With(number);

    /// <summary>A short word on a coloured plate, such as "New" or "Best".</summary>
    public static Image Word(Tone tone, Text word) => new Image(tone.Plate) { CatchesPointer = false }
        .And(Panels.Row(0, new Margins(16, 4))).High(44).Fitting(Axes.Horizontal).With(word);

    /// <summary>
    /// The badges of an <see cref="AttentionState"/>, one for each state. An upgrade that the player can afford has an
    /// arrow.
    /// </summary>
    public static Box States() => States(26)
        .With(State(Labels.Icon(UiIcons.ArrowUp, 38, Tone.Buy.Dark).At(Side.Center, -12, -12)));

    /// <summary>The badges without the arrow, for things that don't cost anything.</summary>
    /// <param name="size">Diameter of the dots.</param>
    public static Box States(float size) => new Box().Sized(44, 44)
        .With(State(Dot(size)), State(Dot(size)), State(Dot(size)));

    /// <summary>A dot that marks something worth a look. It isn't animated, so that it doesn't distract.</summary>
    public static Image Dot(float size = 22) => new Image(Tone.Reward.Dot) { CatchesPointer = false }.Sized(size, size);

    public static Image Discount(Text percent, float size)
    {
        var badge = new Image(UiIcons.Burst)
        {
            CatchesPointer = false,
            Color = Tone.Danger.Color,
            Outline = MathF.Max(4, size * 0.035f),
            OutlineColor = Tone.Ink,
        }.Sized(size, size).With(percent.Sized(size * 0.8f, size * 0.4f));
        badge.Transform.LocalEulerAngles = new Vector3(0, 0, 10);
        return badge;
    }

    private static Image State(Image badge)
    {
        var fade = new FadeGroup();
        return badge.Hidden().And(fade, new FadeInFadeOutTween
        {
            CanvasGroup = fade,
            AnimatedTransform = badge.Transform,
            FadeInDuration = 0.2f,
            FadeOutDuration = 0.2f,
            Duration = 3,
            ScaleCurve = new() { { 0, 1 }, { 0.5f, 1.12f, Ease.InOutSine }, { 1, 1, Ease.InOutSine } },
        });
    }
}
