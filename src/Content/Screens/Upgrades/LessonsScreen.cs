using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Scenes;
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
                new Page(Portraits.Of(Castle.Keep, 4), view.UiTabBuildingsView) { HasTab = false },
                new Page(Portraits.Of(Goods.Wood), view.UiTabProductsView) { HasTab = false },
            ],
            view.UiTabBuildingsView, view.UiTabProductsView);
        view.ToggleGroup = window.Object;
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            School,
            view.UiCurrenciesShowView = Pieces.Purse("Crown", "RegularCoins", "Gem"),
            view.Body = window.RectOf());
    }

    public static Image School => Stages.Before(new SceneObject("School")
    {
        Children = { Pictures.Put(Castle.Keep[4], z: -1), Townsfolk.Merchants[1].Build().Put(1.3f, 0, 4.4f, -6, 1.5f) },
    }, 5);

    private static UiTabBuildingsView Technologies()
    {
        var view = new UiTabBuildingsView();
        var levels = Upgrades.Pairs();
        view.CollectionUiItemCastleUpgradesHeader = new()
        {
            CollectionTemplate = new("Castle level", static () => Level().Object),
            CollectionRoot = levels.InRect().Object,
        };
        return view.Stretched().And(view.CollectionUiItemCastleUpgradesHeader).With(
            Fields.List(view.ScrollRect = new ScrollView { EndsBetweenLines = false }.With(levels)));
    }

    private static UiItemCastleUpgradesHeader Level()
    {
        var view = new UiItemCastleUpgradesHeader { ZindleAnimator = Motions.Entry() };
        view.TextCaptionHeaderRegular = Labels.Plain("", 30);
        view.TextCaptionHeaderLocked = Labels.Plain("", 30);
        var cards = new Row { Spacing = Upgrades.Gap, Alignment = Side.Center };
        view.CollectionUiItemCastleUpgradesCastle = new()
        {
            CollectionTemplate = new("Technology", static () => Card().Object),
            CollectionRoot = cards.InRect().Object,
        };
        return view.And(view.ZindleAnimator, view.CollectionUiItemCastleUpgradesCastle).With(
            view.StateRegularRoot = Lists.Heading(view.TextCaptionHeaderRegular).Along(Side.Top, Upgrades.HeadingHeight).Object,
            view.StateLockedRoot = Lists.Heading(view.TextCaptionHeaderLocked, isLocked: true)
                .Along(Side.Top, Upgrades.HeadingHeight).Object,
            cards.Along(Side.Bottom, Upgrades.Height));
    }

    private static UiItemCastleUpgradesCastle Card()
    {
        var view = new UiItemCastleUpgradesCastle
        {
            ZindleAnimator = Motions.Entry(),
            CurrencyViewUpgradesPrice = Pieces.Amount(36),
        };
        view.UiTimerSpeedUp = Pieces.RunningOnCard(view);
        var description = Upgrades.Effect(view.TextDescription = Labels.Plain("", 24)).Stretched();
        view.DescriptionRoot = description.Object;
        var light = Upgrades.Light();
        view.StateDone = light.Object;
        var (regular, locked) = (
            Upgrades.Face(view.Icon = Pieces.Icon(118), view.TextName = Labels.Bright("", 28), description, Pay(view),
                view.ButtonClaim = Prices.Pay(Labels.Bright("", 36).Says(view, "general_take")).Stretched()),
            Upgrades.Face(view.IconLocked = Pieces.Icon(118), view.TextNameLocked = Labels.Bright("", 28), new Box(),
                Upgrades.Locked()));
        (view.StateRegularRoot, view.StateLockedRoot) = (regular.Object, locked.Object);
        return view.Sized(Upgrades.Width, Upgrades.Height).And(view.ZindleAnimator).With(
            view.IndicatorGo = Pieces.CardLight(),
            view.Plate = Upgrades.Plate(light, regular.With(view.UiTimerSpeedUp), locked));
    }

    private static Button Pay(UiItemCastleUpgradesCastle view)
    {
        var waits = Badges.Waiting().At(Side.TopRight, Side.Center, -12, -8);
        view.ButtonLocked = waits.Object;
        return view.ButtonUpgrade = Prices.Pay(view.CurrencyViewUpgradesPrice).Stretched().With(waits);
    }
}
