using Content.Models;
using Content.Theme;
using Content.Units;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.UiViews;
using Game.Upgrades;

namespace Content.Screens;

/// <summary>What the hero can learn to do better.</summary>
internal static class TrainingScreen
{
    private static readonly Dictionary<EUpgradeSequenceType, Color> Colors = new()
    {
        [EUpgradeSequenceType.Damage] = Color.Hex("#EE8577"),
        [EUpgradeSequenceType.Health] = Color.Hex("#B79BE8"),
        [EUpgradeSequenceType.Speed] = Color.Hex("#5AA9E6"),
        [EUpgradeSequenceType.MaxStack] = Color.Hex("#F2C14E"),
        [EUpgradeSequenceType.ObjectsDamageItemTypeAxe] = Color.Hex("#7BC47F"),
        [EUpgradeSequenceType.ObjectsDamageItemTypePickaxe] = Color.Hex("#9AB0C4"),
        [EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod] = Color.Hex("#6CC5C1"),
        [EUpgradeSequenceType.ObjectsDamageItemTypeScissors] = Color.Hex("#F0A7C0"),
    };

    public static UiUpgradesSkillsView Training()
    {
        var view = new UiUpgradesSkillsView
        {
            FadeGroup = new FadeGroup { IsOnePicture = true },
            UiCharUpgradeView = Lines(),
        };
        return view.Stretched().And(view.FadeGroup).With(
            view.ButtonCloseBack = Buttons.Background(),
            Practice(view.UiCharUpgradeView),
            view.UiCurrenciesShowView = Pieces.Purse(),
            view.Body = Windows.Beside(Labels.Bright("", 50).Says(view, "ui_training"), view.ButtonClose = Buttons.Close(), [],
                view.UiCharUpgradeView).RectOf());
    }

    private static UiCharUpgradeView Lines()
    {
        var view = new UiCharUpgradeView { Colors = Colors };
        var offers = new Offers();
        var cards = new Column { Spacing = 12, Stretches = true, Padding = new Margins(22, 8, 14, 24) };
        view.CollectionCharUpgradeItem = new()
        {
            CollectionTemplate = new("Line", () => Card(offers).Object),
            CollectionRoot = cards.InRect().Object,
        };
        return view.Stretched().And(view.CollectionCharUpgradeItem).With(
            Lists.Scrolling(view.ScrollRect = new ScrollView().With(cards)).Stretched());
    }

    /// <summary>He shows a straw man what he has learned.</summary>
    private static Image Practice(UiCharUpgradeView view)
    {
        var hero = Figures.Warden.Build().Put(0.3f, 0, 0, -22);
        hero.Components.Add(new Practising());
        Figure.PartOf(hero, Figure.Hand).Components.Add(new MeshRenderer(Gear.Sword[0]));
        var ground = new SceneObject("Practice")
        {
            Children = { Pictures.Put(Barracks.Dummy, -0.62f, 0, 0.34f, -24, 0.8f), hero },
        };
        return Stages.Before(ground).And(new HeroPicture(figure => figure.Dress(hero))).With(
            new Column { Spacing = 12, Alignment = Side.Bottom }.Fitting().At(Side.Bottom, -60, 30).With(
                view.ButtonReward = Pieces.Watch(44, Labels.Bright("", 32).Says(view, "ui_rest"), view.CurrencyView = Pieces.Amount(36))
                    .Sized(340, Prices.Height),
                view.ButtonTickets = Pieces.UseTicket(48, view.CurrencyViewTickets = Pieces.Amount(40)).Sized(340, Prices.Height)));
    }

    /// <summary>A blow now and then.</summary>
    private sealed class Practising : SceneComponent
    {
        private const float Pause = 1.9f;

        private float _rest;

        protected override void OnUpdate()
        {
            _rest -= Clock.Delta;
            if (_rest > 0)
                return;
            _rest = Pause;
            Get<StateAnimator>()!.SetTrigger("strike");
        }
    }

    private static UiCharUpgradeItemView Card(Offers offers)
    {
        var view = new UiCharUpgradeItemView
        {
            UiTimerSpeedUp = Pieces.RunningOnCard(),
            Icon = Pieces.Icon(80),
            IconLocked = Pieces.Icon(60),
            TextCaption = Labels.Plain("", 32),
            TextCaptionLocked = Labels.Plain("", 28),
            TextNeedBuilding = Labels.Plain("", 26),
            TextLevelNumber = Labels.Number("", 36),
            TextStatOld = Labels.Plain("", 40),
            TextStatNew = Labels.Plain("", 44, Tone.Buy.Dark),
        };
        var stats = Upgrades.Gain(view.TextStatOld, view.TextStatNew).Stretched();
        view.StatsRoot = stats.Object;
        var icon = Upgrades.Shining(view.Icon, out var light);
        view.StateClaim = light;
        return view.And(new Column { Stretches = true }).With(
            (view.IndicatorGo = Pieces.CardLight()).Free(),
            view.StateRegularRoot = new Box().High(Upgrades.CardHeight).With(
                Upgrades.Card(view.Plate = Upgrades.Plate(icon, view.TextLevelNumber), view.TextCaption, stats,
                    Pay(view, offers), Need(view),
                    view.ButtonClaim = Prices.Pay(Labels.Bright("", 38).Says(view, "general_take")).Stretched(),
                    view.MaxLevel = Prices.Done().At(Side.Center).Object).Stretched(),
                view.UiTimerSpeedUp).Object,
            view.StateLockedRoot = Upgrades.Locked(view.IconLocked, view.TextCaptionLocked, view.TextNeedBuilding).Object);
    }

    private static Button Pay(UiCharUpgradeItemView view, Offers offers)
    {
        var price = new Row { Spacing = 18, Alignment = Side.Center };
        view.CollectionCurrencyView = new()
        {
            CollectionTemplate = new("Price", () => Pieces.Amount(40).Object),
            CollectionRoot = price.InRect().Object,
        };
        return view.ButtonUpgrade = offers.Add(Prices.Pay(price)).Stretched().And(view.CollectionCurrencyView);
    }

    private static Image Need(UiCharUpgradeItemView view)
    {
        var need = Panels.Shade(Labels.Sign(Signs.Lock, 46).At(Side.Left, 20, 0),
            (view.TextNeedLevel = Labels.Bright("", 34)).Stretched(new Margins(70, 16, 4, 4))).Stretched();
        view.NeedLevel = need.Object;
        return need;
    }
}
