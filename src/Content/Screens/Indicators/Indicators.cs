/*
 * Builds the view that lays health bars, gains, damage numbers and hints over the world. All makes
 * one collection per kind of indicator, and List wraps a builder method in a template, from which
 * the collection can get its indicators. The builders lay out the parts and store them in the
 * fields of the view. Numbers and names start empty, and nothing here fills them. Both kinds of
 * health bar share PlainBar, and gains and damage share RisingNumber.
 */
using Content.Theme;
using Game.Ui;
using Game.UiViews;
using Game.World;

namespace Content.Screens;

/// <summary>Health bars, numbers and labels above units and objects.</summary>
internal static class Indicators
{
    public static UiCharactersIndicatorView All()
    {
        // The builders are passed as functions, so the templates decide when an indicator is made.
        // The ordinary bars of both sides differ only in their tone.
        var view = new UiCharactersIndicatorView
        {
            CollectionUiHealthBarIndicators = List("Ours", () => HealthBar(Tone.Buy)),
            CollectionUiHealthBarIndicatorsEnemy = List("Enemy", () => HealthBar(Tone.Danger)),
            CollectionUiHealthBarIndicatorsEnemyBig = List("Captain", BossHealthBar).Stretched(),
            CollectionUiResourceIndicator = List("Gain", () => RisingNumber(new UiResourceIndicatorView(), 38)),
            CollectionDamageIndicator = List("Damage",
                () => RisingNumber(new UiResourceIndicatorView { OffsetY = 0.4f, Seconds = 1.1f }, 24)),
            CollectionUiMaxStackIndicator = List("Full", StackFull),
            CollectionUiRequiredLevelIndicator = List("Needed", RequiredLevel),
            CollectionUiRequiredUpgradeLevelIndicator = List("Needed skill", RequiredLevel),
            CollectionUiRepairIndicator = List("Regrowth", Regrowth),
        };
        // Later children lie over earlier ones, so damage and gains, which come last, aren't
        // hidden by health bars. A new collection must be added here as well as assigned above, or
        // it has no place in the layout.
        return view.Stretched().And(new SafeArea()).With(
            view.CollectionUiRepairIndicator, view.CollectionUiHealthBarIndicators,
            view.CollectionUiHealthBarIndicatorsEnemy, view.CollectionUiHealthBarIndicatorsEnemyBig,
            view.CollectionUiMaxStackIndicator, view.CollectionUiRequiredLevelIndicator,
            view.CollectionUiRequiredUpgradeLevelIndicator,
            view.CollectionDamageIndicator, view.CollectionUiResourceIndicator);
    }

    /// <summary>
    /// Each run of the template's function calls create again, so two indicators don't share a
    /// view.
    /// </summary>
    private static UiCollection<T> List<T>(string name, Func<T> create) where T : UiView =>
        new() { CollectionTemplate = new Template<T>(name, () => create().Object) };

    /// <summary>
    /// The health bar of a unit. It is small, since there are many in a fight. Most of them have no number.
    /// </summary>
    private static UiHealthBarIndicatorView HealthBar(Tone tone)
    {
        // Both sliders get this size and a margin of 3, so they overlap exactly, and a full bar
        // measures 60 by 9.
        const float width = 66;
        const float height = 15;
        var view = new UiHealthBarIndicatorView { FadeGroup = new FadeGroup() };
        // SliderLazy comes first and so lies behind Slider. It can be seen only where it is longer
        // than the bar in front. The assignments within the expression hand each part to the view
        // and to the layout at once.
        return view.Fitting().And(view.FadeGroup, new Row()).With(
            view.Body = new Image(Bars.Track) { CatchesPointer = false }.Fitting().And(new Row { Alignment = Side.Center }).With(
                view.TextHealth = Labels.Number("", 17).Sized(38, height),
                new Box().Sized(width, height).With(
                    view.SliderLazy = PlainBar(Tone.Locked, width, height, 3),
                    view.Slider = PlainBar(tone, width, height, 3))).RectOf());
    }

