/*
 * Builds two views: a window with a scrolling row of piles, and the HUD button for it. Piles
 * composes the window around the static Shelf and gives the view's collection a template and a
 * root; the items come from Pile, which the template reaches through its lambda. Both public
 * methods create a new view on each call and fill its fields while the tree is being composed, so
 * a field has to be assigned before an expression that reads it.
 */
using Content.Models;
using Content.Theme;
using Content.Units;
using Game.UiViews;
using Game.World;

namespace Content.Screens;

/// <summary>The window with the piles of all buildings, and the button that opens it.</summary>
internal static class WarehouseScreens
{
    private const float PileWidth = 200;
    /// <summary>
    /// Also the height of the box around the scrolling row, so the row keeps room for a whole pile
    /// when this changes.
    /// </summary>
    private const float PileHeight = 232;

    private static readonly ShelfWindow Shelf = new(276) { IsTitleOnSheet = true };

    private static readonly Template<UiRewardedKeepsItemView> PileTemplate = new("Pile", () => Pile().Object);

    public static UiRewardedKeepsView Piles()
    {
        var view = new UiRewardedKeepsView { FadeGroup = new FadeGroup() };
        var piles = ShelfWindow.EntryRow();
        // The row is the collection's root here and the content of ScrollingRow below. Both have
        // to be the same object, or the piles would be added outside the scrolled area.
        view.CollectionRewardedKeepsItem = new() { CollectionTemplate = PileTemplate, CollectionRoot = piles.Object };
        return view.Stretched().And(view.FadeGroup, view.CollectionRewardedKeepsItem).With(
            view.ButtonCloseBack = Buttons.Background(),
            Shelf.BehindShelf(PersonScenes.BesideWindow(new SceneObject("Store")
            {
                Children =
                    { ShowsOwnBuilding.Look("BuildingWarehouse", 3), Figures.Porter.Build().Put(1.1f, 0, 2.6f, 16) },
            }, 3)),
            Elements.Balance(),
            view.Body = Shelf.Window(Labels.Bright("", 50).Localized(view, "building_caption_BuildingWarehouse"),
                view.ButtonClose = Buttons.Close()).With(
                Shelf.ShelfContent(new Row { Spacing = 24, Alignment = Side.Center }.Stretched().With(
                    new Box().High(PileHeight).Growing().With(ShelfWindow.ScrollingRow(piles)),
                    view.ButtonReward = Elements.RewardButton(TakeAllText(view)).Sized(320, 116),
                    view.ButtonTickets = Elements.TicketButton(56, TakeAllText(view)).Sized(400, 116)))).RectOf());
    }

    public static UiRewardedKeepsButtonView OpenButton()
    {
        var view = new UiRewardedKeepsButtonView();
        // Assigned first, because the tree below reads the field twice: as the element to place
        // and as the target of the tip.
        view.ButtonSelect = HudButtonRow.Button(ModelIcons.Of(Harvesters.Warehouse[1]));
        return view.Stretched().With(Elements.Edges().With(
            view.ButtonSelect.And(new EdgeLineItem(EdgeLine.WindowButtons, 7), Motions.Pop(), new HudArea()).With(
                HudButtonRow.Tip(view.ButtonSelect, isForced: null,
                    HudStyle.Words("", 23).Localized(view, "building_caption_BuildingWarehouse")))));
    }

    /// <summary>
    /// Called once for the reward button and once for the ticket button; each call registers its
    /// text with the view through Localized.
    /// </summary>
    private static Text TakeAllText(UiRewardedKeepsView view) => Labels.Bright("", 44).Localized(view, "ui_warehouse_take_all");

    /// <summary>
    /// Both progress bars are 200 - 28 = 172 wide and share one position, so they cover each other.
    /// Each has its own text field, and a change of size or place has to be made to both.
    /// </summary>
    private static UiRewardedKeepsItemView Pile()
    {
        var view = new UiRewardedKeepsItemView();
        return view.Sized(PileWidth, PileHeight).With(
            new Image(Panels.CardBox) { CatchesPointer = false }.Stretched(),
            Elements.Centred(view.TextCaption = Labels.Plain("", 26)).Along(Side.Top, 38, new Margins(12, 12, 8, 0)),
            view.IconResource = Elements.Icon(112).At(Side.Center, 0, 10),
            view.SliderResFullness = Bars.Progress(Tone.Neutral, PileWidth - 28, 46,
                view.TextProgress = Labels.Number("", 28).Stretched()).At(Side.Bottom, 0, 22),
            view.SliderResFullnessFull = Bars.Progress(Tone.Reward, PileWidth - 28, 46,
                view.TextProgressFull = Labels.Number("", 28).Stretched()).At(Side.Bottom, 0, 22),
            view.RootIsFull = Badges.Dot(32).At(Side.TopRight, -14, -52).Object);
    }
}
