using Content.Theme;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>
/// Elements of the windows for upgrades. They show the hero in front of the world, and a row of large icons at the bottom.
/// Only the selected one shows its details and its price.
/// </summary>
internal static class UpgradeWindow
{
    public const float IconSize = 172;

    public const float IconGap = 14;

    /// <summary>
    /// Distance of the icons from the bottom edge of the screen. It has space for the name of an icon.
    /// </summary>
    private const float BottomMargin = 40;

    private const float SheetWidth = 600;
    private const float SheetHeight = 330;

    /// <summary>Distance of the sheet with the details from the bottom edge of the screen.</summary>
    private const float SheetBottom = 236;

    /// <summary>
    /// Vertical offset of an element that is shown instead of the effect and the buttons. It is in the centre of the sheet then,
    /// and not in the centre of the effect.
    /// </summary>
    public const float CentreOffset = -66;

    public static Row IconRow() => new Row { Spacing = IconGap, Alignment = Side.Center }
        .Fitting().At(Side.Bottom, 0, BottomMargin)
        .And(new ScaledToFit(SheetBottom - BottomMargin), ClickCatcher());

    /// <summary>The sheet for the details of the selected upgrade, with a close button at its corner.</summary>
    public static Box DetailsSheet(Button close) => new Box().Sized(SheetWidth, SheetHeight).At(Side.Bottom, 530, SheetBottom)
        .With(new Image(Panels.SheetBox).Stretched(), close.At(Side.TopRight, Side.Center, -16, -16));

    /// <summary>The icon of an upgrade. A click selects it.</summary>
    /// <param name="claimableBackground">The result of <see cref="ClaimableBackground"/>.</param>
    public static Toggle SelectableIcon(UiUpgradeCard view, ToggleGroup group, Image claimableBackground)
    {
        var selectionFrame = new Image(Panels.ChosenBox) { CatchesPointer = false }.Stretched(-10);
        view.Choice = new Toggle { Group = group, OnLook = selectionFrame };
        var lockIcon = new Image(Tone.Wood.Plate) { CatchesPointer = false }.Sized(46, 46).At(Side.BottomRight, -8, 8)
            .With(Labels.Icon(UiIcons.Hammer, 32));
        var offerBackground = Plate(Panels.TileBox);
        view.Lock = lockIcon.Object;
        view.AvailableBackground = offerBackground.Object;

        return view.Choice.Stretched().And(new Image { Color = Color.Clear }).With(
            Plate(Panels.SlotBox), offerBackground, claimableBackground,
            view.Icon = Elements.Icon(IconSize * 0.82f).At(Side.Center, 0, 4),
            lockIcon, selectionFrame);
    }

    /// <summary>Background of an icon whose upgrade can be claimed.</summary>
    public static Image ClaimableBackground() => Plate(Panels.SpecialBox);

    /// <summary>A requirement, which is shown at the position of the price.</summary>
    public static Box Requirement(Text text) => new Box().Stretched(new Margins(-40, -40, 0, 0)).With(
        Labels.Icon(UiIcons.Hammer, 54, Tone.Writing).At(Side.Left, 10, 0),
        Elements.Centred(text, wraps: true).Stretched(new Margins(74, 10, 0, 0)));

