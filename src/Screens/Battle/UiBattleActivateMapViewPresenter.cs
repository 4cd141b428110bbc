using Engine.Loop;
using Engine.Scenes;
using Game.Controllers.Ads;
using Game.Controllers.Currencies;
using Game.Controllers.Levels;
using Game.Dao;
using Game.Providers;
using Game.Services.Players;
using Game.Settings;
using Game.Settings.Tables;
using Game.Signals;
using Libs.OpenUI;
using ProjectContext;
using R3;
using Utils;

namespace Game.UiViews;

/// <inheritdoc cref="IUiBattleActivateMapViewPresenter"/>
public sealed class UiBattleActivateMapViewPresenter(ArmyTransfer armyTransfer, IGameDataController gameDataController,
    IUiCharactersIndicatorViewPresenter indicators, ISceneController sceneController, IInputProvider inputProvider,
    GameData gameData, ICurrencyController currencyController, IPlayerService playerService, IAdController adController)
    : UiWindowPresenter<UiBattleActivateMapView>, IUiBattleActivateMapViewPresenter
{
    private readonly Subject<Unit> _onBattleActivateMap = new();
    private RewardChoice _energy = null!;
    private TimedCall? _refresh;
    private IDisposable? _hiddenInput;
    private bool _hasOffered;

    public Observable<Unit> OnBattleActivateMap => _onBattleActivateMap;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        _energy = new RewardChoice(new RewardOffer(AdPlacement.AdRewardedGetEnergy, adController, _signalBus),
            currencyController, _view.ButtonReward, _view.ButtonTickets, AddEnergy)
        { Repeats = true };
        _view.ButtonBattleActivateMap.Clicked.Subscribe(_ => BattleActivateMap()).AddTo(Disposables);
        _view.ButtonClose.Clicked.Subscribe(_ => Close()).AddTo(Disposables);
        _view.HomeBtn.Clicked.Subscribe(_ => Close()).AddTo(Disposables);
    }

    public void Open()
    {
        indicators.Hide();
        _hiddenInput ??= inputProvider.HideInput();
        ShowIsland(sceneController.CurrentLevelIndex);
        _hasOffered = false;
        _view.HomeBtn.Object.Active = sceneController.IsTravelLevel;
        _view.ButtonClose.Object.Active = !sceneController.IsTravelLevel;
        _view.ButtonBattleActivateMap.Interactable = true;
        ShowPrices();
        UpdateUi();
        ShowWithAnimation();
        _refresh?.Kill();
        _refresh = _view.Loop.Timers.Every(1, UpdateUi, unscaled: true).EndWith(_view);
    }

    public void ShowMapExpandBorder(int levelIndex, bool isWin, Action? complete)
    {
        // The first islands lead home by themselves; later the player may sail on at once.
        if (isWin && !gameData.mapAutoClose && gameData.autoCloseMapFirstNIslands < levelIndex + 1)
            Open();
        else
            complete?.Invoke();
    }

    private void ShowIsland(int index)
    {
        var islands = gameData.GetDataBase<IslandsData>();
        _view.IslandPicture.Picture = gameData.GetIcon("Castle");
        _view.TextIsland.Value = $"{Translate("general_level_enemy")} {index + 1}";
        _view.IslandPicture.Greyness = islands.GetCastleIsHard(index) ? 1 : 0;
        _view.StarsView.SetStarsCount(gameDataController.CurrentGameData.CompleteLevelStarsCount.GetValueOrDefault(index),
            _signalBus, null, showAnimation: false);
    }

    private void ShowPrices()
    {
        var energy = currencyController.GetBattleEnergyCurrencyData();
        _view.UiResourceItemEnergyView.ImageIcon.Picture = energy?.Icon;
        _view.UiCurrencyViewBattleCost.Set(energy?.Icon, $"{gameData.battleEnergyBattleCost}");
        foreach (var gain in new[] { _view.UiCurrencyViewButtonReward, _view.UiCurrencyViewButtonTicket })
            gain.Set(energy?.Icon, $"+{gameData.battleEnergyRewardAddEnergy}");
    }

    private void UpdateUi()
    {
        var item = _view.UiResourceItemEnergyView;
        item.TextAmount.Value = $"{playerService.GetBattleEnergy(out var most, out var left)}/{most}";
        item.TextCaptionTimerReset.Object.Active = left > 0;
        item.TextCaptionTimerReset.Value = left.ToHmsString();
        var (hasEnergy, hasTickets) = (playerService.HasBattleEnergyForBattle, currencyController.HasTickets());
        _view.ButtonBattleActivateMap.Object.Active = hasEnergy;
        _view.ButtonTickets.Object.Active = !hasEnergy && hasTickets;
        _view.ButtonReward.Object.Active = !hasEnergy && !hasTickets;
        if (hasEnergy || _hasOffered)
            return;
        _hasOffered = true;
        _energy.Begin();
    }

    private void AddEnergy(bool isEarned)
    {
        if (isEarned)
            playerService.AddRewardBattleEnergy();
        UpdateUi();
    }

    private void BattleActivateMap()
    {
        if (!playerService.HasBattleEnergyForBattle || !_view.ButtonBattleActivateMap.Interactable)
            return;
        _view.ButtonBattleActivateMap.Interactable = false;
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialAttackMap));
        _onBattleActivateMap.OnNext(Unit.Default);
        if (!sceneController.IsTravelLevel)
            armyTransfer.Write();
        SendButton("attack");
        sceneController.LoadTravelLevel(sceneController.CurrentLevelIndex);
    }

    private void Close()
    {
        _refresh?.Kill();
        if (sceneController.IsTravelLevel)
        {
            SendButton("home");
            sceneController.LoadGameLevel();
            return;
        }

        HideWithAnimation();
        _hiddenInput?.Dispose();
        _hiddenInput = null;
        indicators.Show();
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialMapClose));
    }

    private void SendButton(string name) => _signalBus.Fire(new SignalAnalyticsCustomSend("map_buttons_pressed",
        new Dictionary<string, object>
        {
            ["island_index"] = sceneController.LastLevelIndex,
            ["island_name"] = sceneController.GetLastLevelName,
            ["button_name"] = name,
        }));
}
