using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>
/// Windows in which something is learned: who learns it, before the world itself, and along the foot what there is to learn,
/// as large pictures. Only the chosen one has words and a price.
/// </summary>
internal static class Learning
{
    /// <summary>Of the picture of a thing.</summary>
    public const float Size = 172;

    public const float Gap = 14;

    private const float Foot = 28;

    /// <summary>Of what is said about the chosen one, and the room below it.</summary>
    private const float Width = 600, Height = 314, Below = 236;

    /// <summary>From the middle of an effect to that of the sheet, for what stands there alone.</summary>
    public const float ToMiddle = -58;

    /// <summary>The things side by side.</summary>
    public static Row Line() => new Row { Spacing = Gap, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, Foot)
        .And(new WithinPicture(Below - Foot), Ground());

    /// <summary>Where the chosen one tells about itself, with a closing button at its corner.</summary>
    public static Box Place(Button close) => new Box().Sized(Width, Height).At(Side.Bottom, 530, Below)
        .With(new Image(Panels.SheetBox).Stretched(), close.At(Side.TopRight, Side.Center, -16, -16));

    /// <summary>The picture of a thing.</summary>
    /// <param name="ready"><see cref="Ready"/>.</param>
    public static Toggle Picture(UiLearningCard view, ToggleGroup group, Image ready)
    {
        var chosen = new Image(Panels.ChosenBox) { CatchesPointer = false }.Stretched(-10);
        view.Choice = new Toggle { Group = group, OnLook = chosen };
        var locked = new Image(Tone.Wood.Plate) { CatchesPointer = false }.Sized(46, 46).At(Side.BottomRight, -8, 8)
            .With(Labels.Sign(Signs.Hammer, 32));
        var offer = Plate(Panels.TileBox);
        (view.Lock, view.Offer) = (locked.Object, offer.Object);
        return view.Choice.Stretched().And(new Image { Color = Color.Clear }).With(
            Plate(Panels.SlotBox), offer, ready,
            view.Icon = Pieces.Icon(Size * 0.82f).At(Side.Center, 0, 4),
            locked, chosen);
    }

    /// <summary>Under the picture of what is ready to be taken.</summary>
    public static Image Ready() => Plate(Panels.FeastBox);

    /// <summary>What has to be built or reached first, where the price will be.</summary>
    public static Box Need(Text words) => new Box().Stretched(new Margins(-40, -40, 0, 0)).With(
        Labels.Sign(Signs.Hammer, 54, Tone.Writing).At(Side.Left, 10, 0),
        Pieces.Centred(words, wraps: true).Stretched(new Margins(74, 10, 0, 0)));

    /// <summary>What is said about a thing while it is chosen.</summary>
    /// <param name="place"><see cref="Place"/>.</param>
    /// <param name="effect">What its next level gives.</param>
    /// <param name="need">What has to come before it.</param>
    /// <param name="actions">What can be done, one at a time.</param>
    public static Box Words(UiLearningCard view, Box place, Text name, UiPart effect, Text need,
        params ReadOnlySpan<UiPart> actions)
    {
        var regular = new Box().Stretched().With(
            new Box().AsAction().With(view.IndicatorGo = Pieces.CardLight()).With(actions),
            view.UiTimerSpeedUp = Running(view));
        var locked = new Box().AsAction().With(Need(need));
        (view.StateRegularRoot, view.StateLockedRoot) = (regular.Object, locked.Object);
        return Choices.Words(view.Choice, place,
            Panels.Ribbon(Tone.Neutral, Width - 190, name).At(Side.Top, Side.Center, 0, -4),
            new Box().Along(Side.Top, 88, new Margins(30, 30, 60, 0)).With(effect), regular, locked);
    }

    private static Image Plate(RoundedBox box) => new Image(box) { CatchesPointer = false }.Stretched();

    /// <summary>Whoever just misses a button doesn't want to leave.</summary>
    private static Image Ground() => new() { Color = Color.Clear };

    /// <summary>What he will gain stays in sight, and below it a bar fills; who has no patience finds a small button.</summary>
    private static UiTimerSpeedUpItem Running(UiLearningCard card)
    {
        var view = new UiTimerSpeedUpItem();
        view.ButtonSpeedup = Buttons.WithSign(Tone.Wood, Signs.Bolt, 50).AsPrice();
        return view.AsAction().With(
            Pieces.Bar(view).Along(Side.Bottom, 50, new Margins(0, 0, 0, 27)),
            view.ButtonSpeedup.At(Side.Right, Side.Center, 0, 0)
                .With(QuietRow.Tip(view.ButtonSpeedup, null, Glass.Words("").Says(card, "ui_popupSpeedUp_caption"))));
    }

    private static T AsAction<T>(this T action) where T : SceneComponent =>
        action.Along(Side.Bottom, 104, new Margins(80, 80, 0, 48));
}
