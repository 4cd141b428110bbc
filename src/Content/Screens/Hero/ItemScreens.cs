/*
 * Builds two popups in code: the details of an item with its upgrades and free actions, and the
 * one for disassembling an item. Item and Disassembly each create a view, store the controls they
 * build in its fields and return it as the root of the finished tree, while the private methods
 * build single sections. Texts without a localization key start empty, and nothing here fills them
 * or reacts to clicks. Parts that a collection, a focus scope or a root field refers to are made
 * before the tree that contains them.
 */
using Content.Theme;
using Content.Units;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Popups with the details of a single item.</summary>
internal static class ItemScreens
{
    /// <summary>Size of a cell. It leaves space for three currencies next to the item.</summary>
    private const float CellSize = 132;

    /// <summary>The plate of a bonus. It is white, so that it can be tinted with the colour of a rarity.</summary>
    private static readonly RoundedBox RankPlate = new()
    {
        Radius = 14,
        Top = Color.White,
        Bottom = Color.White.Shade(0.86f),
        BorderWidth = 3,
        BorderColor = Color.White.Shade(0.6f),
    };

    public static UiCharacterItemInfoView Item()
    {
        var view = new UiCharacterItemInfoView
        {
            FadeGroup = new FadeGroup(),
            ColorEnough = Tone.Writing,
            ColorNotEnough = Tone.Danger.Dark,
        };
        // The collection below takes this column's object as its root, and Portrait later places
        // the same column under the description. It has to be one shared instance, or the bonuses
        // would be created outside the visible layout.
        var bonuses = new Column { Spacing = 2, Stretches = true };
        view.CollectionSpecialBonusItem = new()
        {
            CollectionTemplate = new("Bonus", static () => Bonus().Object),
            CollectionRoot = bonuses.InRect().Object,
        };
        // Made ahead of the tree, because the FocusScope below reads this field for Cancel before
        // the button itself is placed.
        view.ButtonClose = Buttons.Close();
        // Must run before the tree is built: it fills the two price collections, which are read as
        // arguments of And below. Called inside With, it would come too late and And would get the
        // unset fields.
        var upgrades = Upgrades(view);
        view.RootUpgrade = upgrades.Object;

        return view.Stretched().And(view.FadeGroup, view.CollectionSpecialBonusItem, view.CollectionCurrencyViewUpgrade,
            view.CollectionCurrencyViewUpgradeMax).With(
            view.ButtonCloseBack = Buttons.Background(),
            view.ImageHero = PersonScenes.BesideWindow().And(new HidesHero()),
            Elements.Balance(GameData.REGULAR_COINS, GameData.TOKEN),
            view.Body = new Column { Spacing = 20, Stretches = true, Padding = new Margins(40, 40, 66, 36) }
                .Wide(900).Fitting(Axes.Vertical).At(Side.Center, 440, -30)
                .And(new FocusScope { Cancel = view.ButtonClose }, new Image(Panels.SheetBox)).With(
                Panels.Ribbon(Tone.Neutral, 560, view.Caption = Labels.Bright("", 50)).At(Side.Top, Side.Center, 0, -4).Free(),
                view.ButtonClose.At(Side.TopRight, Side.Center, -16, -16).Free(),
                Portrait(view, bonuses),
                upgrades,
                // The free actions have a fixed area of their own: when the upgrade buttons disappear, a double click must
                // not hit another button.
                FreeActions(view).High(100))
                .RectOf());
    }

    /// <summary>
    /// The heights of 92 and 76 fit in the 100 that Item reserves. With all three buttons visible
    /// the row is 320 + 220 + 220 + 2 * 24 = 808 wide, in a body of 900.
    /// </summary>
    private static Row FreeActions(UiCharacterItemInfoView view) => new Row { Spacing = 24, Alignment = Side.Center }.With(
        view.ButtonEquip = Buttons.Free(Labels.Bright("", 38).Localized(view, "ui_item_equip")).Sized(320, 92),
        view.ButtonUnEquip = Buttons.Narrow(Tone.Neutral, Labels.Bright("", 32).Localized(view, "ui_item_unequip"))
            .Sized(220, 76),
        view.ButtonDisassemble = Buttons.Narrow(Tone.Wood, Labels.Bright("", 28).Localized(view, "ui_disassemble_caption"))
            .Sized(220, 76).AsPayButton());

