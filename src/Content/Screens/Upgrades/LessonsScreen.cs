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
    /// <summary>With them three levels of the castle fill the window.</summary>
    private const float HeadingHeight = 38, Height = 211, Gap = 3;

    /// <summary>The thing has the left part of its card.</summary>
    private const float Picture = 156;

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
        var levels = new Column { Spacing = Gap, Stretches = true };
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
        // A single one has the whole line.
        var cards = new Row { Spacing = Upgrades.Gap, Stretches = true };
        view.CollectionUiItemCastleUpgradesCastle = new()
        {
            CollectionTemplate = new("Technology", static () => Card().Object),
            CollectionRoot = cards.InRect().Object,
        };
        return view.High(HeadingHeight + Height).And(view.ZindleAnimator, view.CollectionUiItemCastleUpgradesCastle).With(
            view.StateRegularRoot = Lists.Heading(view.TextCaptionHeaderRegular).Along(Side.Top, HeadingHeight).Object,
            view.StateLockedRoot = Lists.Heading(view.TextCaptionHeaderLocked, isLocked: true)
                .Along(Side.Top, HeadingHeight).Object,
            cards.Along(Side.Bottom, Height));
    }

    private static UiItemCastleUpgradesCastle Card()
    {
        var view = new UiItemCastleUpgradesCastle
        {
            ZindleAnimator = Motions.Entry(),
            CurrencyViewUpgradesPrice = Pieces.Amount(36),
        };
        view.UiTimerSpeedUp = Pieces.RunningOnCard(view);
        var description = Upgrades.Effect(view.TextDescription = Labels.Plain("", 26)).Stretched(new Margins(0, 0, 30, 0));
        view.DescriptionRoot = description.Object;
        var light = Upgrades.Light().At(Side.Left, Side.Center, 10 + Picture / 2, 4);
        view.StateDone = light.Object;
        var (regular, locked) = (
            Face(view.Icon = Pieces.Icon(Picture), view.TextName = Labels.Bright("", 32), description, Pay(view),
                view.ButtonClaim = Prices.Pay(Labels.Bright("", 36).Says(view, "general_take")).Stretched()),
            Face(view.IconLocked = Pieces.Icon(Picture), view.TextNameLocked = Labels.Bright("", 32), new Box(),
                Upgrades.Locked()));
        // It has the room of the missing effect.
        view.TextNameLocked.Along(Side.Top, 40, new Margins(12, 12, 42, 0));
        (view.StateRegularRoot, view.StateLockedRoot) = (regular.Object, locked.Object);
        return view.Growing().And(view.ZindleAnimator).With(
            view.IndicatorGo = Pieces.CardLight(),
            view.Plate = Upgrades.BarePlate(light, regular.With(view.UiTimerSpeedUp), locked));
    }

    /// <summary>The words and the price stand beside the thing.</summary>
    private static Box Face(Image icon, Text name, UiPart effect, params ReadOnlySpan<UiPart> actions)
    {
        var face = Upgrades.Face(icon, name, effect, actions).Stretched(new Margins(Picture + 10, 4, -3, -6));
        icon.At(Side.Left, -Picture, 4);
        return face;
    }

    private static Button Pay(UiItemCastleUpgradesCastle view)
    {
        var waits = Badges.Waiting().At(Side.TopRight, Side.Center, -12, -8);
        view.ButtonLocked = waits.Object;
        return view.ButtonUpgrade = Prices.Pay(view.CurrencyViewUpgradesPrice).Stretched().With(waits);
    }
}
