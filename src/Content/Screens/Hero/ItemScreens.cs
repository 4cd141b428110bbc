using Content.Theme;
using Content.Units;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Goods;
using Game.Ui;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Popups about one thing of the hero's.</summary>
internal static class ItemScreens
{
    /// <summary>Of a cell: three kinds of money have room beside what becomes of the thing.</summary>
    private const float TakenApart = 132;

    /// <summary>White, to take the colour of a rank.</summary>
    private static readonly RoundedBox RankPlate = new() { Radius = 14, Fill = Color.White, Rim = 3, RimColor = Tone.Ink };

    private static readonly RoundedBox RankTile = new()
    {
        Radius = 34,
        Top = Color.White,
        Bottom = Color.White.Shade(0.86f),
        Rim = 4,
        RimColor = Color.White.Shade(0.45f),
        Lip = 10,
        LipColor = Color.White.Shade(0.62f),
    };

    public static UiCharacterItemInfoView Item()
    {
        var view = new UiCharacterItemInfoView
        {
            FadeGroup = new FadeGroup { IsOnePicture = true },
            ColorNotEnough = Color.Hex("#FF8A75"),
        };
        var bonuses = new Column { Spacing = 2, Stretches = true, Padding = new Margins(20, 20, 10, 14) };
        view.CollectionSpecialBonusItem = new()
        {
            CollectionTemplate = new("Bonus", static () => Bonus().Object),
            CollectionRoot = bonuses.InRect().Object,
        };
        var price = Panels.Line(12, new Margins(0, 0));
        view.CollectionCurrencyViewUpgrade = Price(price, 40);
        var priceToMax = Panels.Line(8, new Margins(0, 0));
        view.CollectionCurrencyViewUpgradeMax = Price(priceToMax, 30);
        view.ButtonClose = Buttons.Close();
        return view.Stretched().And(view.FadeGroup, view.CollectionSpecialBonusItem, view.CollectionCurrencyViewUpgrade,
            view.CollectionCurrencyViewUpgradeMax).With(
            view.ButtonCloseBack = Buttons.Background(),
            view.ImageHero = Stages.Before().And(new HidesHero()),
            Pieces.Purse("RegularCoins", "Token"),
            view.Body = new Column { Spacing = 16, Stretches = true }.Wide(820).Fitting(Axes.Vertical).At(Side.Center, 440, -30)
                .And(new FocusScope { Cancel = view.ButtonClose }, new Image { Color = Color.Clear }).With(
                Portrait(view).High(350).With(
                    Panels.Ribbon(Tone.Neutral, 560, view.Caption = Labels.Bright("", 50)).At(Side.Top, Side.Center, 0, 0),
                    view.ButtonClose.At(Side.TopRight, Side.Center, -10, -6)),
                bonuses.And(new Image(Panels.ShadeBox) { CatchesPointer = false }),
                // What costs nothing stands apart. Whoever clicks twice shall not hit what has moved there.
                new Box().High(112).With(
                    view.ButtonEquip = Buttons.Narrow(Tone.Buy, Labels.Bright("", 38).Says(view, "ui_item_equip"))
                        .Sized(180, 112).At(Side.Left),
                    view.ButtonUnEquip = Buttons.Narrow(Tone.Neutral, Labels.Bright("", 34).Says(view, "ui_item_unequip"))
                        .Sized(180, 112).At(Side.Left),
                    view.ButtonDisassemble = Small(view, Labels.Sign(Signs.Hammer, 54), "ui_disassemble_button")
                        .Sized(92, 112).At(Side.Left, 192, 0),
                    view.ButtonUpgradeMaxLvl = Small(view, new Column { Alignment = Side.Center }.Fitting()
                        .With(Labels.Bright("", 32).Says(view, "ui_item_max"), priceToMax.Fitting()), "ui_item_all_levels")
                        .Sized(196, 112).At(Side.Right, -292, 0),
                    view.ButtonUpgrade = Buttons.Of(Tone.Buy, Labels.Sign(Signs.ArrowUp, 46), price.Fitting())
                        .Sized(280, 112).At(Side.Right)))
                .RectOf());
    }

    /// <summary>For what is done seldom: it tells under the pointer what it does.</summary>
    private static Button Small(UiView view, UiPart face, string key)
    {
        var button = Buttons.Narrow(Tone.Neutral, face);
        return button.With(QuietRow.Tip(button, null, Glass.Words("").Says(view, key)));
    }

