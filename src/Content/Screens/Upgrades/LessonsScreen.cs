using Content.Theme;
using Game.UiViews;
using R3;

namespace Content.Screens;

/// <summary>The window with the technologies of the castle.</summary>
internal static class LessonsScreen
{
    /// <summary>Space between the technologies of different castle levels.</summary>
    private const float Gap = 30;

    /// <summary>More pictures than these would be too small to tell apart in one line.</summary>
    private const int MostInLine = 17;

    public static UiUpgradesCastleView Lessons()
    {
        var (lesson, close) = (new TechnologyDemo(), Buttons.Close());
        var place = UpgradeWindow.Place(close);
        var view = new UiUpgradesCastleView
        {
            FadeGroup = new FadeGroup(),
            ButtonClose = close,
            UiTabProductsView = new UiTabProductsView().Stretched(),
            UiTabBuildingsView = Technologies(place, lesson),
        };
        var pages = Pages.WithoutTabs(view.UiTabBuildingsView, view.UiTabProductsView);
        view.ToggleGroup = pages.Object;
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            lesson.Picture(),
            view.UiCurrenciesShowView = Elements.Purse("Crown", "RegularCoins", "Gem"),
            view.Body = new Box().Stretched().And(new FocusScope { Cancel = close }).With(
                pages, place, view.UiTabBuildingsView, view.UiTabProductsView).RectOf());
    }

    private static UiTabBuildingsView Technologies(Box place, TechnologyDemo lesson)
    {
        var view = new UiTabBuildingsView();
        var nothing = Elements.Centred(Labels.Plain("", 34).Localized(view, "ui_lessons_over"), wraps: true)
            .Stretched(new Margins(50, 50, 40, 40)).Hidden();
        place.With(nothing);
        view.NothingLeft = nothing.Object;
        var (group, levels) = (new ToggleGroup(), UpgradeWindow.Line());
        levels.Spacing = Gap;
        view.CollectionUiItemCastleUpgradesHeader = new()
        {
            CollectionTemplate = new("Castle level", () => Level(group, place, lesson).Object),
            CollectionRoot = levels.Object,
        };
        return view.Stretched().And(view.CollectionUiItemCastleUpgradesHeader, new Lines(view)).With(levels);
    }

    private static UiItemCastleUpgradesHeader Level(ToggleGroup group, Box place, TechnologyDemo lesson)
    {
        var view = new UiItemCastleUpgradesHeader
        {
            ZindleAnimator = Motions.Entry(),
            CollectionUiItemCastleUpgradesCastle = new()
            {
                CollectionTemplate = new("Technology", () => Card(group, place, lesson).Object),
            },
        };
        var lessons = new GridLayout
        {
            CellSize = new(UpgradeWindow.Size),
            Spacing = new(UpgradeWindow.Gap),
            Constraint = GridConstraint.FixedRows,
        };
        return view.And(lessons, view.ZindleAnimator, view.CollectionUiItemCastleUpgradesCastle);
    }

    private static UiItemCastleUpgradesCastle Card(ToggleGroup group, Box place, TechnologyDemo lesson)
    {
        var view = new UiItemCastleUpgradesCastle
        {
            ZindleAnimator = Motions.Entry(),
            CurrencyViewUpgradesPrice = Elements.Amount(50),
        };
        var (ready, effect) = (UpgradeWindow.Ready(), Panels.Shade(view.TextDescription = Sentence()).Stretched());
        view.StateDone = ready.Object;
        view.Sized(UpgradeWindow.Size, UpgradeWindow.Size).With(
            UpgradeWindow.Picture(view, group, ready).And(view.ZindleAnimator),
            UpgradeWindow.Words(view, place, view.TextName = Labels.Bright("", 44), effect, view.TextCastleLevel = Labels.Plain("", 36),
                Pay(view),
                view.ButtonClaim = Buttons.Free(Labels.Bright("", 48).Localized(view, "general_take")).Stretched().AsDefault()));
        view.Choice.Changed.Where(static isChosen => isChosen).Subscribe(_ => lesson.Begin(view.Icon.Picture));
        return view;
    }

    /// <summary>The whole text is enlarged, since the numbers in it have their own size, which is made for small cards.</summary>
    private static Text Sentence()
    {
        const float zoom = 1.36f;
        var text = Elements.Centred(Labels.Plain("", 26, Color.White), wraps: true).Sized(500 / zoom, 90 / zoom).At(Side.Center);
        text.Transform.LocalScale = new Vector3(zoom);
        return text;
    }

    private static Button Pay(UiItemCastleUpgradesCastle view)
    {
        var waits = new Box().Stretched().With(
            Badges.Waiting().At(Side.TopRight, Side.Center, -12, -8),
            Elements.Centred(Labels.Plain("", 22, Tone.Faint).Localized(view, "ui_lesson_wait")).Sized(500, 28)
                .At(Side.Bottom, Side.Top, 0, -4));
        view.ButtonLocked = waits.Object;
        return view.ButtonUpgrade = Prices.Pay(view.CurrencyViewUpgradesPrice).Stretched().AsDefault().With(waits);
    }

    /// <summary>One, or two when there is much to learn.</summary>
    private sealed class Lines(UiTabBuildingsView view) : SceneComponent
    {
        protected override void OnUpdate()
        {
            var levels = view.CollectionUiItemCastleUpgradesHeader.GetItems();
            var count = levels.Sum(static level => level.CollectionUiItemCastleUpgradesCastle.Count());
            foreach (var level in levels)
                level.Get<GridLayout>()!.ConstraintCount = count > MostInLine ? 2 : 1;
        }
    }
}
