/*
 * Runs the stock of shops whose goods come in groups. Execute hands entities to Begin, which
 * subscribes to the building's level and the shop's zones and restores the saved stock. Goods
 * arrive by two paths, the hero's payments through Arrive and Pay and a carrier's load through
 * DropFromCharacterStack, and both end in Land, which raises the stock, saves it and informs
 * observers. Each currency has one wallet in the capacity view, made on demand by WalletOf; its
 * SpendCurrencyTween marks a transfer under way and is shared by both paths.
 */
using Engine.Composition;
using Engine.Entities;
using Engine.Logging;
using Engine.Scenes;
using Game.Controllers.Characters;
using Game.Controllers.Currencies;
using Game.Dao;
using Game.Dto;
using Game.Models.Character;
using Game.Models.Currency;
using Game.Models.Loot;
using Game.Models.Technologies;
using Game.ObjectComponents.Buildings;
using Game.Settings.Tables;
using Game.Signals;
using Game.UiViews;
using R3;

namespace Game.Systems.Buildings;

/// <summary>
/// Fills the shelves of shops: the hero pays goods in while he stands before them, and carriers unload their backs.
/// Each change is saved.
/// </summary>
public abstract class ACurrencyGroupCollectSystem(GameContext context, SignalBus signalBus,
    ICurrencyController currencyController, ICharactersController charactersController, ShelfLayout layout,
    IUpgradeBuildingXCapacityPlusY? technologies) : ReactiveSystem<GameEntity>(context), ICurrencyGroupSystem, ISetLoadedData
{
    private readonly Subject<EventDataLootAnimationFlyComplete> _onSpendGradualResources = new();
    private LevelVo _record = new();

    public Observable<EventDataLootAnimationFlyComplete> OnSpendGradualResources => _onSpendGradualResources;

    /// <summary>
    /// Keeps the loaded record itself, so later stock changes are written straight into it. Begin
    /// reads the saved stock from it, so it has to be set by then.
    /// </summary>
    public void SetLoadedData(GameDataVo record, bool useDefaultData) => _record = record.LevelVo;

    /// <summary>
    /// Stores the new total rather than the change, by building Guid and currency id.
    /// </summary>
    public void SaveAccumulatedProgressAmount(GameEntity entity, long amount, string id)
    {
        var guid = entity.BuildingView.BuildingView.Guid;
        if (!_record.CurrencyGroupCollectedZoneAccumulated.TryGetValue(guid, out var stocks))
            _record.CurrencyGroupCollectedZoneAccumulated.Add(guid, stocks = []);
        stocks[id] = amount;
        signalBus.Fire<SignalSaveGame>();
    }

    /// <summary>
    /// Does nothing unless the player's zone is active. List also switches the single wallets on or
    /// off, so it is called for more than its count.
    /// </summary>
    public void ShowCurrencyNotZeroValue(GameEntity entity)
    {
        var shop = ShopOf(entity);
        if (HasCapacityView(entity) && shop is { PlayerActivateTriggerZone.IsActive: true, UiBuildingMarketCapacityView: { } view })
            view.Object.Active = List(shop, view) > 0;
    }

    public void TakeCurrencyAmount(GameEntity entity, CurrencyAmount currencyAmount)
    {
        if (WalletOf(entity, currencyAmount.Id) is not { } wallet)
            return;
        wallet.IncrementProgress(-currencyAmount.Amount);
        ShowResources(entity);
        SaveAccumulatedProgressAmount(entity, wallet.AccumulatedProgressAmount, currencyAmount.Id);
    }

    /// <summary>
    /// Without a capacity view the comparison is null == true, so the result is false.
    /// </summary>
    public bool HasAnyCurrencyAmount(GameEntity entity) =>
        ShopOf(entity).UiBuildingMarketCapacityView?.Currencies.Values.Any(static stock => stock.AccumulatedProgressAmount > 0) == true;

    protected abstract ICurrencyGroupDataProvider ShopOf(GameEntity entity);

    /// <summary>
    /// If false, the view is neither opened nor closed here, but its wallets still hold the stock.
    /// </summary>
    protected virtual bool HasCapacityView(GameEntity entity) => true;

    /// <summary>The zones that open with the shop, beside the one for goods.</summary>
    protected virtual void ShowZones(GameEntity entity, bool isVisible)
    {
    }

    /// <summary>Goods in the hero's hands that the shop will take after its next upgrade.</summary>
    protected virtual IEnumerable<CurrencyData> GetWantedNext(GameEntity entity) => [];

    /// <summary>
    /// Begin subscribes anew at each call, so the trigger of a subclass has to deliver an entity
    /// only once.
    /// </summary>
    protected override void Execute(List<GameEntity> entities) => entities.ForEach(Begin);

    /// <summary>Called in every frame in which a carrier stands there: he unloads one batch after the other.</summary>
    protected void DropFromCharacterStack(GameEntity entity, CharacterView carrier, UiStorageErrorView? errorView)
    {
        var shop = ShopOf(entity);
        if (carrier.Stack.Count == 0 || shop.CollectDropPoint is not { } point)
            return;
        // Goods in the air are not yet part of AccumulatedProgressAmount. Skipping wallets with a
        // running tween keeps a second batch from being measured against room that is already
        // taken.
        foreach (var wallet in Wallets(shop).Where(static wallet => wallet is { IsFull: false, SpendCurrencyTween: null }))
        {
            var room = CapacityOf(entity, wallet.CurrencyId) - wallet.AccumulatedProgressAmount;
            var load = new List<LootAnimation>();
            foreach (var item in carrier.Stack.Reverse().Where(item => item.CurrencyAmount?.Id == wallet.CurrencyId))
            {
                // With room for 5 and items of 2, 2 and 3, the room goes to 3, 1 and -2, so the
                // first two are loaded. The search ends at the first item that does not fit, even
                // if a smaller one follows.
                room -= item.CurrencyAmount!.Amount;
                if (room < 0)
                    break;
                load.Add(item);
            }

            if (load.Count == 0)
                continue;
            wallet.SpendCurrencyTween = currencyController.DropCurrencyByLootListInCurrencyView(wallet, load, point,
                carrier.IsMainPlayer, (_, item) =>
                {
                    carrier.RemoveLootFromStack(item);
                    Land(entity, wallet, item);
                }, _ => wallet.SpendCurrencyTween = null);
        }

        // The error shows when the carrier has goods but no wallet is receiving any. Show is
        // called only if the visible state differs from the wanted one, since this runs in every
        // frame.
        var isBusy = Wallets(shop).Any(static wallet => wallet.SpendCurrencyTween is not null);
        if (errorView is not null && errorView.IsShow() == isBusy)
            errorView.Show(!isBusy);
    }

    private static UiCurrencyView[] Wallets(ICurrencyGroupDataProvider shop) =>
        shop.UiBuildingMarketCapacityView?.Currencies.Values.ToArray() ?? [];

    /// <summary>
    /// Shows the first stocked wallets up to MaxResourcesShow but counts them all. With a maximum
    /// of 3 and stocks of 5, 0, 2, 1 and 4, the last one stays hidden and the result is 4.
    /// </summary>
    private static int List(ICurrencyGroupDataProvider shop, UiBuildingMarketCapacityView view)
    {
        var count = 0;
        foreach (var wallet in view.Currencies.Values)
        {
            if (wallet.AccumulatedProgressAmount > 0)
                count++;
            wallet.Object.Active = wallet.AccumulatedProgressAmount > 0 && count <= shop.MaxResourcesShow;
        }

        return count;
    }

    private void Begin(GameEntity entity)
    {
        var (shop, building) = (ShopOf(entity), entity.BuildingView.BuildingView);
        building.OnLevelChange.Subscribe(level =>
        {
            Show(entity, level > 0);
            // While the hero is near, the list of goods for the next level is left alone; Approach
            // rebuilds it when he comes.
            if (!shop.EntityTriggerUiActive)
                ShowWantedNext(entity);
            ShowCurrencyNotZeroValue(entity);
        }).EndWith(building);
        if (shop.CollectTriggerZone is { } zone)
        {
            zone.OnActivate.Subscribe(_ => Arrive(entity)).EndWith(zone);
            zone.OnDeactivate.Subscribe(_ => Leave(shop)).EndWith(zone);
        }

        if (shop.PlayerActivateTriggerZone is { } range)
        {
            range.OnActivate.Subscribe(_ => Approach(entity)).EndWith(range);
            range.OnDeactivate.Subscribe(_ => GoAway(entity)).EndWith(range);
        }

        // Comes before the saved stock is read, because ShowResources creates the wallets and sets
        // their maximum.
        Show(entity, building.Level > 0);
        if (!_record.CurrencyGroupCollectedZoneAccumulated.TryGetValue(building.Guid, out var saved))
            return;
        foreach (var row in RowsOf(entity))
        {
            // Adds only the difference to the present stock and cuts the saved amount to the
            // current capacity. A saved 12 with a capacity of 10 and an empty wallet adds 10.
            if (saved.TryGetValue(row.Currency.Id, out var amount) && WalletOf(entity, row.Currency.Id) is { } wallet)
                wallet.IncrementProgress(Math.Clamp(amount, 0, CapacityOf(entity, row.Currency.Id)) - wallet.AccumulatedProgressAmount);
        }

        // Needed a second time, since Show ran before the stock was restored.
        ShowResources(entity);
    }

    private void Show(GameEntity entity, bool isVisible)
    {
        if (ShopOf(entity).CollectTriggerZone is { } zone)
            zone.Object.Active = isVisible;
        ShowZones(entity, isVisible);
        if (isVisible)
            ShowResources(entity);
    }

    /// <summary>
    /// Also gives goods that are new at this level their wallet, through WalletOf, and applies the
    /// capacity of the level.
    /// </summary>
    private void ShowResources(GameEntity entity)
    {
        foreach (var row in RowsOf(entity))
        {
            if (WalletOf(entity, row.Currency.Id) is not { } wallet)
                continue;
            var capacity = CapacityOf(entity, row.Currency.Id);
            if (wallet.TextMaximum is { } most)
                most.Value = $"{capacity}";
            wallet.SetMaxProgress(capacity);
            ShowStock(entity, wallet);
            LayOut(entity, row.CurrencyGroup);
        }
    }

    private void Arrive(GameEntity entity)
    {
        // All is also true for an empty list, so nothing is paid at level 0.
        if (RowsOf(entity).All(row => WalletOf(entity, row.Currency.Id) is { IsFull: true }))
            return;
        ShopOf(entity).EntityTriggerUiActive = true;
        PayAll(entity);
    }

    private void PayAll(GameEntity entity)
    {
        foreach (var row in RowsOf(entity))
            Pay(entity, row.Currency);
    }

    /// <summary>
    /// Repeats itself through the completion callback until the wallet is full, the hero has
    /// nothing left or he leaves. With 8 missing and 5 owned, 5 are paid, and the next call ends
    /// because nothing is owned.
    /// </summary>
    private void Pay(GameEntity entity, CurrencyData currency)
    {
        var shop = ShopOf(entity);
        var owned = currencyController.GetAmount(currency);
        if (owned <= 0 || WalletOf(entity, currency.Id) is not { } wallet || charactersController.PlayerMain is not { } hero)
            return;
        // The capacity is set first, since the remaining amount depends on it.
        wallet.SetMaxProgress(CapacityOf(entity, currency.Id));
        wallet.SpendCurrencyTween?.Kill();
        wallet.SpendCurrencyTween = null;
        if (wallet.Remaining <= 0)
            return;
        var place = (shop.CollectDropPoint ?? shop.CollectTriggerZone!.Transform).Position;
        wallet.SpendCurrencyTween = currencyController.SpendGradualResources(wallet,
            new CurrencyAmount(currency, Math.Min(wallet.Remaining, owned)), place, hero.Transform, (_, item) =>
            {
                // The hero is charged item by item, together with the stock, so stopping the
                // transfer does not charge him for items whose callback has not come.
                currencyController.SpendCurrency(item.CurrencyAmount);
                Land(entity, wallet, item);
            }, _ =>
            {
                wallet.SpendCurrencyTween = null;
                // Both flags are checked because the hero may have walked off during the transfer.
                if (shop is { EntityTriggerUiActive: true, CollectTriggerZone.IsActive: true })
                    Pay(entity, currency);
            }, useSpeed: true);
    }

    /// <summary>
    /// Stops every transfer of the shop. Wallets that are full keep their completed state.
    /// </summary>
    private static void Leave(ICurrencyGroupDataProvider shop)
    {
        foreach (var wallet in Wallets(shop))
        {
            wallet.SpendCurrencyTween?.Kill();
            wallet.SpendCurrencyTween = null;
            if (!wallet.IsFull)
                wallet.Wallet.ResetIsComplete();
        }
    }

    /// <summary>
    /// The stock is raised first, so that the save, the display and the observers all see the new
    /// total. An item without an amount counts as 0 but is still reported.
    /// </summary>
    private void Land(GameEntity entity, UiCurrencyView wallet, LootAnimation item)
    {
        wallet.IncrementProgress(item.CurrencyAmount?.Amount ?? 0);
        SaveAccumulatedProgressAmount(entity, wallet.AccumulatedProgressAmount, wallet.CurrencyId);
        ShowStock(entity, wallet);
        ShowCurrencyNotZeroValue(entity);
        _onSpendGradualResources.OnNext(new EventDataLootAnimationFlyComplete(entity, item));
    }

    private void Approach(GameEntity entity)
    {
        var shop = ShopOf(entity);
        if (entity.BuildingView.BuildingView.Level == 0)
            return;
        shop.EntityTriggerUiActive = true;
        if (!HasCapacityView(entity) || shop.UiBuildingMarketCapacityView is not { } view)
            return;
        // A closing animation still under way would otherwise work against the opening one.
        view.HideTween?.Kill();
        var hasStock = List(shop, view) > 0;
        // ShowWantedNext stands first because it also rebuilds the icons; after hasStock it would
        // be skipped whenever there is stock.
        if (ShowWantedNext(entity) || hasStock)
            view.ShowAnimated(true);
    }

    private void GoAway(GameEntity entity)
    {
        var shop = ShopOf(entity);
        if (entity.BuildingView.BuildingView.Level == 0)
            return;
        shop.EntityTriggerUiActive = false;
        if (HasCapacityView(entity))
            shop.UiBuildingMarketCapacityView?.ShowAnimated(false);
    }

    private bool ShowWantedNext(GameEntity entity)
    {
        if (ShopOf(entity).UiBuildingMarketCapacityView is not { } view)
            return false;
        view.CollectionNeedUpgradeCurrencyView.Clear();
        foreach (var currency in GetWantedNext(entity))
            view.CollectionNeedUpgradeCurrencyView.AddItem().Icon.Picture = currency.Icon;
        return view.CollectionNeedUpgradeCurrencyView.Count() > 0;
    }

    private void ShowStock(GameEntity entity, UiCurrencyView wallet)
    {
        // The stand is visible only while the whole shop is empty, not just this wallet.
        if (ShopOf(entity).ZindleAnimatorIconStand is { } stand)
        {
            var isEmpty = !HasAnyCurrencyAmount(entity);
            if (stand.Object.Active != isEmpty)
                stand.Object.Active = isEmpty;
        }

        wallet.UpdateAmount(wallet.AccumulatedProgressAmount);
    }

    private void LayOut(GameEntity entity, int group)
    {
        var shelves = ShopOf(entity).StockFormations;
        // A group without a shelf is simply not laid out; its stock still counts.
        if (group < 0 || group >= shelves.Count)
            return;
        // All goods of the group are passed together, those without stock as 0, since they share
        // one shelf.
        layout.Show(shelves[group],
        [
            .. RowsOf(entity).Where(row => row.CurrencyGroup == group)
                .Select(row => (row.Currency, WalletOf(entity, row.Currency.Id)?.AccumulatedProgressAmount ?? 0)),
        ]);
    }

    private UiCurrencyView? WalletOf(GameEntity entity, string id)
    {
        if (ShopOf(entity).UiBuildingMarketCapacityView is not { } view)
            return null;
        if (view.Currencies.TryGetValue(id, out var known))
            return known;
        var wallet = view.CollectionCurrencyView.AddItem();
        wallet.Reset();
        wallet.Icon.Picture = currencyController.GetCurrencyDataById(id)?.Icon;
        wallet.Wallet.SetCurrencyId(id);
        // Registered before the subscription, because LayOut asks for the same id and would create
        // a second wallet if it were missing.
        view.Currencies.Add(id, wallet);
        wallet.Wallet.OnSetProgress.Subscribe(_ =>
        {
            // The row is looked up at each event, as its group can change with the building's
            // level.
            if (RowsOf(entity).FirstOrDefault(row => row.Currency.Id == id) is { } row)
                LayOut(entity, row.CurrencyGroup);
        }).EndWith(wallet);
        return wallet;
    }

    /// <summary>
    /// Starts from the table's capacity, which is 0 for goods not listed at this level, and lets
    /// technologies raise or change it if there are any.
    /// </summary>
    private int CapacityOf(GameEntity entity, string id)
    {
        var most = RowsOf(entity).FirstOrDefault(row => row.Currency.Id == id)?.MaxCapacity ?? 0;
        return technologies?.GetUpgradeValue(entity.BuildingView.BuildingView.BuildingData.Id, most) ?? most;
    }

    /// <summary>
    /// An unbuilt shop has no rows, which is normal and not logged. A missing level is logged and
    /// also gives an empty list, so callers need no null check.
    /// </summary>
    private IReadOnlyList<CurrencyGroupLevelData> RowsOf(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        if (building.Level == 0)
            return [];
        if (ShopOf(entity).GetCurrencyGroupLevelData(building.Level) is { } rows)
            return rows;
        Log.Error($"[{GetType().Name}] error - not found data for building {building.Object.Name}; level = {building.Level}",
            building);
        return [];
    }
}
