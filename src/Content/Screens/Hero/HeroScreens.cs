using Content.Models;
using Content.Theme;
using Content.Units;
using Game.Goods;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The hero's window, with pages for his skins, weapons, tools and goods.</summary>
internal static class HeroScreens
{
    /// <summary>Size of the cells in the inventory. They are large, since there are only a few.</summary>
    private const float BagCellSize = 168;

    /// <summary>Size of the slots for equipment that the hero uses.</summary>
    private const float SlotSize = 244;

    private const float ShelfHeight = 236;

    /// <summary>Width of the button that opens the window for merging.</summary>
    private const float MergeButtonWidth = 300;

    /// <summary>Distance between the inventory and this button.</summary>
    private const float MergeButtonGap = 24;

    /// <summary>The shelf with the inventory.</summary>
    private static readonly ShelfWindow Shelf = new(ShelfHeight);

    private static Picture Sword => field ??= Icons.Tool(Gear.Sword);

    private static Picture Axe => field ??= Icons.Tool(Gear.Axe);

    private static Picture Chest =>
        field ??= Pictures.Group(256, 256, 28, 18, static () => [Pictures.Chest(Props.ChestBox, Props.ChestLid)]);

    private static Picture Knight => field ??= new ModelPicture(Icons.Person(Figures.Knight), 128, 128);

    public static UiCharacterUpgradeView Equipment()
    {
        var view = new UiCharacterUpgradeView
        {
            FadeGroup = new FadeGroup(),
            UiTabSkinsView = SkinsPage.Page(Shelf),
            UiTabWeaponView = Weapons(),
            UiTabToolsView = ToolBag(),
            UiTabResourcesView = Bag(),
        };
        var window = Shelf.Window(view.TextCaption = Labels.Bright("", 50), view.ButtonClose = Buttons.Close(),
            new Page(Knight, view.UiTabSkinsView),
            new Page(Sword, view.UiTabWeaponView),
            new Page(Axe, view.UiTabToolsView),
            new Page(ModelIcons.Basket, view.UiTabResourcesView));
        view.ToggleGroup = window.Object;
        return view.Stretched().And(view.FadeGroup, new FitsContent(view, window)).With(
            view.ButtonCloseBack = Buttons.Background(),
            Hero(view),
            Elements.Balance(),
            view.Body = window.RectOf());
    }

    private static Image Hero(UiCharacterUpgradeView view)
    {
        var spawnPoint = new SceneObject("Hero");
        view.SpawnPointPlayerMain = spawnPoint.Transform;
        view.ImageHero = Shelf.BehindShelf(PersonScenes.BesideWindow(spawnPoint));
        return view.ImageHero;
    }

    private static UiTabWeaponView Weapons()
    {
        var view = new UiTabWeaponView();
        return EquipmentPage(view, EmptyHint(Labels.Plain("", 36).Localized(view, "ui_hero_no_weapons")),
            [Slot("Weapon"), Slot("Helmet"), Slot("Boots"), Slot("Armor")],
            Stat(UiIcons.Sword, Tone.Reward.Color, view.TextStatAttack = Labels.Number("", 40)),
            Stat(UiIcons.Heart, Tone.Danger.Light, view.TextStatHealth = Labels.Number("", 40)));
    }

    private static UiTabToolsView ToolBag()
    {
        var view = new UiTabToolsView();
        return EquipmentPage(view, EmptyHint(Labels.Plain("", 36).Localized(view, "ui_hero_no_tools")),
        [
            Slot("Axe", Strength(view.TextStatAxe = Labels.Number("", 40))),
            Slot("Pickaxe", Strength(view.TextStatPickaxe = Labels.Number("", 40))),
            Slot("Scissors", Strength(view.TextStatScissors = Labels.Number("", 40))),
            Slot("FishingRod", Strength(view.TextStatFishingRod = Labels.Number("", 40))),
        ]);

        static Row Strength(Text value) => Stat(UiIcons.Hammer, Tone.Reward.Color, value).At(Side.Bottom, Side.Top, 0, -18);
    }

