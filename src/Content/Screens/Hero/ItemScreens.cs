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
    private static readonly RoundedBox RankPlate = new()
    {
        Radius = 14,
        Top = Color.White,
        Bottom = Color.White.Shade(0.86f),
        Rim = 3,
        RimColor = Color.White.Shade(0.6f),
    };

    public static UiCharacterItemInfoView Item()
    {
        var view = new UiCharacterItemInfoView
        {
            FadeGroup = new FadeGroup { IsOnePicture = true },
            ColorNotEnough = Color.Hex("#FF8A75"),
        };
        var bonuses = new Column { Spacing = 2, Stretches = true };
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
            view.Body = new Column { Spacing = 24, Stretches = true, Padding = new Margins(40, 40, 66, 40) }
                .Wide(900).Fitting(Axes.Vertical).At(Side.Center, 440, -30)
                .And(new FocusScope { Cancel = view.ButtonClose }, new Image(Panels.SheetBox)).With(
                Panels.Ribbon(Tone.Neutral, 560, view.Caption = Labels.Bright("", 50)).At(Side.Top, Side.Center, 0, -4).Free(),
                view.ButtonClose.At(Side.TopRight, Side.Center, -16, -16).Free(),
                Portrait(view),
                bonuses,
                // What costs nothing stands apart. Whoever clicks twice shall not hit what has moved there.
                new Box().High(112).With(
                    view.ButtonEquip = Buttons.Narrow(Tone.Buy, Labels.Bright("", 38).Says(view, "ui_item_equip"))
                        .Sized(180, 112).At(Side.Left),
                    view.ButtonUnEquip = Buttons.Narrow(Tone.Neutral, Labels.Bright("", 34).Says(view, "ui_item_unequip"))
                        .Sized(180, 112).At(Side.Left),
                    view.ButtonDisassemble = Small(view, Labels.Sign(Signs.Hammer, 54), "ui_disassemble_button")
                        .Sized(92, 112).At(Side.Left, 192, 0),
                    view.ButtonUpgradeMaxLvl = Small(view, new Column { Alignment = Side.Center }.Fitting()
                        .With(view.TextLevelMax = Labels.Bright("", 32), priceToMax.Fitting()), "ui_item_all_levels")
                        .AsPrice().Sized(196, 112).At(Side.Right, -292, 0),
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

    /// <summary>The thing itself, as large as it deserves, beside what it is worth.</summary>
    private static Box Portrait(UiCharacterItemInfoView view) => new Box().High(250).With(
        (view.ImageRarity = new Image { CatchesPointer = false }).Sized(250, 250).At(Side.Left).With(
            view.Icon = new Image { CatchesPointer = false, Drop = 8 }.Sized(216, 216).At(Side.Center)),
        new Column { Spacing = 6, Alignment = Side.Center }.Stretched(new Margins(280, 0, 0, 0)).With(
            view.TextRarity = Labels.Plain("", 36),
            view.UiStatMainValueView = MainStat(),
            view.TextLevelCaption = Labels.Plain("", 30),
            view.TextDescription = Description()));

    private static Text Description()
    {
        var text = Pieces.Centred(Labels.Plain("", 26, Tone.Faint), wraps: true);
        text.MostWidth = 480;
        return text;
    }

    private static UiStatMainValueView MainStat()
    {
        var view = new UiStatMainValueView();
        view.TextNext = Labels.Plain("", 58, Tone.Buy.Dark);
        var next = new Row { Spacing = 14, Alignment = Side.Left }
            .With(Labels.Sign(Signs.ArrowRight, 44, Tone.Buy.Dark), view.TextNext);
        view.RootNext = next.Object;
        return view.Fitting().And(new Row { Spacing = 14, Alignment = Side.Center }).With(
            view.IconStatDamage = Labels.Sign(Signs.Sword, 64, Tone.Writing).Object,
            view.IconStatHealth = Labels.Sign(Signs.Heart, 64, Tone.Writing).Object,
            view.IconStatSpeed = Labels.Sign(Signs.Bolt, 64, Tone.Writing).Object,
            view.IconStatDefault = Labels.Sign(Signs.Hammer, 64, Tone.Writing).Object,
            view.TextValue = Labels.Plain("", 58), next);
    }

    private static UiSpecialBonusItemView Bonus()
    {
        var view = new UiSpecialBonusItemView { ColorDefault = Tone.Writing, ColorNotAvailable = Tone.Faint };
        view.ImageStatusFrame = new Image(RankPlate).Sized(44, 44).With(Labels.Sign(Signs.Check, 30));
        view.StatusUnlockedRoot = view.ImageStatusFrame.Object;
        var later = Labels.Sign(Signs.Plus, 28, view.ColorNotAvailable);
        view.StatusLockedRoot = later.Object;
        return view.High(50).With(
            view.ImageStatusFrame.At(Side.Left),
            later.At(Side.Left, 8, 0),
            (view.Caption = Labels.Plain("", 30)).Stretched(new Margins(62, 0, 2, 2)));
    }
}