    /// <summary>The next upgrade with its price, and below it as many upgrades as the player can pay for.</summary>
    private static Column Upgrades(UiCharacterItemInfoView view)
    {
        // Each price needs its own row and collection, since a collection has just one root for
        // its entries.
        var nextPriceRow = PriceRow(out var nextPrices);
        var totalPriceRow = PriceRow(out var totalPrices);
        view.CollectionCurrencyViewUpgrade = nextPrices;
        view.CollectionCurrencyViewUpgradeMax = totalPrices;
        // The caption of this button is kept in TextUpgradeMaxLvl and has no localization key,
        // unlike that of the button for a single upgrade, so the view has to supply its text.
        var maxUpgrade = UpgradeRow(totalPriceRow,
            view.ButtonUpgradeMaxLvl = Buttons.Of(Tone.Buy, view.TextUpgradeMaxLvl = Labels.Bright("", 28)));
        view.RootUpgradeMax = maxUpgrade.Stretched().Object;

        return new Column { Spacing = 8, Stretches = true, Padding = new Margins(20, 12, 12, 12) }.Fitting(Axes.Vertical)
            .And(new Image(Panels.CardBox)).With(
                UpgradeRow(new Column { Spacing = 4, Alignment = Side.Left }.Fitting().With(
                        view.UiStatMainValueView = MainStat(), nextPriceRow),
                    view.ButtonUpgrade = Buttons.Of(Tone.Buy, Labels.Bright("", 34).Localized(view, "ui_item_improve"))),
                // These two are never visible together. If the player can pay for exactly one level, the space stays
                // empty, so that the button above doesn't move away from a click.
                new Box().High(84).With(
                    maxUpgrade, view.ButtonMissing = Elements.MissingButton(26).Sized(250, 84).At(Side.Right)));
    }

    /// <summary>
    /// The button's size and side match those of ButtonMissing in Upgrades, so the two take up the
    /// same spot when one replaces the other.
    /// </summary>
    private static Box UpgradeRow(SceneComponent price, Button button) => new Box().With(
        price.At(Side.Left), button.Sized(250, 84).At(Side.Right)).High(84);

    /// <summary>
    /// Returns the row for the layout and, through the out parameter, the collection that creates
    /// its prices there. The caller must place the row and also attach the collection to the view,
    /// as Item does with And.
    /// </summary>
    private static Row PriceRow(out UiCollection<UiCurrencyView> list)
    {
        var row = new Row { Spacing = 18, Alignment = Side.Left }.Fitting();
        list = new()
        {
            CollectionTemplate = new("Price", static () => Elements.PriceAndOwned(30).Object),
            CollectionRoot = row.Object,
        };
        return row;
    }

    public static UiCharacterItemDisassembleView Disassembly()
    {
        var view = new UiCharacterItemDisassembleView { FadeGroup = new FadeGroup() };
        // Serves as the root of the collection and as the last part of the row below, so the
        // currencies appear after the plus sign.
        var currencies = new Row { Spacing = 12, Alignment = Side.Center };
        view.CollectionSlotCurrency = new()
        {
            CollectionTemplate = new("Money", static () => Cells.Good(CellSize).Object),
            CollectionRoot = currencies.InRect().Object,
        };
        // Two cells, two icons and four gaps take 2 * 132 + 60 + 40 + 4 * 12 = 412. Three
        // currencies add 3 * 132 + 2 * 12 = 420, which makes 832 of the window's 900. A fourth
        // would add 144 and no longer fit.
        return view.Stretched().And(view.FadeGroup, view.CollectionSlotCurrency).With(
            view.ButtonCloseBack = Buttons.Background(),
            Elements.Balance(GameData.REGULAR_COINS, GameData.TOKEN),
            view.Body = Windows.Of(900, 410, Labels.Bright("", 44).Localized(view, "ui_disassemble_caption"),
                view.ButtonClose = Buttons.Close(),
                new Row { Spacing = 12, Alignment = Side.Center }.Along(Side.Top, CellSize, new Margins(0, 0, 16, 0)).With(
                    view.UiInventoryCellSlot = Cells.Item(new UiInventoryCellSlot(), CellSize),
                    Labels.Icon(UiIcons.ArrowRight, 60, Tone.Buy.Color),
                    view.UiInventoryCellSlotAfter = Cells.Item(new UiInventoryCellSlot(), CellSize),
                    Labels.Icon(UiIcons.Plus, 40, Tone.Faint),
                    currencies.Fitting()),
                view.ButtonDisassemble = Buttons.Of(Tone.Danger, Labels.Icon(UiIcons.Hammer, 56),
                    Labels.Bright("", 42).Localized(view, "ui_disassemble_button")).Sized(420, 108).At(Side.Bottom))
                .At(Side.Center, 0, -38).RectOf());
    }