    /// <param name="emptyHint">Shown instead of the inventory while it is empty.</param>
    /// <param name="slots">The equipment slots, above the inventory.</param>
    /// <param name="stats">The resulting stats, below the slots.</param>
    private static T EquipmentPage<T>(T view, Row emptyHint, ReadOnlySpan<EquippedSlotView> slots,
        params ReadOnlySpan<UiPart> stats)
        where T : UiTabEquipmentView
    {
        var equippedSlots = new Row { Spacing = ShelfWindow.Gap, Alignment = Side.Center };
        foreach (var slot in slots)
        {
            view.SlotsEquipped.Add(slot);
            equippedSlots.With(slot);
        }

        var cells = ShelfWindow.EntryRow();

        // If the row were centred, all items would move by half a cell when one is put on.
        cells.Alignment = Side.Left;
        view.CollectionInventoryCells = new()
        {
            CollectionTemplate = new("Thing", static () => Cells.ItemButton(BagCellSize).Object),
            CollectionRoot = cells.Object,
        };

        var badges = Badges.States().At(Side.TopRight, Side.Center, -10, -10);
        view.AttentionMerge = new AttentionState { AttentionRoot = badges.Object };
        view.NoItemsCaptionRoot = emptyHint.Object;

        return view.Stretched().And(view.CollectionInventoryCells).With(
            Shelf.Details(
                equippedSlots.Fitting().At(Side.Bottom, 0, 102),
                new Row { Spacing = ShelfWindow.Gap, Alignment = Side.Center }.Fitting().At(Side.Bottom, 0, 20).With(stats)),
            Shelf.ShelfContent(new Row { Spacing = MergeButtonGap, Alignment = Side.Center }.Stretched().With(
                new Box().High(ShelfHeight).Growing().With(ShelfWindow.ScrollingRow(cells), emptyHint),
                view.ButtonMerge = Buttons.Narrow(Tone.Neutral, Labels.Bright("", 42).Localized(view, "ui_merge_caption"))
                    .Sized(MergeButtonWidth, 116).And(view.AttentionMerge).With(badges))));
    }

    /// <summary>An image of a chest, with a text that says where items come from.</summary>
    private static Row EmptyHint(Text words) => new Row { Spacing = 36, Alignment = Side.Center }.Stretched().With(
        new Image(Chest) { CatchesPointer = false }.Sized(190, 190), words);

    /// <param name="parts">Additional elements of the slot.</param>
    private static EquippedSlotView Slot(string id, params ReadOnlySpan<UiPart> parts)
    {
        var badges = Badges.States().At(Side.TopRight, Side.Center, -14, -14);
        var view = new EquippedSlotView { Id = id, AttentionState = new AttentionState { AttentionRoot = badges.Object } };
        return view.Sized(SlotSize, SlotSize).And(view.AttentionState).With(
            Cells.Empty(SlotSize).With(view.Silhouette = Cells.Silhouette(SlotSize)),
            (view.UiInventoryCell = Cells.ItemButton(SlotSize)).At(Side.Center), badges).With(parts);
    }

    private static Row Stat(VectorIcon icon, Color color, Text value) =>
        new Row { Spacing = 10, Alignment = Side.Center }.Sized(SlotSize, 64)
            .And(new Image(Panels.ShadeBox) { CatchesPointer = false }).With(Labels.Icon(icon, 46, color), value);

