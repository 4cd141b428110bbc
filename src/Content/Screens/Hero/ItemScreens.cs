using Content.Theme;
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
    private static readonly RoundedBox RankPlate = new() { Radius = 18, Fill = Color.White, Rim = 3, RimColor = Tone.Ink };

    private static readonly RoundedBox RankTile = new()
    {
        Radius = 34,
        Top = Color.White,
        Bottom = Color.White.Shade(0.86f),
        Rim = 5,
        RimColor = Tone.Ink,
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
        var bonuses = new Column { Spacing = 12, Stretches = true };
        view.CollectionSpecialBonusItem = new()
        {
            CollectionTemplate = new("Bonus", static () => Bonus().Object),
            CollectionRoot = bonuses.InRect().Object,
        };
        var price = Panels.Line(14, new Margins(0, 0));
        view.CollectionCurrencyViewUpgrade = Price(price, 32);
        var priceToMax = Panels.Line(10, new Margins(0, 0));
        view.CollectionCurrencyViewUpgradeMax = Price(priceToMax, 24);
        return view.Stretched().And(view.FadeGroup, view.CollectionSpecialBonusItem, view.CollectionCurrencyViewUpgrade,
            view.CollectionCurrencyViewUpgradeMax).With(
            view.ButtonCloseBack = Buttons.Background(),
            Pieces.Purse("RegularCoins", "Token"),
            view.Body = Windows.Middle(view.Caption = Labels.Bright("", 50), view.ButtonClose = Buttons.Close(),
                Portrait(view).Along(Side.Left, 400, new Margins(0, 0, 0, 142)),
                new Box().Stretched(new Margins(428, 4, 0, 142)).With(
                    new Row { Spacing = 18, Alignment = Side.Left }.Along(Side.Top, 96).With(
                        view.UiStatMainValueView = MainStat(),
                        (view.TextDescription = Labels.Paragraph("", 28)).Growing()),
                    bonuses.Stretched(new Margins(0, 0, 108, 0))),
                // The first one stays where it is when others go.
                new Row { Spacing = 16, Alignment = Side.Left }.Along(Side.Bottom, 116).With(
                    view.ButtonEquip = Word(view, "ui_item_equip"),
                    view.ButtonUnEquip = Word(view, "ui_item_unequip"),
                    view.ButtonUpgrade = Buttons.Of(Tone.Buy, Labels.Sign(Signs.ArrowUp, 52), price.Fitting())
                        .Sized(430, 116),
                    view.ButtonUpgradeMaxLvl = Buttons.Of(Tone.Buy, new Column { Alignment = Side.Center }.With(
                        Labels.Bright("", 34).Says(view, "ui_item_max"), priceToMax.Fitting())).Sized(300, 104),
                    TakeApartButton(view))).RectOf());
    }

    private static Button TakeApartButton(UiCharacterItemInfoView view)
    {
        var button = view.ButtonDisassemble = Buttons.WithSign(Tone.Neutral, Signs.Hammer, 104);
        return button.With(QuietRow.Tip(button, null, Glass.Words("", 26).Says(view, "ui_disassemble_button")));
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

    private static Button Word(UiCharacterItemInfoView view, string key) =>
        Buttons.Of(Tone.Neutral, Labels.Bright("", 36).Says(view, key)).Sized(210, 104);

    private static Image Portrait(UiCharacterItemInfoView view)
    {
        view.ImageRarity = new Image(RankTile) { CatchesPointer = false };
        return view.ImageRarity.With(
            new Box().Stretched(new Margins(6, 6, 6, 16)).And(new Mask { Radius = 28 }).With(
                new Rays { Color = Color.White.WithAlpha(0.6f) }.Sized(900, 900).At(Side.Center, 0, 40)),
            (view.TextRarity = Labels.Bright("", 34)).Along(Side.Top, 50, new Margins(20, 20, 22, 0)),
            view.Icon = new Image { CatchesPointer = false, Drop = 12 }.Sized(320, 320).At(Side.Center, 0, 24),
            (view.TextLevelCaption = Labels.Bright("", 42)).Along(Side.Bottom, 56, new Margins(20, 20, 0, 36)));
    }

    private static UiStatMainValueView MainStat()
    {
        var view = new UiStatMainValueView();
        view.TextNext = Labels.Plain("", 62, Tone.Buy.Dark);
        var next = new Row { Spacing = 14, Alignment = Side.Left }.With(Labels.Sign(Signs.ArrowRight, 44, Tone.Buy.Color), view.TextNext);
        view.RootNext = next.Object;
        return view.Sized(410, 96).With(
            view.IconStatDamage = Labels.Sign(Signs.Sword, 88, Tone.Neutral.Color).At(Side.Left).Object,
            view.IconStatHealth = Labels.Sign(Signs.Heart, 88, Tone.Danger.Color).At(Side.Left).Object,
            view.IconStatDefault = Labels.Sign(Signs.Hammer, 88, Tone.Reward.Color).At(Side.Left).Object,
            new Row { Spacing = 14, Alignment = Side.Left }.Stretched(new Margins(104, 0, 0, 0)).With(
                view.TextValue = Labels.Plain("", 62), next));
    }

    private static UiSpecialBonusItemView Bonus()
    {
        var view = new UiSpecialBonusItemView { ColorDefault = Tone.Writing, ColorNotAvailable = Tone.Faint };
        return view.High(98).With(
            new Image(Panels.CardBox).Stretched(),
            (view.ImageStatusFrame = new Image(RankPlate)).Sized(60, 60).At(Side.Left, 18, 3).With(
                view.StatusUnlockedRoot = Labels.Sign(Signs.Check, 40).Object,
                view.StatusLockedRoot = Labels.Sign(Signs.Lock, 40).Object),
            (view.Caption = Labels.Plain("", 34)).Stretched(new Margins(98, 24, 4, 10)));
    }
}
