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
        [EUpgradeSequenceType.Damage] = Upgrades.Red,
        [EUpgradeSequenceType.Health] = Upgrades.Violet,
        [EUpgradeSequenceType.Speed] = Upgrades.Blue,
        [EUpgradeSequenceType.MaxStack] = Upgrades.Yellow,
        [EUpgradeSequenceType.ObjectsDamageItemTypeAxe] = Upgrades.Green,
        [EUpgradeSequenceType.ObjectsDamageItemTypePickaxe] = Upgrades.Grey,
        [EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod] = Upgrades.Turquoise,
        [EUpgradeSequenceType.ObjectsDamageItemTypeScissors] = Upgrades.Pink,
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
        var cards = Upgrades.Cards();
        view.CollectionCharUpgradeItem = new()
        {
            CollectionTemplate = new("Line", static () => Card().Object),
            CollectionRoot = cards.InRect().Object,
        };
        return view.Stretched().And(view.CollectionCharUpgradeItem).With(
            Fields.List(view.ScrollRect = new ScrollView().With(cards)));
    }

    /// <summary>He shows a straw man what he has learned.</summary>
    private static Image Practice(UiCharUpgradeView view)
    {
        var hero = Figures.Warden.Build().Put(0.36f, 0, 0, -22);
        hero.Components.Add(new Practising());
        Figure.PartOf(hero, Figure.Hand).Components.Add(new MeshRenderer(Gear.Sword[0]));
        var ground = new SceneObject("Practice")
        {
            Children = { Pictures.Put(Barracks.Dummy, -0.54f, 0, 0.3f, -24, 0.8f), hero },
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

    private static UiCharUpgradeItemView Card()
    {
        var view = new UiCharUpgradeItemView
        {
            TextStatOld = Labels.Number("", 34),
            TextStatNew = Labels.Number("", 38),
            TextNeedBuilding = Labels.Bright("", 24),
            TextNeedLevel = Labels.Bright("", 30),
        };
        view.UiTimerSpeedUp = Pieces.RunningOnCard(view);
        var stats = Upgrades.Gain(view.TextStatOld, view.TextStatNew);
        view.StatsRoot = stats.Object;
        var need = Upgrades.Locked(view.TextNeedLevel);
        view.NeedLevel = need.Object;
        var light = Upgrades.Light();
        view.StateClaim = light.Object;
        var (regular, locked) = (
            Upgrades.Face(view.Icon = Pieces.Icon(Upgrades.Picture), view.TextCaption = Labels.Bright("", 28), stats, Pay(view), need,
                view.ButtonClaim = Prices.Pay(Labels.Bright("", 36).Says(view, "general_take")).Stretched(),
                view.MaxLevel = Prices.Done(70).At(Side.Center).Object),
            Upgrades.Face(view.IconLocked = Pieces.Icon(Upgrades.Picture), view.TextCaptionLocked = Labels.Bright("", 28), new Box(),
                Upgrades.Locked(view.TextNeedBuilding)));
        (view.StateRegularRoot, view.StateLockedRoot) = (regular.Object, locked.Object);
        return view.With(
            view.IndicatorGo = Pieces.CardLight(),
            view.Plate = Upgrades.Plate(light,
                regular.With(Upgrades.Level(view.TextLevelNumber = Labels.Number("", 30)), view.UiTimerSpeedUp), locked));
    }

    private static Button Pay(UiCharUpgradeItemView view)
    {
        var price = new Row { Spacing = 8, Alignment = Side.Center };
        view.CollectionCurrencyView = new()
        {
            CollectionTemplate = new("Price", static () => Pieces.Amount(36).Object),
            CollectionRoot = price.InRect().Object,
        };
        return view.ButtonUpgrade = Prices.Pay(price).Stretched().And(view.CollectionCurrencyView);
    }
}
