/*
 * Builds the window for the castle's technologies as a tree of parts and returns the view whose
 * members point into it. Two collections are nested: the outer template makes a level through
 * Level, and the template in each level makes its cards through Card. One sheet, one ToggleGroup
 * and one TechnologyDemo are passed down to the cards, so that a single choice decides what the
 * sheet tells and what the hero presents. The texts start empty and are written later through the
 * view. RowCount adapts the grids while the window is open.
 */
using Content.Theme;
using Game.Tables;
using Game.UiViews;
using R3;

namespace Content.Screens;

/// <summary>The window with the technologies of the castle.</summary>
internal static class LessonsScreen
{
    /// <summary>Space between the technologies of different castle levels.</summary>
    private const float Gap = 30;

    /// <summary>Maximum number of icons in one row. More would be too small to tell apart.</summary>
    private const int MaxIconsInRow = 17;

    public static UiUpgradesCastleView Lessons()
    {
        var demo = new TechnologyDemo();
        // One button has three roles: it sits at the corner of the sheet, it is the view's
        // ButtonClose, and it is what Cancel triggers in the FocusScope below. The sheet must
        // exist before Technologies runs, as the cards put their details into it.
        var closeButton = Buttons.Close();
        var sheet = UpgradeWindow.DetailsSheet(closeButton);
        var view = new UiUpgradesCastleView
        {
            FadeGroup = new FadeGroup(),
            ButtonClose = closeButton,
            UiTabProductsView = new UiTabProductsView().Stretched(),
            UiTabBuildingsView = Technologies(sheet, demo),
        };

        var pages = Pages.WithoutTabs(view.UiTabBuildingsView, view.UiTabProductsView);
        view.ToggleGroup = pages.Object;
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            demo.Picture(),
            view.UiCurrenciesShowView = Elements.Balance(GameData.CROWN, GameData.REGULAR_COINS, UiShopView.GemCurrency),
            view.Body = new Box().Stretched().And(new FocusScope { Cancel = closeButton }).With(
                pages, sheet, view.UiTabBuildingsView, view.UiTabProductsView).RectOf());
    }

    private static UiTabBuildingsView Technologies(Box sheet, TechnologyDemo demo)
    {
        var view = new UiTabBuildingsView();
        // Lies in the same sheet as the details of the cards and starts hidden; NothingLeft is the
        // handle for switching it on.
        var allLearned = Elements.Centred(Labels.Plain("", 34).Localized(view, "ui_lessons_over"), wraps: true)
            .Stretched(new Margins(50, 50, 40, 40)).Hidden();
        sheet.With(allLearned);
        view.NothingLeft = allLearned.Object;

        // Created once outside the template, so that a choice in one castle level also ends the
        // choice in another.
        var group = new ToggleGroup();
        var levels = UpgradeWindow.IconRow();
        levels.Spacing = Gap;
        view.CollectionUiItemCastleUpgradesHeader = new()
        {
            CollectionTemplate = new("Castle level", () => Level(group, sheet, demo).Object),
            CollectionRoot = levels.Object,
        };
        return view.Stretched().And(view.CollectionUiItemCastleUpgradesHeader, new RowCount(view)).With(levels);
    }

    private static UiItemCastleUpgradesHeader Level(ToggleGroup group, Box sheet, TechnologyDemo demo)
    {
        var view = new UiItemCastleUpgradesHeader
        {
            ZindleAnimator = Motions.Entry(),
            CollectionUiItemCastleUpgradesCastle = new()
            {
                CollectionTemplate = new("Technology", () => Card(group, sheet, demo).Object),
            },
        };
        // ConstraintCount is left out here because RowCount sets it on update, once the number of
        // cards is known.
        var technologies = new GridLayout
        {
            CellSize = new(UpgradeWindow.IconSize),
            Spacing = new(UpgradeWindow.IconGap),
            Constraint = GridConstraint.FixedRows,
        };
        return view.And(technologies, view.ZindleAnimator, view.CollectionUiItemCastleUpgradesCastle);
    }

    /// <summary>
    /// Makes one card and its details. SelectableIcon sets view.Choice and view.Icon, so it must
    /// run before Details and before the subscription at the end, which use them.
    /// </summary>
    private static UiItemCastleUpgradesCastle Card(ToggleGroup group, Box sheet, TechnologyDemo demo)
    {
        var view = new UiItemCastleUpgradesCastle
        {
            ZindleAnimator = Motions.Entry(),
            CurrencyViewUpgradesPrice = Elements.Amount(50),
        };
        var claimableBackground = UpgradeWindow.ClaimableBackground();
        var effect = Panels.Shade(view.TextDescription = Description()).Stretched();
        view.StateDone = claimableBackground.Object;
        // TextCastleLevel goes in as the requirement, so it appears in the locked content beside a
        // hammer. The pay button and the claim button are the actions and share one place.
        view.Sized(UpgradeWindow.IconSize, UpgradeWindow.IconSize).With(
            UpgradeWindow.SelectableIcon(view, group, claimableBackground).And(view.ZindleAnimator),
            UpgradeWindow.Details(view, sheet, view.TextName = Labels.Bright("", 44), effect,
                view.TextCastleLevel = Labels.Plain("", 36), PayButton(view),
                view.ButtonClaim = Buttons.Free(Labels.Bright("", 48).Localized(view, "general_take")).Stretched().AsDefault()));
        // Choosing another card also reports false for the old one, which is filtered out. The
        // picture is read only at the moment of the choice, so it is the one the icon has by then.
        view.Choice.Changed.Where(static isChosen => isChosen).Subscribe(_ => demo.Begin(view.Icon.Picture));
        return view;
    }

    /// <summary>
    /// The description of a technology. The whole text is enlarged, since the numbers in it have their own size, which
    /// is made for small cards.
    /// </summary>
    private static Text Description()
    {
        // The size is divided by the zoom so that the enlarged text still covers 500 by 90: it is
        // laid out at about 368 by 66, and its font size of 26 looks like 35.
        const float zoom = 1.36f;
        var text = Elements.Centred(Labels.Plain("", 26, Color.White), wraps: true).Sized(500 / zoom, 90 / zoom).At(Side.Center);
        text.Transform.LocalScale = new Vector3(zoom);
        return text;
    }

    private static Button PayButton(UiItemCastleUpgradesCastle view)
    {
        // A child of the pay button, so it disappears together with it. The text hangs below the
        // button and takes 4 + 28 = 32 of the 68 units that the sheet leaves there.
        var waitingNote = new Box().Stretched().With(
            Badges.Waiting().At(Side.TopRight, Side.Center, -12, -8),
            Elements.Centred(Labels.Plain("", 22, Tone.Faint).Localized(view, "ui_lesson_wait")).Sized(500, 28)
                .At(Side.Bottom, Side.Top, 0, -4));
        view.ButtonLocked = waitingNote.Object;
        view.ButtonUpgrade = Prices.PayButton(view.CurrencyViewUpgradesPrice).Stretched().AsDefault().With(waitingNote);
        return view.ButtonUpgrade;
    }

    /// <summary>Arranges the technologies in two rows if there are many.</summary>
    private sealed class RowCount(UiTabBuildingsView view) : SceneComponent
    {
        protected override void OnUpdate()
        {
            var levels = view.CollectionUiItemCastleUpgradesHeader.GetItems();
            // Counts over all levels, not for each one: with 17 cards in total there is one row,
            // with 18 even a level of two cards gets two. This is repeated on update because the
            // collections can change while the window exists.
            var count = levels.Sum(static level => level.CollectionUiItemCastleUpgradesCastle.Count());
            foreach (var level in levels)
                level.Get<GridLayout>()!.ConstraintCount = count > MaxIconsInRow ? 2 : 1;
        }
    }
}
