/*
 * Builds the interface trees of four battle screens: an offer of healing, the victory, a free shot
 * and the choice of soldiers. Each method creates a view, puts the controls into its fields while
 * it lays them out, and returns the view as the root. Controls that are used before or apart from
 * their place in the layout are created first, since the arguments are evaluated from left to
 * right.
 */
using Content.Models;
using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Screens that can appear during a battle.</summary>
internal static class SideScreens
{
    public static UiBattleResultLose Rescue()
    {
        var view = new UiBattleResultLose { FadeGroup = new FadeGroup(), ButtonClose = Buttons.Close() };
        // The margins of the question follow from its neighbours: the heart ends at 10 + 190 = 200
        // and the text begins at 236, and the lower margin of 140 clears the 116 of the button
        // row. Healing is the default button, not fighting on.
        return view.Stretched().And(view.FadeGroup).With(
            Buttons.Background(),
            view.Body = Windows.Small(Labels.Bright("", 50).Localized(view, "ui_rescue_caption"), view.ButtonClose,
                Labels.Icon(UiIcons.Heart, 190, Tone.Danger.Color).At(Side.Left, 10, 50),
                Elements.Centred(Labels.Plain("", 38), wraps: true).Localized(view, "ui_rescue_question")
                    .Stretched(new Margins(236, 10, 10, 140)),
                new Row { Spacing = 26, Alignment = Side.Center }.Along(Side.Bottom, 116).With(
                    view.ButtonNoThanks = Buttons.Of(Tone.Neutral, Labels.Bright("", 38).Localized(view, "ui_rescue_fight_on"))
                        .Sized(370, 108),
                    view.ButtonRestoreHp = Buttons.Of(Tone.Reward, Labels.Icon(UiIcons.Film, 54),
                        Labels.Bright("", 38).Localized(view, "ui_rescue_heal")).Sized(370, 108).AsDefault())).RectOf());
    }

    public static UiBattleResultWin Victory()
    {
        var view = new UiBattleResultWin { FadeGroup = new FadeGroup() };
        // The continue button serves as the view's ButtonClose, so this screen has no separate
        // cross as the rescue window does.
        return view.Stretched().And(view.FadeGroup, new FocusScope()).With(
            Buttons.Background(),
            view.Body = new Box().Stretched().With(
                RewardEffects.Light(1400).At(Side.Center, 0, 140),
                RewardEffects.Confetti().At(Side.Center, 0, 160),
                Labels.Icon(ModelIcons.Of(CastleTerrace.Standard, pixels: 512), 460).At(Side.Center, 0, 210),
                Panels.Ribbon(Tone.Reward, 860, Labels.Bright("", 56).Localized(view, "ui_battle_won")).At(Side.Center, 0, -70),
                view.ButtonClose = Buttons.Free(Labels.Bright("", 42).Localized(view, "general_continue"))
                    .Sized(340, 116).At(Side.Center, 0, -230).AsDefault()).RectOf());
    }

    /// <summary>
    /// The offer of a free shot with the ballista. It is at the left edge of the screen, where nothing else moves.
    /// </summary>
    public static UiBallistaButtonFancyView FreeShot()
    {
        var view = new UiBallistaButtonFancyView { SliderLeftTime = Bars.Progress(Tone.Reward, 268, 34) };
        // Heights in the box of 236: the button takes 22 to 158 from the top and the time bar 182
        // to 216. If one grows, the box must too.
        return view.Stretched().With(new SafeArea().With(
            view.Body = new Box().Sized(320, 236).At(Side.Left, 0, -60).With(
                Panels.Shade().Stretched(),
                view.ButtonActivate =
                    Buttons.Of(Tone.Reward, Labels.Icon(UiIcons.Film, 56), Labels.Icon(IslandHelpScreens.Bolt, 110))
                    .Sized(268, 136).At(Side.Top, 0, -22),
                view.SliderLeftTime.At(Side.Bottom, 0, 20)).RectOf()));
    }

    public static UiSquadSelectView Recruiting()
    {
        var view = new UiSquadSelectView
        {
            CollectionCharacterSelectItem = new() { CollectionTemplate = new("Soldier", static () => Soldier().Object) },
        };
        // The row is empty when it is built. Its soldiers come from the collection's template, so
        // their number isn't fixed here.
        return view.Stretched().With(new Row { Spacing = 24, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, 60)
            .And(view.CollectionCharacterSelectItem));
    }

    private static UiCharacterSelectItem Soldier()
    {
        var view = new UiCharacterSelectItem { Price = Elements.Amount(38), Slider = Bars.Progress(Tone.Neutral, 186, 28) };
        var orders = Badges.Count(view.TextCount = Labels.Number("", 32)).At(Side.TopRight, 10, 10);
        view.Orders = orders.Object;
        // From the top, the picture ends at 188, the bar takes 196 to 224 and the button starts at
        // 226. Only 2 units are left there, so a higher bar or button needs a higher tile. The
        // star and the count stick out over the upper corners on purpose of their offsets.
        return view.Sized(230, 330).With(
            new Image(Panels.TileBox) { CatchesPointer = false }.Stretched(),
            view.ImageIconCharacter = Elements.Icon(168).At(Side.Top, 0, -20),
            Labels.Icon(ModelIcons.Of(Goods.StarBadge), 74).At(Side.TopLeft, -14, 14).With(
                view.TextLevel = Labels.Number("", 34).Stretched()),
            orders,
            view.Slider.At(Side.Top, 0, -196),
            view.ButtonSelect = Buttons.Of(Tone.Buy, view.Price).Sized(198, 84).At(Side.Bottom, 0, 20));
    }
}
