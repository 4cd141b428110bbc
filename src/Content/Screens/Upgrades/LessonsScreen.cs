using Content.Models;
using Content.Theme;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;

namespace Content.Screens;

/// <summary>What can be learned at the castle, by the level of the castle.</summary>
internal static class LessonsScreen
{
    public static UiUpgradesCastleView Lessons()
    {
        var view = new UiUpgradesCastleView
        {
            FadeGroup = new FadeGroup { IsOnePicture = true },
            UiTabProductsView = new UiTabProductsView().Stretched(),
            UiTabBuildingsView = Technologies(),
        };
        var window = Windows.Beside(view.TextCaption = Labels.Bright("", 50), view.ButtonClose = Buttons.Close(),
            [
                new Page(Portraits.Of(Castle.Keep, 4), view.UiTabBuildingsView),
                new Page(Portraits.Of(Goods.Wood), view.UiTabProductsView) { IsHiddenWhileLocked = true },
            ],
            view.UiTabBuildingsView, view.UiTabProductsView);
        view.ToggleGroup = window.Object;
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            School,
            view.UiCurrenciesShowView = Pieces.Purse("Crown", "RegularCoins", "Gem"),
            view.Body = window.RectOf());
    }

    public static Image School => Stages.Aloft(static () =>
    [
        Pictures.Put(Castle.Keep[4]), Pictures.Put(Stages.Holm(6.2f)),
        Pictures.Put(Trees.Pine[0], -4.6f, 0, 2.2f, size: 1.1f), Pictures.Put(Trees.Oak[0], 4.7f, 0, 1.6f, 40),
    ]);

    private static UiTabBuildingsView Technologies()
    {
        var view = new UiTabBuildingsView();
        var offers = new Offers();
        var list = new Column { Spacing = 16, Stretches = true, Padding = new Margins(22, 8, 14, 24) };
        view.CollectionUiItemCastleUpgradesHeader = new()
        {
            CollectionTemplate = new("Castle level", () => Heading(offers).Object),
            CollectionRoot = list.InRect().Object,
        };
        return view.Stretched().And(view.CollectionUiItemCastleUpgradesHeader).With(
            Lists.Scrolling(view.ScrollRect = new ScrollView().With(list)).Stretched());
    }

    private static UiItemCastleUpgradesHeader Heading(Offers offers)
    {
        var view = new UiItemCastleUpgradesHeader { ZindleAnimator = Motions.Entry() };
        var cards = new Column { Spacing = 12, Stretches = true };
        view.CollectionUiItemCastleUpgradesCastle = new()
        {
            CollectionTemplate = new("Technology", () => Card(offers).Object),
            CollectionRoot = cards.InRect().Object,
        };
        view.TextCaptionHeaderRegular = Labels.Plain("", 30);
        view.TextCaptionHeaderLocked = Labels.Plain("", 30);
        return view.And(new Column { Spacing = 8, Stretches = true }, view.ZindleAnimator,
            view.CollectionUiItemCastleUpgradesCastle).With(
            new Box().High(56).With(
                view.StateRegularRoot = Lists.Heading(view.TextCaptionHeaderRegular).Stretched().Object,
                view.StateLockedRoot = Lists.Heading(view.TextCaptionHeaderLocked, isLocked: true).Stretched().Object),
            cards);
    }

    private static UiItemCastleUpgradesCastle Card(Offers offers)
    {
        var view = new UiItemCastleUpgradesCastle
        {
            ZindleAnimator = Motions.Entry(),
            UiTimerSpeedUp = Pieces.RunningOnCard(),
            TextDescription = Labels.Plain("", 24),
            TextName = Labels.Plain("", 32),
            TextNameLocked = Labels.Plain("", 28),
            Icon = Pieces.Icon(92),
            IconLocked = Pieces.Icon(60),
            CurrencyViewUpgradesPrice = Pieces.Amount(40),
        };
        var description = Upgrades.Effect(view.TextDescription).Stretched();
        view.DescriptionRoot = description.Object;
        var icon = Upgrades.Shining(view.Icon, out var light);
        view.StateDone = light;
        return view.And(new Column { Stretches = true }, view.ZindleAnimator).With(
            (view.IndicatorGo = Pieces.CardLight()).Free(),
            view.StateRegularRoot = new Box().High(Upgrades.CardHeight).With(
                Upgrades.Card(view.Plate = Upgrades.Plate(icon), view.TextName, description,
                    Pay(view, offers),
                    view.ButtonClaim = Prices.Pay(Labels.Bright("", 38).Says(view, "general_take")).Stretched()).Stretched(),
                view.UiTimerSpeedUp).Object,
            view.StateLockedRoot = Upgrades.Locked(view.IconLocked, view.TextNameLocked).Object);
    }

    private static Button Pay(UiItemCastleUpgradesCastle view, Offers offers)
    {
        view.ButtonUpgrade = offers.Add(Prices.Pay(view.CurrencyViewUpgradesPrice)).Stretched();
        var isLocked = Buttons.NotYet(Signs.Clock).Stretched(-3);
        view.ButtonLocked = isLocked.Object;
        return view.ButtonUpgrade.With(isLocked);
    }
}
