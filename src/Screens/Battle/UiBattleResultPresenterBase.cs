using Engine.Scenes;
using Game.Controllers.Ads;
using Game.Controllers.Characters;
using Game.Controllers.Currencies;
using Game.Controllers.Levels;
using Game.Dao;
using Game.Models.Currency;
using Game.Models.Missions;
using Game.Providers;
using Game.Services.Players;
using Game.Settings;
using Game.Settings.Tables;
using Game.Signals;
using Libs.OpenUI;
using Libs.OpenUI.Signals;
using ProjectContext;

namespace Game.UiViews;

/// <summary>What the result of a battle needs to know.</summary>
public sealed record BattleResultServices(GameData GameData, ISceneController SceneController,
    IBattleController BattleController, ICurrencyController CurrencyController, IAdController AdController,
    IUiBattleActivateMapViewPresenter Map, IProgressBattleController Progress, IGameDataController GameDataController,
    IPlayerService PlayerService, IInventoryItemsProvider Inventory, ICharactersController Characters);

/// <summary>Shows what a battle has brought, pays the island's reward, and leads back to the map.</summary>
public abstract class UiBattleResultPresenterBase<T>(BattleResultServices services) : UiWindowPresenter<T>
    where T : UiBattleResultBase
{
    private List<CurrencyAmount> _gains = [];
    private List<CurrencyAmount> _rewards = [];
    private List<KeyValuePair<string, int>>? _items;
    private List<CurrencyAmount>? _found;
    private BattleExperience _experience = null!;
    private RewardChoice _choice = null!;
    private int _island;

    protected BattleResultServices Services { get; } = services;

    protected abstract bool IsVictoryView { get; }

    private float Multiplier => Services.AdController.AdsData.RwRewardScreenMultiplier;

    /// <summary>What can be multiplied, of all that the battle has brought.</summary>
    private CurrencyAmount? Best => _gains.Find(gain => gain.Id == _view.PriorityRewardCurrency)
        ?? _gains.Find(static gain => gain.Currency is { HasXp: false });

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        _experience = new BattleExperience(_view, Services.PlayerService, Services.GameData);
        var offer = new RewardOffer(AdPlacement.AdRewardedRewardScreen, Services.AdController, _signalBus);
        _choice = new RewardChoice(offer, Services.CurrencyController, _view.ButtonReward, _view.ButtonTickets, Take,
            _view.ButtonClose);
    }

    public void Open()
    {
        Services.PlayerService.SpendBattleEnergyBattleCost();
        Services.BattleController.SaveCompleteLevelStarsCount();
        Services.Progress.StopCollectResource();
        // The battle goes on behind the screen, but without him: its result is counted.
        Services.Characters.PlayerMain?.SetCanBeAttacked(false);
        Services.Characters.PlayerMain?.SetCanBattle(false);
        _choice.Begin();
        CountGains();
        Credit();
        ShowButtons();
        _experience.Hide();
        _signalBus.Fire(new SignalHideAllUi(null));
        ShowWithAnimation();
        _view.StarsView.SetStarsCount(Services.Progress.GetCurrentStarsCount(), _signalBus,
            Services.GameData.GetDataBase<SoundData>().SoundStarShow, showAnimation: true);
        // Nobody shall close this by a click that was meant for the battle.
        _view.ButtonClose.Object.Active = false;
        After(_view.ShowButtonCloseDelay, () => _view.ButtonClose.Object.Active = true);
        After(_view.SpawnResourcesDelay, ShowReward);
        After(_view.ShowXpDelay, () => _experience.Show(
            _gains.Find(static gain => gain.Currency is { IsXp: true })?.Amount ?? 0));
    }

    private void After(float seconds, Action call) =>
        _view.Loop.Timers.After(seconds, call, unscaled: true).EndWith(_view);

    /// <summary>What was picked up, what the stars have earned, and what lay in the castle.</summary>
    private void CountGains()
    {
        if (IsVictoryView)
            Services.Progress.GetLootCollectionReward(out _items, out _found);
        _gains =
        [
            .. Services.Progress.GetCollectedResourcesWithReward().Concat(_found ?? []).Where(static gain => gain.IsValid)
                .GroupBy(static gain => gain.Currency)
                .Select(static same => new CurrencyAmount(same.Key, same.Sum(static gain => gain.Amount))),
        ];
    }

    private void ShowButtons()
    {
        var reward = Best;
        // Without anything to multiply only the plain button makes sense.
        _view.ButtonReward.Object.Active = reward is not null && !_choice.HasTickets;
        _view.ButtonTickets.Object.Active = reward is not null && _choice.HasTickets;
        if (reward is null)
            return;
        _view.TextButtonRewardGetX.Value = _view.TextButtonTicketsGetX.Value =
            Translate("ui_victory_close_accept_multiplier", Multiplier);
        var multiplied = reward.Multiplied(Multiplier);
        _view.CurrencyViewButtonReward.Set(reward.Currency, multiplied.Amount);
        _view.CurrencyViewButtonTickets.Set(reward.Currency, multiplied.Amount);
    }

    private void ShowReward()
    {
        _view.CollectionSlotCurrencyView.Clear();
        _view.CollectionSlotInventoryCells.Clear();
        var place = 0;
        foreach (var gain in _gains.Where(static gain => !gain.Currency!.HasXp))
            Reveal(AddSlot(gain.Currency!, gain.Amount), place++);
        foreach (var (id, count) in _items ?? [])
        {
            if (Services.Inventory.GetItemData(id) is { } data)
                After(_view.SpawnResourceItemDelay * place++, () => AddItem(data, count));
        }
    }

    private SlotItemCurrencyView AddSlot(CurrencyData currency, long amount)
    {
        var slot = _view.CollectionSlotCurrencyView.AddItem();
        slot.SetRarity(currency.HighlightAsUnique);
        slot.CurrencyView.Set(currency, amount);
        return slot;
    }

    private void Reveal(SlotItemCurrencyView slot, int place)
    {
        slot.Object.Active = false;
        slot.Loop.Timers.After(_view.SpawnResourceItemDelay * place, () =>
        {
            slot.Object.Active = true;
            slot.PlayFxShow();
        }, unscaled: true).EndWith(slot);
    }

    private void AddItem(ItemsScheme data, int count)
    {
        var slot = _view.CollectionSlotInventoryCells.AddItem();
        slot.UiInventoryCell.Amount.Value = count.ToFormatNumber();
        slot.UiInventoryCell.Icon.Picture = Services.Inventory.GetIconByItemId(data.ItemID);
        slot.UiInventoryCell.SetRarity(data.Rarity, Services.GameData);
        slot.PlayFxShow();
    }

    private void Take(bool isMultiplied)
    {
        foreach (var reward in _rewards)
            Services.CurrencyController.CompleteTransaction(reward);
        // One part of the multiple is his already.
        if (isMultiplied && Best is { } best)
        {
            var rest = new CurrencyAmount(best.Currency, best.Multiplied(Multiplier).Amount - best.Amount);
            Services.CurrencyController.AddCurrency(rest);
            CountForMission([rest]);
        }

        HideWithAnimation(() => Services.Map.ShowMapExpandBorder(_island, Services.BattleController.IsBattleWinInTravel,
            Services.SceneController.LoadGameLevel));
        if (!isMultiplied)
            _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialRewardScreenClose));
    }

    /// <summary>
    /// The island and all that it has brought are the player's from now on: he may read as long as he likes, or leave the game
    /// without pressing anything. What was picked up on the way he has already.
    /// </summary>
    private void Credit()
    {
        var isGrown = Services.PlayerService.Player.Level.CurrentValue >= Services.GameData.playerMaxLevel;
        _rewards =
        [
            .. Services.Progress.GetRewardFromLevel().Where(reward => reward is { IsValid: true, Currency.IsBallistaXp: false }
                && !(reward.Currency.IsXp && isGrown)).Select(static reward => reward.Copy()),
        ];
        foreach (var reward in _rewards)
            Services.CurrencyController.AddTransaction(reward, isWaiting: true);
        Services.Inventory.ApplyRewards(_items, _found);
        CountForMission(_rewards.Concat(Services.Progress.GetCollectedResources()));
        _island = Services.SceneController.CurrentLevelIndex;
        if (Services.BattleController.IsBattleWinInTravel)
        {
            Services.SceneController.SetCurrentLevelIndex(_island + 1);
            Services.GameDataController.CurrentGameData.LastLevelIndex = _island + 1;
        }

        _signalBus.Fire<SignalSaveGame>();
    }

    /// <summary>Whoever has to gather something may bring it from an island.</summary>
    private void CountForMission(IEnumerable<CurrencyAmount> gains)
    {
        var record = Services.GameDataController.CurrentGameData;
        var missions = Services.GameData.GetDataBase<MissionsData>().MissionsDatas;
        if (missions.ElementAtOrDefault(record.MissionIndex) is not { MissionType: MissionTypes.GetXResOfTypeY })
            return;
        var counted = record.LastRewardCurrenciesInBattleForMissions;
        foreach (var gain in gains)
            counted[gain.Id] = counted.GetValueOrDefault(gain.Id) + gain.Amount;
    }
}