    /// <summary>A large icon of the item, next to its effect.</summary>
    private static Row Portrait(UiCharacterItemInfoView view, Column bonuses)
    {
        // Both texts are created before the layout so that the loop can give them the same limit.
        // Its 470 equals the width of the bonus column below them; change the two together.
        view.TextWorth = Labels.Plain("", 40);
        view.TextDescription = Labels.Plain("", 26, Tone.Faint);
        foreach (var text in (Text[])[view.TextWorth, view.TextDescription])
        {
            text.Wraps = true;
            text.MaxWidth = 470;
        }

        // The picture is a square of 286, and the icon of 262 leaves a rim of 12 on each side for
        // the rarity. With the gap and the texts the row is at most 286 + 32 + 470 = 788 wide.
        return new Row { Spacing = 32, Alignment = Side.Left }.With(
            new Column { Spacing = 4, Stretches = true }.Wide(286).Fitting(Axes.Vertical).With(
                (view.ImageRarity = new Image { CatchesPointer = false }).High(286).With(
                    view.Icon = new Image { CatchesPointer = false, ShadowOffset = 8 }.Sized(262, 262).At(Side.Center)),
                new Row { Spacing = 10, Alignment = Side.Center }.High(34).With(
                    view.TextRarity = Labels.Plain("", 24), view.TextLevelCaption = Labels.Plain("", 24, Tone.Faint))),
            new Column { Spacing = 12, Alignment = Side.Left }.Fitting().With(
                view.TextWorth, view.TextDescription, bonuses.Wide(470).Fitting(Axes.Vertical)));
    }

    private static UiStatMainValueView MainStat()
    {
        var view = new UiStatMainValueView();
        view.TextNext = Labels.Plain("", 30, Tone.Buy.Dark);
        // The arrow and the next value share one root, so that both can be hidden together when
        // there is no next value to show.
        var next = new Row { Spacing = 8, Alignment = Side.Left }
            .With(Labels.Icon(UiIcons.ArrowRight, 26, Tone.Buy.Dark), view.TextNext);
        view.RootNext = next.Object;
        // All four icons are put in the row and none is hidden here; the view gets their objects
        // to choose between them.
        return view.Fitting().And(new Row { Spacing = 8, Alignment = Side.Center }).With(
            view.IconStatDamage = Labels.Icon(UiIcons.Sword, 32, Tone.Writing).Object,
            view.IconStatHealth = Labels.Icon(UiIcons.Heart, 32, Tone.Writing).Object,
            view.IconStatSpeed = Labels.Icon(UiIcons.Bolt, 32, Tone.Writing).Object,
            view.IconStatDefault = Labels.Icon(UiIcons.Hammer, 32, Tone.Writing).Object,
            view.TextValue = Labels.Plain("", 30), next);
    }

    private static UiSpecialBonusItemView Bonus()
    {
        var view = new UiSpecialBonusItemView { ColorDefault = Tone.Writing, ColorNotAvailable = Tone.Faint };
        // Both icons lie in the same frame, one over the other, so only one of the two roots
        // should be visible at a time.
        var unlockedIcon = Labels.Icon(UiIcons.Check, 24);
        var lockedIcon = Labels.Icon(UiIcons.Lock, 24);
        view.StatusUnlockedRoot = unlockedIcon.Object;
        view.StatusLockedRoot = lockedIcon.Object;

        // The left margin of 50 keeps the caption 14 away from the frame, which is 36 wide.
        return view.High(44).With(
            view.ImageStatusFrame = new Image(RankPlate).Sized(36, 36).At(Side.Left).With(unlockedIcon, lockedIcon),
            (view.Caption = Labels.Plain("", 28)).Stretched(new Margins(50, 0, 2, 2)));
    }
}