    private static UiTabResourcesView Bag()
    {
        var view = new UiTabResourcesView();
        var cells = ShelfWindow.EntryRow();
        view.CollectionSlotCurrencyView = new()
        {
            CollectionTemplate = new("Good", static () => Good().Object),
            CollectionRoot = cells.Object,
        };

        var emptyText = Elements.Centred(Labels.Plain("", 36).Localized(view, "ui_hero_no_goods")).Stretched();
        view.RootFrameNoResources = emptyText.Object;
        return view.Stretched().And(view.CollectionSlotCurrencyView).With(
            Shelf.Details(Pictures.WithShadow(ModelIcons.Of(Tools.Basket, new(90, 0, 0), 512), 380).At(Side.Center)),
            Shelf.ShelfContent(ShelfWindow.ScrollingRow(cells), emptyText));
    }

    /// <summary>A card with a good. Its back tells what the good is used for.</summary>
    private static UiCurrencyView Good()
    {
        var view = new UiCurrencyView
        {
            Button = new Button(),
            TextCaption = Elements.Centred(Labels.Plain("", 22)),
            TextUse = Elements.Centred(Labels.Plain("", 20), wraps: true),
        };
        var frontSide = Cells.GoodFace(view, BagCellSize).With(view.TextCaption.Along(Side.Top, 28, new Margins(10, 10, 8, 0)));
        var backSide = new Image(Panels.CellBox) { CatchesPointer = false }.Stretched().With(view.TextUse.Stretched(12));
        view.Icon.Sized(106, 106).At(Side.Center, 0, 4);
        return view.Sized(BagCellSize, BagCellSize).And(view.Button, new Image { Color = Color.Clear },
            new FlipRoot { RootFront = frontSide.RectOf(), RootBack = backSide.RectOf(), Button = view.Button })
                .With(frontSide, backSide);
    }

    /// <summary>
    /// Makes the window narrower if the player has few items, and the hero next to it larger. An open page never becomes
    /// narrower: after an item was put on, a click on the next one would miss the window and close it.
    /// </summary>
    private sealed class FitsContent(UiCharacterUpgradeView view, Box window) : SceneComponent
    {
        /// <summary>Width of the text that is shown if there are no items.</summary>
        private const float EmptyHintWidth = 960;

        /// <summary>Total width of the margins around the items.</summary>
        private const float MarginsWidth = 100;

        private UiView? _page;
        private float _width;

        protected override void OnEnabled()
        {
            _page = null;
            _width = 0;
        }

        protected override void OnLateUpdate()
        {
            var (page, width) = GetOpenPage();
            if (page == _page && width <= _width)
                return;

            // Goods are added a few at a time. The window is only resized when all are there.
            if (view.UiTabResourcesView.CollectionSlotCurrencyView.HasSpawnProcess)
                return;

            _page = page;
            _width = width;
            Shelf.Fit(window, view.ImageHero, width);
        }

        /// <summary>Returns the open page, and the width that its items need.</summary>
        private (UiView Page, float Width) GetOpenPage()
        {
            if (view.UiTabSkinsView.IsShow())
                return (view.UiTabSkinsView, float.MaxValue);
            if (view.UiTabResourcesView.IsShow())
                return (view.UiTabResourcesView, GetBagWidth(view.UiTabResourcesView.CollectionSlotCurrencyView.Count()));
            if (view.UiTabToolsView.IsShow())
                return (view.UiTabToolsView, GetEquipmentWidth(view.UiTabToolsView));

            return (view.UiTabWeaponView, GetEquipmentWidth(view.UiTabWeaponView));
        }

        private static float GetEquipmentWidth(UiTabEquipmentView page)
        {
            var slotCount = page.SlotsEquipped.Count(static slot => slot.Object.Active);
            var shelfWidth = GetBagWidth(page.CollectionInventoryCells.Count()) + MergeButtonWidth + MergeButtonGap;
            return MathF.Max(slotCount * (SlotSize + ShelfWindow.Gap), shelfWidth);
        }

        private static float GetBagWidth(int itemCount) =>
            itemCount == 0 ? EmptyHintWidth : MarginsWidth + itemCount * (BagCellSize + ShelfWindow.Gap);
    }
}
