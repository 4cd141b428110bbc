/*
 * Builds the upgrade window of a barracks, with a live scene of the squad on a hill behind the
 * controls. Barracks creates the view and hands it to the helpers, which fill in more of its
 * fields as they build their part of the layout. Its returned tree therefore isn't the only
 * result: a helper that is left out also leaves its fields unset. Stars and prices come from
 * templates that the collections use for their items.
 */
using Content.Models;
using Content.Theme;
using Game.Goods;
using Game.UiViews;

namespace Content.Screens;

/// <summary>The window of a barracks: its squad in front of the world, and the buttons for upgrades.</summary>
internal static class BarracksScreen
{
    /// <summary>Distance from the lower edge of the image to the grass, in world units.</summary>
    private const float GroundHeight = 1.1f;

    /// <summary>Size of the hill. The largest squad fits on it.</summary>
    private static readonly Vector3 Hill = new(4.2f, 2.2f, 2.9f);

    /// <summary>Position of the first soldier, relative to the top of the hill.</summary>
    private static readonly Vector3 FirstSoldier = new(0, 0, 0.9f);

    /// <summary>
    /// All the upgrade buttons, the completion mark and the condition share one row. The eight
    /// buttons alone are 3590 units wide, so the row relies on just a few of them being shown at a
    /// time.
    /// </summary>
    public static UiBarracksUpgradeView Barracks()
    {
        var view = new UiBarracksUpgradeView
        {
            FadeGroup = new FadeGroup(),
            CollectionStars = new() { CollectionTemplate = new("Star", Star) },
        };
        // The close button is created inside the focus scope, as its cancel action, and placed two
        // lines further on. That works because the scope is evaluated first.
        var body = new Box().Stretched().And(new FocusScope { Cancel = view.ButtonClose = Buttons.Close() }).With(
            Panels.Ribbon(Tone.Neutral, 620, view.TextCaption = Labels.Bright("", 50)).At(Side.Top, 0, -96),
            view.ButtonClose.At(Side.Top, 400, -100),
            Strength(view).At(Side.Bottom, 0, 176),
            new Row { Spacing = 24, Alignment = Side.Center }.Along(Side.Bottom, 120, new Margins(0, 0, 0, 36)).With(
                view.ButtonUpgrade = PriceButton(Tone.Buy, 560),
                view.ButtonUpgradeHugeNormal = PriceButton(Tone.Buy, 760),
                view.ButtonUpgradeHuge = PriceButton(Tone.Buy, 900),
                view.ButtonMissing = Elements.MissingButton(34).Sized(330, 120),
                view.ButtonUpgradeFree = Elements.AdButton(view, 50).Sized(270, 120),
                view.ButtonUpgradeTickets = Elements.TicketButton(50, Labels.Number("1", 46)).Sized(170, 120),
                view.ButtonUpgradeFreeCoins = Elements.AdButton(48, Coins(out var watchAmount)).Sized(240, 120),
                view.ButtonUpgradeTicketCoins = Elements.TicketExchangeButton(48, Coins(out var ticketAmount)).Sized(360, 120),
                view.MaxRankRoot = Panels.Row(18, 0).Fitting().With(
                    Prices.CheckMark(), Labels.Bright("", 40).Localized(view, "ui_barracks_complete")).Object,
                view.MaxLvlRoot = Condition(view).Object));
        // The out variables are only set once the row above has been built, so this has to follow
        // it. The amount for the advertisement comes first, then the one for the tickets.
        view.CurrencyViewCoins = [watchAmount, ticketAmount];
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            Squad(view),
            Elements.Balance(),
            view.Body = body.RectOf());
    }

    private static Image Squad(UiBarracksUpgradeView view)
    {
        var squad = new SceneObject("Squad");
        // The squad's origin is the first soldier's place, at the same height as the base of the
        // hill. Both use GroundHeight and have to be moved together.
        squad.Transform.LocalPosition = FirstSoldier with { Y = GroundHeight };
        view.SpawnPointSquad = squad.Transform;
        // Positions come in relative to the first soldier, but the hill is measured from its own
        // centre. The offset is added for the lookup and taken off again: (1, 0, -1) is looked up
        // at (1, 0, -0.1).
        view.OnGround = static position => PersonScenes.OnKnoll(position + FirstSoldier, Hill) - FirstSoldier;
        var stage = new LiveStage(static () =>
        [
            Pictures.Put(PersonScenes.Knoll(Hill), y: GroundHeight),
            Pictures.Put(PersonScenes.CapturedFlag, -1.9f, GroundHeight, -1.2f, size: 0.5f),
            Pictures.Put(PersonScenes.CapturedFlag, 1.9f, GroundHeight, -1.2f, size: 0.5f),
        ], squad);
        return PersonScenes.Wide(stage, new Vector2(7.26f, 3.5f));
    }

    /// <summary>
    /// It sits at 176 from the lower edge, 20 above the button row, which ends at 36 + 120 = 156.
    /// </summary>
    private static Row Strength(UiBarracksUpgradeView view) =>
        new Row { Spacing = 22, Alignment = Side.Center }.Fitting().With(
        new Row { Spacing = 2, Alignment = Side.Center }.Fitting().And(view.CollectionStars),
        Panels.Shade().High(72).And(Panels.Row(16, new Margins(22, 26, 0, 0))).Fitting(Axes.Horizontal).With(
            Labels.Icon(UiIcons.Swords, 54, Tone.Reward.Color), view.TextSquadPower = Labels.Number("", 44), NextPower(view)));

    private static Row NextPower(UiBarracksUpgradeView view)
    {
        view.TextNextPower = Labels.Number("", 48);
        view.TextNextPower.Color = Tone.Buy.Light;
        var row = new Row { Spacing = 16, Alignment = Side.Center }.Fitting()
            .With(Labels.Icon(UiIcons.ArrowRight, 52, Tone.Buy.Light), view.TextNextPower);
        // The arrow and the number share this root, so that they can be switched together.
        view.RootNextPower = row.Object;
        return row;
    }

    private static SceneObject Star()
    {
        var star = ModelIcons.Of(Goods.StarBadge);
        var openedStar = new Box().Stretched().And(Motions.Pop()).With(Pictures.WithShadow(star, 84));
        var nextStar = Cells.Silhouette(96, star);
        // Both states lie on top of each other in one cell of 84. The silhouette is made with 96
        // from the same picture, a little larger than the opened star.
        return new UiGradeItemView { StateOpened = openedStar.Object, StateNext = nextStar.Object }.Sized(84, 84)
            .With(openedStar, nextStar).Object;
    }

    /// <summary>
    /// The width is chosen by the caller to suit the number of prices, which the collection adds to
    /// the row inside the button. The button fills the view, so only the view has a size.
    /// </summary>
    private static UiPriceButton PriceButton(Tone tone, float width)
    {
        var view = new UiPriceButton
        {
            CollectionPrice = new() { CollectionTemplate = new("Price", static () => Elements.Amount(44).Object) },
        };
        return view.Sized(width, 120).With(view.Button = Buttons.Of(tone, Labels.Icon(UiIcons.ArrowUp, 60),
            new Row { Spacing = 26, Alignment = Side.Center }.Fitting().And(view.CollectionPrice)).Stretched().AsDefault());
    }

    /// <summary>
    /// Returns the same amount twice: as the result, to be put into a button, and through the out
    /// parameter, so that the window can list it in CurrencyViewCoins.
    /// </summary>
    private static UiCurrencyView Coins(out UiCurrencyView gain)
    {
        gain = Elements.Amount(38);
        return gain;
    }

    private static UiConditionBarracksView Condition(UiBarracksUpgradeView window)
    {
        var view = new UiConditionBarracksView();
        // The window gets its reference here, while the caller only stores the object as
        // MaxLvlRoot.
        window.UiConditionBarracksView = view;
        // The number is a sibling of the star and not its child, so hiding RootIconLevelStar
        // leaves the number as it is.
        return view.Fitting().And(Panels.Row(14, 0)).With(
            Labels.Icon(UiIcons.Lock, 56),
            view.TextCaption = Labels.Bright("", 38),
            new Box().Sized(90, 90).With(
                view.RootIconLevelStar = Labels.Icon(ModelIcons.Of(Goods.StarBadge), 90).Object,
                view.TextLevelNumber = Labels.Number("", 42).Stretched()));
    }
}
