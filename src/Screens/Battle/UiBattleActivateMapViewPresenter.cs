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
    DepartureScene departureScene,
    IUiCharactersIndicatorViewPresenter charactersIndicator,
    ISceneController sceneController,
    IInputProvider inputProvider,
    GameData gameData,
    ICurrencyController currencyController,
    IPlayerService playerService,
    IAdController adController,
    ICharactersController charactersController,
    HeroUpgrades heroUpgrades,
    ArmyAdvice armyAdvice,
    IGameDataController gameDataController)
    : UiWindowPresenter<UiBattleActivateMapView>, IUiBattleActivateMapViewPresenter
{
    /// <summary>
    /// Fraction of the recommended army strength below which the player is warned. Weaker armies lose however well they are
    /// led.
    /// </summary>
    private const float MinPowerFraction = 0.75f;

    private readonly Subject<Unit> _onBattleActivateMap = new();
    private readonly Subject<Unit> _onStay = new();
    private RewardButtons _energyButtons = null!;
    private TimedCall? _refreshTimer;
    private IDisposable? _hiddenInput;

    /// <summary>Whether energy was already offered since the map was opened.</summary>
    private bool _hasOffered;

    public Observable<Unit> OnBattleActivateMap => _onBattleActivateMap;

    /// <summary>Raised when the player has closed the map without travelling.</summary>
    public Observable<Unit> OnStay => _onStay;

    /// <summary>Total strength of the hero and the soldiers that accompany him.</summary>
    public float ArmyPower
    {
        get
        {
            var soldiersPower = armyTransfer.Soldiers()
                .Sum(id => gameData.GetCharactersTemplateById(id)?.Sample.CharacterData?.SquadPower ?? 0);
            var heroPower = charactersController.PlayerMain is { } hero && hero.Exists() ? hero.SquadPower : 0;
            return soldiersPower + heroPower;
        }
    }

    public override void Initialize()
    {
        base.Initialize();
        var energyOffer = new RewardOffer(AdPlacement.AdRewardedGetEnergy, adController, _signalBus);
        _energyButtons = new RewardButtons(energyOffer, currencyController, _view.ButtonReward, _view.ButtonTickets, AddEnergy)
        {
            IsReusable = true,
        };

        On(_view.ButtonBattleActivateMap, BattleActivateMap);
        On(_view.ButtonClose, Close);
        On(_view.HomeBtn, Close);
        map.OnBattleActivateMap.Subscribe(_ => BattleActivateMap()).AddTo(Disposables);
    }

    public void Open()
    {
        charactersIndicator.Hide();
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
        charactersIndicator.Hide();
        if (!isWin || !gameData.IsMapEnabled)
        {
            complete?.Invoke();
            return;
        }

        // After the first islands, the game returns home automatically. Later the player can travel on directly.
        var returnsHome = gameData.mapAutoClose || gameData.autoCloseMapFirstNIslands >= levelIndex + 1;
        map.Open(levelIndex);
        map.ShowMapExpandBorder(levelIndex, () =>
        {
            if (returnsHome)
            {
                complete?.Invoke();
                return;
            }

            map.SetCastleAttackState(sceneController.CurrentLevelIndex, canAttack: true);
            ShowControls();
        });
    }

    /// <summary>Shows the details of the next island, and the buttons.</summary>
    private void ShowControls()
    {
        var islands = gameData.GetDataBase<IslandsData>();
        var islandIndex = UiMap2DViewPresenter.GetActiveCastleIndex(sceneController.CurrentLevelIndex, islands.TableData.Count);
        _view.TextIsland.Value = $"{Translate("general_level_enemy")} {islandIndex + 1}";

        var storyKey = GetStoryKey(islands, islandIndex);
        var hasStory = HasText(storyKey);
        _view.RootStory.Active = hasStory;
        _view.TextStory.Value = hasStory ? Translate(storyKey, armyAdvice.Text) : "";

        _view.CollectionReward.Clear();
        foreach (var reward in islands.GetRewardByStarsCount(islandIndex, starsCount: 3))
            _view.CollectionReward.AddItem().Set(reward.Currency, reward.Amount);

        ShowArmy();
        _hasOffered = false;
        _view.HomeBtn.Object.Active = sceneController.IsTravelLevel;
        _view.ButtonBattleActivateMap.Interactable = true;
        ShowPrices();
        UpdateUi();
        ShowWithAnimation();

        // Locks the attack button for a moment, since the map may have been opened with a double click.
        _view.Loop.Module<Canvases>().ClickDelays.LockPayButtons();

        _refreshTimer?.Kill();
        _refreshTimer = Every(1, () =>
        {
            // The barracks continue to train soldiers while the map is open.
            ShowArmy();
            UpdateUi();
        });
    }

    /// <summary>Returns the localization key of the text about the island, which may not exist.</summary>
    private string GetStoryKey(IslandsData islands, int islandIndex)
    {
        var island = islands.GetSchemeByIndex(islandIndex);
        if (IsTooWeak(island))
            return "ui_map_weak";

        // After the last island, everything starts again with the first one.
        var haveRaidersReturned = islands.IsFirstRecapturedIsland(islandIndex)
            || gameDataController.CurrentGameData.LastLevelIndex >= islands.TableData.Count;
        return haveRaidersReturned ? "story_return" : $"story_{island?.IslandScene}";
    }

    /// <summary>Whether the army is probably too weak for the island. The player can attack it anyway.</summary>
    private bool IsTooWeak(IslandsScheme? island) => ArmyPower < MinPowerFraction * island?.ArmyPower;

    /// <summary>
    /// Shows the soldiers, or a warning and a greyed-out button if there are none. The player can still travel alone.
    /// </summary>
    private void ShowArmy()
    {
        _view.CollectionArmy.Clear();
        foreach (var idGroup in armyTransfer.Soldiers().GroupBy(static id => id))
        {
            if (gameData.GetCharactersTemplateById(idGroup.Key)?.Sample.CharacterData is { } soldier)
                _view.CollectionArmy.AddItem().Set(soldier.Icon, $"{idGroup.Count()}");
        }

        var hasArmy = _view.CollectionArmy.Count() > 0;
        _view.RootArmy.Active = hasArmy;
        _view.RootAlone.Active = !hasArmy;
        _view.ButtonBattleActivateMap.Body!.Desaturation = hasArmy ? 0 : 0.75f;
    }

    /// <summary>
    /// Shows the upgrade that is in training or waits to be claimed. It has no effect in the battle if the player leaves
    /// before he has claimed it.
    /// </summary>
    private void UpdateTraining()
    {
        var awaitedUpgrade = sceneController.IsTravelLevel ? null : heroUpgrades.NextInTrainingForBattle;
        _view.RootTraining.Active = awaitedUpgrade is not null;
        if (awaitedUpgrade is not var (line, remainingSeconds))
            return;

        var name = Translate(line.GetCaptionTemplateLocalize());
        _view.TextTraining.Value = remainingSeconds > 0
            ? Translate("ui_map_training", name, remainingSeconds.ToHmsString())
            : Translate("ui_map_trained", name);
    }

    private void ShowPrices()
    {
        var energyCurrency = currencyController.GetBattleEnergyCurrencyData();
        var icon = energyCurrency?.IconBg ?? energyCurrency?.Icon;
        _view.UiResourceItemEnergyView.ImageIcon.Picture = icon;
        _view.UiCurrencyViewBattleCost.Set(icon, $"{gameData.battleEnergyBattleCost}");
        foreach (var rewardView in new[] { _view.UiCurrencyViewButtonReward, _view.UiCurrencyViewButtonTicket })
            rewardView.Set(icon, $"+{gameData.battleEnergyRewardAddEnergy}");
    }

    private void UpdateUi()
    {
        UpdateTraining();

        var energyView = _view.UiResourceItemEnergyView;
        var energy = playerService.GetBattleEnergy(out var maxEnergy, out var secondsUntilMore);
        var hasEnergy = playerService.HasBattleEnergyForBattle;
        energyView.TextAmount.Value = $"{energy}/{maxEnergy}";
        energyView.TextCaptionTimerReset.Object.Active = secondsUntilMore > 0;
        energyView.TextCaptionTimerReset.Value = Translate("ui_map_more", secondsUntilMore.ToHmsString());

        _view.ButtonBattleActivateMap.Object.Active = hasEnergy;
        _energyButtons.ShowButtons(!hasEnergy);
        if (hasEnergy || _hasOffered)
            return;

        _hasOffered = true;
        _energyButtons.Begin();
    }

    private void AddEnergy(bool isEarned)
    {
        if (isEarned)
            playerService.AddRewardBattleEnergy();
        UpdateUi();
    }

    /// <summary>Departs if the player has enough energy. Further clicks are ignored.</summary>
    private void BattleActivateMap()
    {
        if (!playerService.HasBattleEnergyForBattle || !_view.ButtonBattleActivateMap.Interactable)
            return;

        _view.ButtonBattleActivateMap.Interactable = false;
        Depart();
    }

    private void Depart()
    {
        _refreshTimer?.Kill();
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialAttackMap));
        _onBattleActivateMap.OnNext(Unit.Default);
        if (sceneController.IsTravelLevel)
        {
            LoadIsland();
            return;
        }

        AnalyticEvents.MapClickAttack(sceneController.LastLevelIndex, sceneController.GetLastLevelName);
        armyTransfer.Write();

        // The soldiers board the ship while the map still covers the scene.
        departureScene.Play(LoadIsland);
        _signalBus.Fire(new SignalHideAllUi(this));

        // The signal doesn't hide this screen, whose buttons would stay visible during the departure.
        if (IsShow())
            Hide();

        void LoadIsland() => sceneController.LoadTravelLevel(sceneController.CurrentLevelIndex);
    }

    private void Close()
    {
        _refreshTimer?.Kill();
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
        charactersIndicator.Show();
        _onStay.OnNext(Unit.Default);
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialMapClose));
    }
}