    /// <summary>The health bar of a boss, in the middle of the upper edge of the screen.</summary>
    private static UiHealthBarIndicatorView BossHealthBar()
    {
        const float width = 480;
        const float height = 32;
        const float numberWidth = 90;
        // The second margin is the right one. It equals the width of the number, so a full bar
        // ends where the number begins: 480 - 5 - 90 leaves a length of 385, and 32 - 5 - 5 a
        // height of 22.
        var margins = new Margins(5, numberWidth, 5, 5);
        var view = new UiHealthBarIndicatorView { FadeGroup = new FadeGroup(), StaysInPlace = true };
        // The track lies at the back, then the lazy bar, the actual one and the texts. The name
        // has the same margins as the bars, which keeps it off the number too.
        view.Body = new Box().Stretched().With(
            new Image(Bars.Track) { CatchesPointer = false }.Stretched(),
            view.SliderLazy = PlainBar(Tone.Locked, width, height, margins),
            view.Slider = PlainBar(Tone.Danger, width, height, margins),
            view.TextName = Labels.Bright("", 24).Stretched(margins),
            view.TextHealth = Labels.Number("", 23).Sized(numberWidth, height).At(Side.Right, 0, 0)).RectOf();
        // The y axis points up, so the negative offset moves the bar down from the upper edge.
        return view.Sized(width, height).At(Side.Top, 0, -HudStyle.Edge).And(view.FadeGroup, new HudArea()).With(view.Body);
    }

    /// <summary>A bar without a background, since two of these share one.</summary>
    /// <param name="margins">
    /// Margins, which also leave space for the number. If the end of the bar were behind it, it could be mistaken for a
    /// digit.
    /// </param>
    private static Slider PlainBar(Tone tone, float width, float height, Margins margins)
    {
        // The image is the slider's bar and also its child: the first lets the slider control it,
        // the second gives it a place in the layout.
        var bar = new Image(tone.Bar) { CatchesPointer = false };
        return new Slider { Bar = bar }.Sized(width, height).With(bar.Stretched(margins));
    }

    /// <summary>
    /// Seconds is read while the motion is made, so the caller has to set it beforehand, as the
    /// damage list does with 1.1. A later change wouldn't reach the motion. The icon grows with the
    /// text: a size of 38 gives 49.4, and 24 gives 31.2.
    /// </summary>
    private static UiResourceIndicatorView RisingNumber(UiResourceIndicatorView view, float size)
    {
        return view.Fitting().And(new Row { Spacing = 6, Alignment = Side.Center }, new FadeGroup(),
            Motions.Temporary("pop", view.Seconds)).With(
            view.PlusGo = Labels.Number("+", size).InRect().Object,
            view.TextCount = Labels.Number("", size),
            view.ImageIcon = Elements.Icon(size * 1.3f));
    }

    private static UiMaxStackIndicatorView StackFull()
    {
        var view = new UiMaxStackIndicatorView();
        return view.Sized(104, 38).And(Motions.Pop()).With(new Image(Panels.ShadeBox) { CatchesPointer = false }.Stretched(),
            view.TextMaxStack = Labels.Bright("", 22).Localized(view, "indicator_full").Stretched(new Margins(8, 0)));
    }

    /// <summary>
    /// Serves two collections, for levels and for upgrade levels. Only the lock is fixed; the
    /// second icon and the text are left to be filled in.
    /// </summary>
    private static UiRequiredLevelIndicatorView RequiredLevel()
    {
        var view = new UiRequiredLevelIndicatorView();
        return view.Fitting().And(new Image(Panels.ShadeBox) { CatchesPointer = false },
            new Row { Spacing = 8, Padding = new Margins(18, 8), Alignment = Side.Center }, Motions.Pop()).With(
            Labels.Icon(UiIcons.Lock, 34),
            view.Icon = Elements.Icon(42),
            view.TextRequiredLevel = Labels.Bright("", 26));
    }

    private static UiRepairIndicatorView Regrowth()
    {
        // The same group is a field and a component of the view, so fading it through the field
        // affects the ring.
        var view = new UiRepairIndicatorView { FadeGroup = new FadeGroup() };
        return view.Sized(40, 40).And(view.FadeGroup).With(view.ImageFill = Bars.Ring(Tone.Buy, 40));
    }
}
