using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Showcase.Levels;
using Showcase.Widgets;

namespace Showcase.Screens;

public sealed class HomeHud : UiExhibit
{
    private GameData _gameData = null!;
    private UiCastleProgressView _level = null!;
    private UiMissionsView _missions = null!;
    private UiBottomButtonsView _buttons = null!;
    private UiAccentHandView _hand = null!;
    private UiFxView _effects = null!;

    public override string Group => "Screens";

    private CurrencyData Coins => _gameData.GetCurrencyData(GameData.REGULAR_COINS)!;

    private static string Task => Samples.Text("mission_build", Samples.Text("building_caption_BuildingLumberHut"));

    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Gain", () => _level.Slider.FillTo(0.85f, 1));
        yield return new ExhibitStep("Long title", () =>
            _missions.UiMissionActiveView.TextCaption.Value =
                Samples.Text("mission_get_from", Samples.Text("currency_caption_Apple"),
                    Samples.Text("building_caption_BuildingOrchard1")), 0.2f);
        yield return new ExhibitStep("In the making", () =>
        {
            _missions.UiMissionActiveView.UiMissionResourcesView.Object.Active = false;
            _missions.UiMissionActiveView.RootProgress?.Active = false;
            _missions.UiTimerMissionView.Object.Active = true;
            _missions.UiTimerMissionView.UpdateProgress(40, 60);
        }, 0.3f);
        yield return new ExhibitStep("Coins fly", () => _effects.CollectAdvanceAnimation(20,
            Coins.Icon, _missions.UiMissionActiveView.Icon.Rect, _level.Icon.Rect), 0.4f);
        yield return new ExhibitStep("Coins fall out", () => _effects.SpendingAnimation(450,
            Coins.Icon, _missions.UiMissionActiveView.Icon.Transform.Position, complete: null), 0.4f);
        yield return new ExhibitStep("Hand", () =>
        {
            _hand.Object.Active = true;
            _hand.Caption.Value = Samples.Text("feature_shop_invitation");
            _hand.PointTo(_buttons.ButtonShop.Button.Rect);
        }, 1);
        yield return new ExhibitStep("No hand", () => _hand.Object.Active = false);
        yield return new ExhibitStep("Done", () =>
        {
            _missions.FxDoneRoot.Active = true;
            _missions.Animator.Play(UiMissionsView.ActiveMissionDone, () =>
            {
                _missions.UiMissionActiveView.Object.Active = false;
                _missions.UiMissionDoneView.Object.Active = true;
                _missions.Animator.Play(UiMissionsView.MissionRewardNew);
            });
        }, 2);
    }

    protected override void Prepare(Scene scene)
    {
        var home = new HomeView();
        home.Build(scene);
        home.Steps().First(step => step.Name == "Castle").Do();
        var people = new[]
        {
            (Content.Units.Figures.Warden, 0.2f, -3.5f, 176f), (Content.Units.Figures.Porter, 5.4f, -4.4f, 150f),
            (Content.Units.Figures.Buyer, -5.9f, -3.2f, 210f), (Content.Units.Figures.Militia, 3.1f, -1.9f, 180f),
            (Content.Units.Figures.Militia, -3.1f, -1.9f, 180f),
        };
        foreach (var (figure, x, z, turn) in people)
        {
            var body = figure.Build();
            body.Transform.LocalPosition = Content.Levels.HomeIsland.Landscape.OnGround(new(x, z));
            body.Transform.LocalEulerAngles = new(0, turn, 0);
            scene.Add(body);
        }

        _gameData = Samples.GameData;
    }

    protected override SceneComponent CreateContent()
    {
        _level = Samples.View<UiCastleProgressView>();
        _level.TextLevel.Value = "7";
        _level.MaxLevelBar.Active = false;
        _level.MaxLevelRoot.Active = false;
        _level.TextProgress.Value = "40/100";
        _level.Slider.Fill = 0.4f;

        var resources = Samples.View<UiPlayerResourcesView>();
        Fill(resources.CollectionImportantResourceItems.AddItem(), GameData.REGULAR_COINS, 12345);
        foreach (var (id, amount) in new[] { ("Gem", 25), ("Wood", 86), ("Stone", 1250) })
            Fill(resources.CollectionResourceItems.AddItem(), id, amount);
        resources.ButtonOthers.Object.SetFirstSibling();
        resources.TextOthers!.Value = "+12";

        var settings = Samples.View<UiSettingsOpenView>();
        settings.PopulationView.TextCount.Value = "12";
        FillMission();

        _buttons = Samples.View<UiBottomButtonsView>();
        _buttons.ButtonShop.AttentionState.SetState(EAttentionState.Simple, checkState: false);
        _buttons.ButtonTools.AttentionState.SetState(EAttentionState.Simple, checkState: false);
        _buttons.ButtonCastle.TextWaiting!.Value = Samples.Text("ui_lesson_ready", Samples.Text("tech_wood_price"));

        var boost = Samples.View<UiBuffIconView>();
        boost.IconView.Icon.Picture = _gameData.GetIconItems("Axe_Normal");
        boost.IconView.TimerText.Value = "01:12";

        _effects = Samples.View<UiFxView>();
        _hand = Samples.View<UiAccentHandView>();
        _hand.Object.Active = false;

        var goods = Samples.View<UiOfferResourcesButtonView>();
        goods.CurrencyView.Set(_gameData.GetCurrencyData("Apple"), 45);
        goods.Slider.Fill = 0.7f;

        return new Box().Stretched().With(resources, _missions, _level, settings, _buttons, goods, boost,
            Samples.View<UiDailyRewardsButtonView>(), Samples.View<UiRewardedKeepsButtonView>(), _effects, _hand);
    }

    private void FillMission()
    {
        _missions = Samples.View<UiMissionsView>();
        _missions.HintRoot.Active = false;
        _missions.FxRewardRoot.Active = false;
        _missions.FxDoneRoot.Active = false;
        _missions.UiMissionDoneView.TextCaption.Value = Task;
        _missions.UiMissionDoneView.UiCurrencyView.Set(Coins, 60);
        _missions.UiTimerMissionView.Object.Active = false;
        _missions.UiMissionDoneView.Object.Active = false;

        var activeMission = _missions.UiMissionActiveView;
        activeMission.RootIsMock.Active = false;
        activeMission.Icon.Picture = _gameData.GetIcon("BuildingLumberHut");
        activeMission.TextCaption.Value = Task;
        activeMission.TextProgress.Value = "12/20";
        activeMission.Slider.Fill = 0.6f;
        foreach (var (id, amount) in new[] { ("Wood", 8), (GameData.REGULAR_COINS, 120) })
        {
            var need = activeMission.UiMissionResourcesView.CollectionItemMissionResource.AddItem();
            need.UiCurrencyView.Set(_gameData.GetCurrencyData(id), amount);
            need.SearchMark.Object.Active = id != "Wood";
            need.ClaimMark.Object.Active = id == "Wood";
        }
    }

    private void Fill(UiResourceItemView item, string currency, int amount)
    {
        item.ImageIcon.Picture = _gameData.GetCurrencyData(currency)!.Icon;
        item.TextAmount.Value = amount.ToFormatNumber();
    }
}
