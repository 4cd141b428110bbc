using Content.Clips;
using Content.Theme;
using Game.Ui;
using Game.UiViews;
using R3;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Screens;

/// <summary>
/// Windows that present received items and unlocked features. They have no sheet, only light in the background.
/// </summary>
internal static class NewsScreens
{
    private const int MaxInRow = 7;
    private const float CellSize = 100;
    private const float CellGap = 12;

    /// <summary>Seconds until the first item appears, and between two items.</summary>
    private const float SpawnDelay = 0.1f;

    public static UiCharItemReceivedInfoView Received()
    {
        var view = new UiCharItemReceivedInfoView { FadeGroup = new FadeGroup(), SpawnDelay = SpawnDelay };
        var cells = new GridLayout
        {
            CellSize = new(CellSize),
            Spacing = new(CellGap, CellGap),
            Alignment = Side.Center,
            Constraint = GridConstraint.FixedColumns,
            ConstraintCount = MaxInRow,
        };
        cells.InRect();
        view.CollectionSlotInventoryCells = new()
        {
            CollectionTemplate = Slots.ItemTemplate(CellSize),
            CollectionRoot = cells.Object,
        };
        view.CollectionSlotCurrency = new()
        {
            CollectionTemplate = Slots.CurrencyTemplate(CellSize),
            CollectionRoot = cells.Object,
        };

        // A low strip, so that the hero, who holds up an item, is completely visible above it.
        view.ButtonClose = ContinueButton(view);
        var stage = RewardLayouts.Of(RewardLayouts.Strip(
            Panels.Ribbon(Tone.Reward, RewardLayouts.Title(34).Localized(view, "ui_received_caption")),
            Gallery(view.Scrollbar = new ScrollView().With(cells), cells.RectOf()),
            view.ButtonClose));
        stage.Background.And(new ClickForwarder()).Clicked.Subscribe(_ => view.ButtonClose.Confirm());
        view.Body = stage.Body;

        return view.Stretched()
            .And(view.FadeGroup, new FocusScope { Cancel = view.ButtonClose, AllowsWalking = true }, new HidesUiBehind(),
            view.CollectionSlotInventoryCells, view.CollectionSlotCurrency, new HoldsUpItem(cells.Object))
            .With(RewardEffects.Salute(), stage.Root);
    }

    /// <summary>
    /// The window for an unlocked feature, with the icon next to its text. It is at the bottom of the screen: higher
    /// up, the icon could cover the object that it shows.
    /// </summary>
    public static UiNewFeatureView NewFeature()
    {
        const float size = 210;
        const float sizeAfterFlight = 60;
        var view = new UiNewFeatureView { FadeGroup = new FadeGroup(), Animator = CreateAnimator(sizeAfterFlight / size) };
        var continueButton = ContinueButton(view);
        view.ButtonClose = continueButton;

        // Everything except the icon is hidden during the flight. The HUD is then visible again, with the button to which it
        // flies.
        var plate = RewardLayouts.Plate(34,
            new Column { Spacing = 2, Alignment = Side.Center }.Fitting().With(
                Labels.Bright("", 26).Localized(view, "ui_news_badge"),
                view.Caption = RewardLayouts.Title(46)),
            continueButton).Fitting().At(Side.Center, size / 2, 0);
        var surroundings = new Box().Stretched().And(new HidesUiBehind()).With(plate);
        surroundings.And(new LeftOf(plate.RectOf(), view));
        view.Item = new Box().Sized(size, size).At(Side.Center).And(new ZindleMagnetizedItem()).Named("Item").With(
            view.Icon = Elements.Icon(size).At(Side.Center)).RectOf();
        view.Magnet = new Box().Named("Magnet").RectOf();

        var stage = RewardLayouts.Of(new Box().Sized(900, 116).And(view.Animator).With(surroundings, view.Item, view.Magnet));
        stage.Background.And(new ClickForwarder()).Clicked.Subscribe(_ => continueButton.Confirm());
        view.Body = stage.Body;
        view.Surroundings = [surroundings.Object];
        var fade = new FadeGroup();
        return view.Stretched().And(view.FadeGroup, new FocusScope { Cancel = continueButton, AllowsWalking = true })
            .With(stage.Root.And(fade, new HidesDuringShow(fade)));
    }

    public static Button ContinueButton(UiView view) => Buttons.Free(Labels.Bright("", 32).Localized(view, "general_continue"))
        .AsDefault().KeepsColor().Sized(240, RewardLayouts.ButtonHeight);

    /// <summary>
    /// Keeps the icon at the left of its text until it flies. Their lower edges are level, as the screen ends below them.
    /// </summary>
    private sealed class LeftOf(RectTransform plate, UiNewFeatureView view) : SceneComponent
    {
        protected override void OnLateUpdate() => view.Item.AnchoredPosition = plate.AnchoredPosition
            - new Vector2(plate.Width + view.Item.Width, plate.Height - view.Item.Height) / 2;
    }

    private static Box Gallery(ScrollView list, RectTransform cells) =>
        new Box().With(list.At(Side.Center)).And(new FitsContent(list.RectOf(), cells));

    /// <summary>Makes the list as wide as its content, so that the button is right next to the last item.</summary>
    private sealed class FitsContent(RectTransform list, RectTransform cells) : SceneComponent
    {
        private int _count;

        protected override void OnLateUpdate()
        {
            var count = cells.Object.Children.Count(static cell => cell.Active);
            if (count == _count)
                return;

            _count = count;
            list.SizeDelta = new Vector2(Math.Clamp(count, 1, MaxInRow) * (CellSize + CellGap), CellSize + 8);
            this.Sized(list.SizeDelta.X, list.SizeDelta.Y);
        }
    }

    /// <param name="endScale">Scale of the icon at the end of its flight.</param>
    private static ZindleAnimator CreateAnimator(float endScale) => Motions.Of(new()
    {
        { "close", Moves.Size(0.2f, new() { { 0, 1 }, { 0.5f, 0.95f }, { 1, 1 } }) },
        {
            "fly", new()
            {
                Duration = 0.8f,
                Ease = Ease.InOutCubic,
                Nodes =
                {
                    new MagnetNode { PointPath = "Magnet" },
                    new ScaleXYZNode { TransformPaths = ["Item"], RangeOverall = (1, endScale) },
                },
            }
        },
    });
}
