/*
 * Builds the hints that guide the player: bubbles with messages, a pointing hand, the walking keys
 * and a note about searching. Nearly all texts come from Words and sit on a Plate, which gives
 * them one look and one behaviour. Hints among the tasks are placed by an EdgeLineItem with a
 * shared order. Where several things control the visibility of a hint, each has a FadeGroup of its
 * own on a nested object.
 */
using Content.Theme;
using Game.Ui;
using Game.UiViews;
using Game.World;

namespace Content.Screens;

/// <summary>Texts and markers that guide the player.</summary>
internal static class Hints
{
    /// <summary>Maximum width of a hint.</summary>
    private const float MaxWidth = 840;

    /// <summary>Seconds for which a message stays visible.</summary>
    private const float MessageSeconds = 4.5f;

    /// <summary>Position of all hints among the tasks: below the current mission.</summary>
    private const int OrderBelowMission = 1;

    private static readonly RoundedBox KeyBox =
        new() { Radius = 8, Fill = Tone.Cream, Lip = 4, LipColor = Color.Hex("#D2A563") };

    private static readonly Template<Burst> RewardEffect = new("Understood",
        () => RewardEffects.Glints().At(Side.Center, 0, -170).Object);

    /// <summary>A hint below the mission card about its button with the magnifying glass.</summary>
    public static readonly Template<UiView> SearchHelp = new("Search help", () => SearchHint().Object);

    /// <summary>
    /// Holds three kinds of message in one view. Body is an empty box, because the messages
    /// themselves are under Root.
    /// </summary>
    public static UiHintsView Bubbles()
    {
        var view = new UiHintsView { RewardFx = RewardEffect, FadeGroup = new FadeGroup() };
        return view.Stretched().And(view.FadeGroup).With(
            view.Root = new SafeArea().Stretched().With(
                view.HintSimpleNotificationView = SimpleHint(),
                view.HintUpgradeBuildingView = BuildingMessage(),
                view.HintPurchasedShopItemView = PurchasedItem()).Object,
            view.Body = new Box().RectOf());
    }

    public static UiAccentHandView PointingHand()
    {
        var view = new UiAccentHandView { ButtonClose = new Button { ScalesOnHover = false } };
        var caption = Plate(view.Caption = Words());
        // Switches pointer input on for this plate, which lies inside the close button.
        caption.CatchesPointer = true;
        view.RootCaption = caption.Object;
        var fade = new FadeGroup();

        // The transparent image gives the button an area to click without hiding what the hand
        // points to. The caption is offset by the height of a tip and two gaps, which leaves room
        // for a tip.
        return view.Stretched().And(fade, new HidesDuringShow(fade)).With(
            view.ButtonClose.And(new Image { Color = Color.Clear }).With(
                Elements.Halo(),
                caption.Fitting().At(Side.TopRight, Side.BottomRight, 0, HudStyle.TipHeight + 2 * HudStyle.Gap)));
    }

    public static UiJoystickTutorialView HowToWalk()
    {
        var view = new UiJoystickTutorialView { FadeGroup = new FadeGroup() };
        // The view fills the screen, so the EdgeLineItem is on the plate and not on the view as in
        // BelowTask.
        return view.Stretched().And(view.FadeGroup, new SafeArea()).With(
            view.Body = Plate(Keys(), view.Text = Words().Localized(view, "hint_walk")).Fitting()
                .And(new EdgeLineItem(EdgeLine.Tasks, OrderBelowMission)).RectOf());
    }

    private static UiView SearchHint()
    {
        var view = new UiView();
        return view.Stretched().With(Elements.Edges().With(
            Plate(Words().Localized(view, "lesson_search")).Fitting()
                .And(new EdgeLineItem(EdgeLine.Tasks, OrderBelowMission))));
    }

    private static UiHintSimpleNotificationView SimpleHint()
    {
        var view = new UiHintSimpleNotificationView { FadeGroup = new FadeGroup(), TextCaption = Words() };
        view.Body = view.RectOf();
        // A second group, on the inner box. The view's FadeGroup fades the whole message, and
        // sharing one group would let the two overwrite each other's alpha.
        var fade = new FadeGroup();
        return view.BelowTask(view.FadeGroup).With(
            new Box().Fitting().And(new Row(), fade, new HidesDuringShow(fade)).With(Plate(view.TextCaption)));
    }

    /// <summary>
    /// A message about a building that was just upgraded or that the camera shows. It is at the edge of the screen, since
    /// the building itself is in the middle.
    /// </summary>
    private static UiHintUpgradeBuildingView BuildingMessage()
    {
        var view = new UiHintUpgradeBuildingView
        {
            ZindleAnimator = Motions.Temporary(UiHintUpgradeBuildingView.Clip, MessageSeconds),
            TextCaption = Words(),
        };
        return view.BelowTask(view.ZindleAnimator, new FadeGroup()).With(Plate(view.TextCaption));
    }

    /// <summary>
    /// Makes the view itself an item of the task edge that is as large as its content, then
    /// attaches the caller's own components.
    /// </summary>
    private static T BelowTask<T>(this T view, params ReadOnlySpan<SceneComponent> others) where T : UiView =>
        view.Fitting().And(new EdgeLineItem(EdgeLine.Tasks, OrderBelowMission), new Row()).And(others);

    /// <summary>Text for a plate that is as large as its content.</summary>
    private static Text Words()
    {
        var text = HudStyle.Words("", 23);
        text.Wraps = true;
        text.Alignment = Side.Left;
        // Lines wrap only beyond this width; a shorter text keeps the plate small.
        text.MaxWidth = MaxWidth;
        return text;
    }

    /// <summary>
    /// Lays the parts out in a row. The new group belongs to this plate alone and is handed to
    /// LatestHint, so callers that fade a hint for other reasons need another one further out. The
    /// plate isn't fitted here: callers call Fitting or put it in a Row.
    /// </summary>
    private static Image Plate(params ReadOnlySpan<UiPart> parts)
    {
        var fade = new FadeGroup();
        return HudStyle.Plate(parts).And(Panels.Row(14, new Margins(16, 8)), fade, new HudArea(), new LatestHint(fade));
    }

    private static UiPurchasedShopItemView PurchasedItem()
    {
        // Uses the clip name of the building message, so a change to that constant affects both.
        // The time is shorter, 2.4 seconds instead of 4.5.
        var view = new UiPurchasedShopItemView { ZindleAnimator = Motions.Temporary(UiHintUpgradeBuildingView.Clip, 2.4f) };
        return view.Sized(460, 260).At(Side.Center, 0, 60).And(view.ZindleAnimator, new FadeGroup()).With(
            RewardEffects.Light(700).At(Side.Center),
            view.Icon = Elements.Icon(220).At(Side.Center, 0, 50),
            view.TextItem = Labels.Number("", 90).Along(Side.Bottom, 100));
    }

    /// <summary>The keys that move the hero.</summary>
    private static Box Keys()
    {
        // Four keys of 30 with three gaps of 2 make a strip 126 wide. The letters are fixed and
        // not localized.
        var keys = new Box().Fitting().And(new Row { Spacing = 2 });
        foreach (var letter in (ReadOnlySpan<string>)["W", "A", "S", "D"])
        {
            keys.With(new Image(KeyBox) { CatchesPointer = false }.Sized(30, 30)
                .With(Elements.Centred(Labels.Plain(letter, 19)).Stretched()));
        }

        return keys;
    }
}