    public static UiCharacterItemDisassembleView TakeApart()
    {
        var view = new UiCharacterItemDisassembleView { FadeGroup = new FadeGroup { IsOnePicture = true } };
        var money = new Row { Spacing = 12, Alignment = Side.Center };
        view.CollectionSlotCurrency = new()
        {
            CollectionTemplate = new("Money", static () => Cells.Good(TakenApart).Object),
            CollectionRoot = money.InRect().Object,
        };
        return view.Stretched().And(view.FadeGroup, view.CollectionSlotCurrency).With(
            view.ButtonCloseBack = Buttons.Background(),
            Pieces.Purse("RegularCoins", "Token"),
            view.Body = Windows.Small(Labels.Bright("", 44).Says(view, "ui_disassemble_caption"),
                view.ButtonClose = Buttons.Close(),
                new Row { Spacing = 12, Alignment = Side.Center }.Along(Side.Top, 260, new Margins(0, 0, 24, 0)).With(
                    view.UiInventoryCellSlot = Cells.Item(new UiInventoryCellSlot(), TakenApart),
                    Labels.Sign(Signs.ArrowRight, 60, Tone.Buy.Color),
                    view.UiInventoryCellSlotAfter = Cells.Item(new UiInventoryCellSlot(), TakenApart),
                    Labels.Sign(Signs.Plus, 40, Tone.Faint),
                    money.Fitting()),
                view.ButtonDisassemble = Buttons.Of(Tone.Danger, Labels.Sign(Signs.Hammer, 56),
                    Labels.Bright("", 42).Says(view, "ui_disassemble_button")).Sized(420, 108).At(Side.Bottom))
                .RectOf());
    }

    private static UiCollection<UiCurrencyView> Price(Row line, float size) => new()
    {
        CollectionTemplate = new("Price", () => Pieces.Amount(size).Object),
        CollectionRoot = line.InRect().Object,
    };

    /// <summary>The thing itself, as large as it deserves.</summary>
    private static Image Portrait(UiCharacterItemInfoView view)
    {
        view.ImageRarity = new Image(RankTile) { CatchesPointer = false };
        return view.ImageRarity.With(
            Light(-210),
            view.Icon = new Image { CatchesPointer = false, Drop = 12 }.Sized(280, 280).At(Side.Left, 60, -14),
            new Column { Spacing = 6, Alignment = Side.Center }.Stretched(new Margins(370, 20, 44, 20)).With(
                view.TextRarity = Labels.Bright("", 40),
                view.UiStatMainValueView = MainStat(),
                view.TextLevelCaption = Labels.Number("", 32),
                view.TextDescription = Pieces.Advice(26, 370)));
    }

    /// <summary>On the plate of a thing, from behind it.</summary>
    /// <param name="x">Of the thing, from the middle of its plate.</param>
    public static Box Light(float x) => new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask { Radius = 28 }).With(
        new Rays { Color = Color.White.WithAlpha(0.6f) }.Sized(1100, 1100).At(Side.Center, x, 0));

    private static UiStatMainValueView MainStat()
    {
        var view = new UiStatMainValueView();
        view.TextNext = Labels.Number("", 58);
        view.TextNext.Color = Tone.Buy.Light;
        var next = new Row { Spacing = 14, Alignment = Side.Left }.With(Labels.Sign(Signs.ArrowRight, 44), view.TextNext);
        view.RootNext = next.Object;
        return view.Fitting().And(new Row { Spacing = 14, Alignment = Side.Center }).With(
            view.IconStatDamage = Labels.Sign(Signs.Sword, 70).Object,
            view.IconStatHealth = Labels.Sign(Signs.Heart, 70).Object,
            view.IconStatDefault = Labels.Sign(Signs.Hammer, 70).Object,
            view.TextValue = Labels.Number("", 58), next);
    }

    private static UiSpecialBonusItemView Bonus()
    {
        var view = new UiSpecialBonusItemView { ColorDefault = Color.White, ColorNotAvailable = Color.White.WithAlpha(0.7f) };
        view.ImageStatusFrame = new Image(RankPlate).Sized(46, 46).With(Labels.Sign(Signs.Check, 32));
        view.StatusUnlockedRoot = view.ImageStatusFrame.Object;
        var later = Labels.Sign(Signs.Plus, 28, view.ColorNotAvailable);
        view.StatusLockedRoot = later.Object;
        return view.High(50).With(
            view.ImageStatusFrame.At(Side.Left, 18, 0),
            later.At(Side.Left, 27, 0),
            (view.Caption = Labels.Plain("", 30)).Stretched(new Margins(84, 24, 2, 2)));
    }
}
