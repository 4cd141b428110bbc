using Game.App;
using Game.Battle;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.Upgrades;
using Game.World;
using R3;
using Utils;

namespace Game.UiViews;

/// <inheritdoc cref="IUiBattleActivateMapViewPresenter"/>
public sealed class UiBattleActivateMapViewPresenter(
    ArmyTransfer armyTransfer,
    UiMap2DViewPresenter map,
    DepartureScene departure,
    IUiCharactersIndicatorViewPresenter indicators,
    ISceneController sceneController,
    IInputProvider inputProvider,
    GameData gameData,
    ICurrencyController currencyController,
    IPlayerService playerService,
    IAdController adController,
    ICharactersController charactersController,
    HeroUpgrades training,
    ArmyAdvice advice,
    IGameDataController saves)
    : UiWindowPresenter<UiBattleActivateMapView>, IUiBattleActivateMapViewPresenter
{
    /// <summary>
    /// Fraction of the recommended army strength below which the player is warned. Weaker armies lose however well they are
    /// led.
    /// </summary>
    private const float MinPowerFraction = 0.75f;

    private readonly Subject<Unit> _onBattleActivateMap = new();
    private readonly Subject<Unit> _onStay = new();
    private RewardButtons _energy = null!;
    private TimedCall? _refresh;
    private IDisposable? _hiddenInput;
    private bool _hasOffered;

    public Observable<Unit> OnBattleActivateMap => _onBattleActivateMap;

    /// <summary>Raised when the player has closed the map without travelling.</summary>
    public Observable<Unit> OnStay => _onStay;

    /// <summary>Total strength of the hero and the soldiers that accompany him.</summary>
    public float ArmyPower =>
        armyTransfer.Soldiers().Sum(id => gameData.GetCharactersTemplateById(id)?.Sample.CharacterData?.SquadPower ?? 0)
        + (charactersController.PlayerMain is { } hero && hero.Exists() ? hero.SquadPower : 0);

    public override void Initialize()
    {
        base.Initialize();
        _energy = new RewardButtons(new RewardOffer(AdPlacement.AdRewardedGetEnergy, adController, _signalBus),
            currencyController, _view.ButtonReward, _view.ButtonTickets, AddEnergy)
        { IsReusable = true };
        On(_view.ButtonBattleActivateMap, BattleActivateMap);
        On(_view.ButtonClose, Close);
        On(_view.HomeBtn, Close);
        map.OnBattleActivateMap.Subscribe(_ => BattleActivateMap()).AddTo(Disposables);
    }

    public void Open()
    {
        indicators.Hide();
        if (!gameData.IsMapEnabled)
        {
            Depart();
            return;
        }

        _hiddenInput ??= inputProvider.HideInput();
        map.Open(sceneController.CurrentLevelIndex);
        ShowControls();
    }

    public void ShowMapExpandBorder(int levelIndex, bool isWin, Action? complete)
    {
        indicators.Hide();
        if (!isWin || !gameData.IsMapEnabled)
        {
            complete?.Invoke();
            return;
        }

        // After the first islands, the game returns to the town automatically. Later the player can travel on directly.
        var leadsHome = gameData.mapAutoClose || gameData.autoCloseMapFirstNIslands >= levelIndex + 1;
        map.Open(levelIndex);
        map.ShowMapExpandBorder(levelIndex, () =>
        {
            if (leadsHome)
            {
                complete?.Invoke();
                return;
            }

            map.SetCastleAttackState(sceneController.CurrentLevelIndex, show: true);
            ShowControls();
        });
    }

    /// <summary>Shows the details of the next island, and the buttons.</summary>
    private void ShowControls()
    {
        var islands = gameData.GetDataBase<IslandsData>();
        var island = UiMap2DViewPresenter.GetActiveCastleIndex(sceneController.CurrentLevelIndex, islands.TableData.Count);
        _view.TextIsland.Value = $"{Translate("general_level_enemy")} {island + 1}";

        // After the last island, everything starts again with the first one.
        var isNewsOfReturn = islands.IsNewsOfReturn(island)
            || saves.CurrentGameData.LastLevelIndex >= islands.TableData.Count;
        var story = IsTooWeak(islands.GetSchemeByIndex(island)) ? "ui_map_weak"
            : isNewsOfReturn ? "story_return" : $"story_{islands.GetSchemeByIndex(island)?.IslandScene}";
        _view.RootStory.Active = HasText(story);
        _view.TextStory.Value = HasText(story) ? Translate(story, advice.Text) : "";
        _view.CollectionReward.Clear();
        foreach (var reward in islands.GetRewardByStarsCount(island, starsCount: 3))
            _view.CollectionReward.AddItem().Set(reward.Currency, reward.Amount);
        ShowArmy();
        _hasOffered = false;
        _view.HomeBtn.Object.Active = sceneController.IsTravelLevel;
        _view.ButtonBattleActivateMap.Interactable = true;
        ShowPrices();
        UpdateUi();
        ShowWithAnimation();

        // Locks the attack button for a moment, since the map may have been opened with a double click.
        _view.Loop.Module<Canvases>().LockPayButtons();
        _refresh?.Kill();
        _refresh = Every(1, () =>
        {
            // The barracks continue to train soldiers while the map is open.
            ShowArmy();
            UpdateUi();
        });
    }

    /// <summary>Whether the army is probably too weak for the island. The player can attack it anyway.</summary>
    private bool IsTooWeak(IslandsScheme? island) => ArmyPower < MinPowerFraction * island?.ArmyPower;

    /// <summary>
    /// Shows the soldiers, or a warning and a greyed-out button if there are none. The player can still travel alone.
    /// </summary>
    private void ShowArmy()
    {
        _view.CollectionArmy.Clear();
        foreach (var kind in armyTransfer.Soldiers().GroupBy(static id => id))
        {
            if (gameData.GetCharactersTemplateById(kind.Key)?.Sample.CharacterData is { } soldier)
                _view.CollectionArmy.AddItem().Set(soldier.Icon, $"{kind.Count()}");
        }

        var hasArmy = _view.CollectionArmy.Count() > 0;
        _view.RootArmy.Active = hasArmy;
        _view.RootAlone.Active = !hasArmy;
        _view.ButtonBattleActivateMap.Body!.Desaturation = hasArmy ? 0 : 0.75f;
    }

    /// <summary>
    /// Shows the upgrade that is still in training. It has no effect if the player leaves before it is finished.
    /// </summary>
    private void UpdateTraining()
    {
        var awaited = sceneController.IsTravelLevel ? null : training.AwaitedForBattle;
        _view.RootTraining.Active = awaited is not null;
        if (awaited is not { } next)
            return;

        var name = Translate(next.Line.GetCaptionTemplateLocalize());
        _view.TextTraining.Value = next.Left > 0
            ? Translate("ui_map_training", name, next.Left.ToHmsString())
            : Translate("ui_map_trained", name);
    }

    private void ShowPrices()
    {
        var energy = currencyController.GetBattleEnergyCurrencyData();
        var icon = energy?.IconBg ?? energy?.Icon;
        _view.UiResourceItemEnergyView.ImageIcon.Picture = icon;
        _view.UiCurrencyViewBattleCost.Set(icon, $"{gameData.battleEnergyBattleCost}");
        foreach (var gain in new[] { _view.UiCurrencyViewButtonReward, _view.UiCurrencyViewButtonTicket })
            gain.Set(icon, $"+{gameData.battleEnergyRewardAddEnergy}");
    }

    private void UpdateUi()
    {
        UpdateTraining();
        var item = _view.UiResourceItemEnergyView;
        var energy = playerService.GetBattleEnergy(out var max, out var left);
        var hasEnergy = playerService.HasBattleEnergyForBattle;
        item.TextAmount.Value = $"{energy}/{max}";
        item.TextCaptionTimerReset.Object.Active = left > 0;
        item.TextCaptionTimerReset.Value = Translate("ui_map_more", left.ToHmsString());
        _view.ButtonBattleActivateMap.Object.Active = hasEnergy;
        _energy.ShowButtons(!hasEnergy);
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
        Depart();
    }

    private void Depart()
    {
        _refresh?.Kill();
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialAttackMap));
        _onBattleActivateMap.OnNext(Unit.Default);
        if (sceneController.IsTravelLevel)
        {
            Leave();
            return;
        }

        AnalyticEvents.MapClickAttack(sceneController.LastLevelIndex, sceneController.GetLastLevelName);
        armyTransfer.Write();

        // The soldiers board the ship while the map still covers the scene.
        departure.Play(Leave);
        _signalBus.Fire(new SignalHideAllUi(this));

        // Also hides the map: its controls would stay on the screen during the departure.
        if (IsShow())
            Hide();

        void Leave() => sceneController.LoadTravelLevel(sceneController.CurrentLevelIndex);
    }

    private void Close()
    {
        _refresh?.Kill();
        if (sceneController.IsTravelLevel)
        {
            AnalyticEvents.MapClickHome(sceneController.LastLevelIndex, sceneController.GetLastLevelName);
            sceneController.LoadGameLevel();
            return;
        }

        map.Close();
        Hide();
        _hiddenInput?.Dispose();
        _hiddenInput = null;
        indicators.Show();
        _onStay.OnNext(Unit.Default);
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialMapClose));
    }
}