    /// <summary>The details of an upgrade, which are visible while it is selected.</summary>
    /// <param name="sheet">The result of <see cref="DetailsSheet"/>.</param>
    /// <param name="effect">Shows the effect of the next level.</param>
    /// <param name="requirement">Names what is required first.</param>
    /// <param name="actions">The possible actions, of which only one is visible at a time.</param>
    public static Box Details(UiUpgradeCard view, Box sheet, Text name, UiPart effect, Text requirement,
        params ReadOnlySpan<UiPart> actions)
    {
        // The hand isn't a child of the highlight, since it stays visible when the highlight is hidden.
        var hand = TargetArrows.RightArrow(60).At(Side.Left, -12, 0).Hidden();
        view.IndicatorGo = Elements.CardLight();
        view.Hand = hand.RectOf();
        view.IndicatorGo.HandPointRectTransform = view.Hand;

        var buttons = new FadeGroup();
        var regularContent = new Box().Stretched().With(
            buttons.AtActionPosition().With(view.IndicatorGo, hand).With(actions),
            view.ButtonMissing = Elements.MissingButton(25).Along(Side.Bottom, 46, new Margins(80, 80, 0, 14)),
            // A running upgrade also hides the highlight, which stays ready for the claim.
            view.UiTimerSpeedUp = RunningUpgrade(view).And(new HidesOtherGroup(buttons)));

        var lockedContent = new Box().AtActionPosition().With(Requirement(requirement));
        view.StateRegularRoot = regularContent.Object;
        view.StateLockedRoot = lockedContent.Object;

        var words = HudStyle.Words("");
        view.Choice.With(HudStyle.Tip(view.Choice, isForced: null, words)
            .And(new IconName(words, name, sheet.RectOf())));
        return Choices.Details(view.Choice, sheet,
            Panels.Ribbon(Tone.Neutral, SheetWidth - 190, name).At(Side.Top, Side.Center, 0, -4),
            new Box().Along(Side.Top, 88, new Margins(30, 30, 60, 0)).With(effect), regularContent, lockedContent);
    }

    private static Image Plate(RoundedBox box) => new Image(box) { CatchesPointer = false }.Stretched();

    /// <summary>
    /// An invisible image that catches clicks which just miss a button. They would close the window otherwise.
    /// </summary>
    private static Image ClickCatcher() => new() { Color = Color.Clear };

    /// <summary>
    /// The progress bar of a running upgrade, with a small button that speeds it up. The effect of the upgrade stays
    /// visible above it.
    /// </summary>
    private static UiTimerSpeedUpItem RunningUpgrade(UiUpgradeCard card)
    {
        var view = new UiTimerSpeedUpItem();
        view.ButtonSpeedup = Buttons.WithIcon(Tone.Wood, UiIcons.Bolt, 50).AsPayButton();
        return view.AtActionPosition().With(
            Elements.Bar(view).Along(Side.Bottom, 50, new Margins(0, 0, 0, 27)),
            view.ButtonSpeedup.At(Side.Right, Side.Center, 0, 0)
                .With(HudButtonRow.Tip(view.ButtonSpeedup, isForced: null,
                    HudStyle.Words("").Localized(card, "ui_popupSpeedUp_caption"))));
    }

    private static T AtActionPosition<T>(this T part) where T : SceneComponent =>
        part.Along(Side.Bottom, 100, new Margins(80, 80, 0, 68));

    /// <summary>
    /// Shows the name of an icon above it, or below it if it is in the lower of two rows: above, the name would seem to be that
    /// of another icon. It is always in full size and within the screen, although the icons are scaled down if there are many.
    /// </summary>
    private sealed class IconName(Text tipText, Text nameText, RectTransform sheet) : SceneComponent
    {
        protected override void OnLateUpdate()
        {
            tipText.Value = nameText.Value;
            var tip = this.RectOf();
            var icon = (RectTransform)Transform.Parent!;
            var screen = (RectTransform)sheet.Parent!;
            tip.LocalScale = sheet.WorldScale / icon.WorldScale;

            var middleY = Object.GetInParents<ScaledToFit>()!.RectOf().GetHintPosition(Side.Center).Y;
            var isBelow = icon.GetHintPosition(Side.Top).Y < middleY;

            // The pivot is outside the text, which leaves a gap between it and the icon.
            tip.Pivot = new Vector2(0.5f, isBelow ? 1.05f : -0.2f);
            var position = screen.InverseTransformPoint(icon.GetHintPosition(isBelow ? Side.Bottom : Side.Top));
            var maxOffset = (screen.Size.X - tip.Size.X) / 2;
            var x = MathF.Max(-maxOffset, MathF.Min(position.X, maxOffset));
            tip.Position = screen.TransformPoint(position with { X = x });
        }
    }
}
