using Game.App;
using Game.Effects;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>
/// Animates goods that fly through the level. The caller has to add or subtract the amount of each item that lands, except
/// for items on the ground. Killing the returned tween prevents further items from starting, but those that are flying still
/// land.
/// </summary>
public sealed class CurrencyFlights(
    ICurrencyController currencyController,
    PoolController poolController,
    ILootAnimationFactory lootAnimationFactory,
    ISceneController sceneController,
    SignalBus signalBus,
    Scene scene)
{
    /// <summary>Start of flying goods, relative to the position of the unit.</summary>
    private static readonly Vector3 ChestOffset = Vector3.UnitY;

    /// <summary>Seconds between two items that have to arrive soon.</summary>
    private const float FastInterval = 0.07f;

    /// <summary>Maximum time in which all items of a fast payment start, in seconds.</summary>
    private const float FastDuration = 1;

    private readonly List<(ICurrencyWallet Wallet, LootAnimation Item)> _spentItems = [];
    private readonly SceneObject _owner = scene.Add(new SceneObject("Currency flights"));

    /// <summary>
    /// Lets items fly from the source, which is usually the hero, to the position. The caller has to subtract the amount of
    /// each item that lands.
    /// </summary>
    /// <param name="useSpeed">Whether all items have to start within a second.</param>
    public Tween SpendGradualResources(ICurrencyWallet wallet, CurrencyAmount currency, Vector3 position,
        Transform source, Action<LootAnimation>? onLanded, Action? complete, bool useSpeed)
    {
        var data = currency.Currency!.LootData;
        var spacing = useSpeed ? FastInterval : data.LootDropData.SpendDelayInSequence;
        var maxDuration = useSpeed ? FastDuration : data.MaxSpendDuration;
        long[] amounts = [.. LootShares.Gradual(currency.Amount, spacing, maxDuration)];
        var onItemEnded = CreateCountdown(amounts.Length, wallet, complete);
        return Launch(NewFlight().Named(wallet.CurrencyId), amounts, _ => spacing, StartItem);

        void StartItem(long amount)
        {
            if (!source.Exists())
                return;

            wallet.ActivatedLootAnimationCount++;
            var item = Spawn(new CurrencyAmount(currency.Currency, amount), source.Position + ChestOffset);
            item.SetFlyPosition(position);
            item.Drop(isSpend: true);
            _spentItems.Add((wallet, item));
            OnLanding(item, _ =>
            {
                _spentItems.Remove((wallet, item));
                onLanded?.Invoke(item);
            }, onItemEnded);
        }
    }

    /// <summary>Removes the flying items of <see cref="SpendGradualResources"/> when the hero has left.</summary>
    public void ClearSpendGradualResources(ICurrencyWallet wallet)
    {
        var removedItems = _spentItems.FindAll(spent => spent.Wallet == wallet);
        _spentItems.RemoveAll(spent => spent.Wallet == wallet);
        foreach (var (_, item) in removedItems)
            item.DestroyProcess();
    }

    /// <summary>Lets items fly to the hero. The caller has to add the amount.</summary>
    /// <param name="onStarted">
    /// Called with the amount of each item that starts. If it is set, there is one item for each unit.
    /// </param>
    public Tween PlayerMainAddCurrency(CurrencyAmount currency, Vector3 position, Transform target,
        Action? complete = null, Action<CurrencyAmount>? onStarted = null)
    {
        var data = currency.Currency!.LootData;
        var dropData = data.LootDropData;
        var maxCount = onStarted is null ? dropData.MaxLootCount : int.MaxValue;
        var count = (int)Math.Clamp(currency.Amount, 0, maxCount);
        var flight = Launch(NewFlight(), Enumerable.Range(0, count), _ => dropData.SpawnDelayInSequence, _ => StartItem());
        flight.Wait(data.GetDropFullDuration());
        return complete is null ? flight : flight.OnComplete(complete);

        void StartItem()
        {
            // The rest of the division isn't lost, since the caller adds the whole amount.
            var amount = new CurrencyAmount(currency.Currency, currency.Amount / count);
            var item = Spawn(amount, position);
            item.SetTarget(target);
            item.Drop(isSpend: false);
            onStarted?.Invoke(amount);
        }
    }

    /// <summary>Lets existing items fly to the target, starting with the last one.</summary>
    public Sequence DropCurrencyByLootList(IReadOnlyList<LootAnimation> items, Transform target, bool playSound,
        Action<LootAnimation>? onLanded = null) =>
        LaunchExisting(NewFlight(), items, GetSpawnDelay, playSound, item =>
        {
            item.SetTarget(target);
            item.Drop(isSpend: true);
        }, onLanded);

    /// <summary>Lets an existing item fly to the target.</summary>
    public Sequence DropCurrencyLoot(LootAnimation item, Transform target, bool playSound,
        Action<LootAnimation>? onLanded = null) => DropCurrencyByLootList([item], target, playSound, onLanded);

    /// <inheritdoc cref="DropCurrencyByLootList"/>
    public Sequence DropCurrencyByLootListInCurrencyView(ICurrencyWallet wallet, IReadOnlyList<LootAnimation> items,
        Transform? target, bool playSound, Action<LootAnimation>? onLanded = null, Action? complete = null)
    {
        var onItemEnded = CreateCountdown(items.Count, wallet, complete);
        return LaunchExisting(NewFlight(target?.Object), items, GetSpawnDelay, playSound, item =>
        {
            wallet.ActivatedLootAnimationCount++;
            if (target is not null)
                item.SetTarget(target);
            item.SetBlockDestroy(false);
            item.SetShouldStack(false);
            item.Drop(isSpend: true);
        }, onLanded, onItemEnded);
    }

    /// <summary>Lets existing items fly from a stock to a unit, or from a unit's back to a stock.</summary>
    /// <param name="start">Called for each item when its turn comes, to let it fly.</param>
    public Sequence GetSetCurrencyLootListByZone(TriggerZone zone, IReadOnlyList<LootAnimation> items, bool playSound,
        Action<LootAnimation> start, Action<LootAnimation>? onLanded = null, Action? complete = null)
    {
        var flight = NewFlight(zone.Object);
        var onItemEnded = CreateCountdown(items.Count, zone, flight, complete);
        zone.CurrencyTween = flight;
        return LaunchExisting(flight, items, GetSpacing, playSound, start, HandleLanding, onItemEnded);

        float GetSpacing(LootAnimation item) =>
            Math.Min(GetSpawnDelay(item), item.LootData.MaxDropDuration / items.Count);

        void HandleLanding(LootAnimation item)
        {
            if (zone.Exists())
                onLanded?.Invoke(item);
        }
    }

    /// <summary>Lets new items fly from a unit to the stock of a building.</summary>
    /// <param name="currency">The amount is the number of items.</param>
    /// <param name="amountInLoot">Amount that each item represents.</param>
    /// <param name="additionalLast">Additional amount of the last item.</param>
    /// <param name="onStarted">Called with each item after it was added to the stock.</param>
    public Sequence AddToDropZone(GameEntity entity, TriggerZone zone, StockZone? stockZone, Transform target,
        Transform source, CurrencyAmount currency, Action? complete, long amountInLoot, long additionalLast,
        Action<LootAnimation> onStarted)
    {
        var itemCount = (int)Math.Max(0, currency.Amount);
        var flight = NewFlight();
        var onItemEnded = CreateCountdown(itemCount, zone, flight, complete);

        // Without items, the payment is complete at once.
        if (itemCount == 0)
            flight.CallAt(0, onItemEnded);

        var maxVisibleItems = entity.HasBuildingCollectionZone
            ? entity.BuildingCollectionZone.Data.MaxVisualAmount(entity.Building.Level)
            : int.MaxValue;
        return Launch(flight, Enumerable.Range(1, itemCount), static _ => FastInterval, StartItem);

        void StartItem(int number)
        {
            var item = lootAnimationFactory.Create(currency.Currency!);
            var amount = number == itemCount ? amountInLoot + additionalLast : amountInLoot;
            item.SetCurrencyAmount(new CurrencyAmount(currency.Currency, amount));
            item.Transform.Position = source.Position + ChestOffset;

            // The item counts as part of the stock from now on. The callback removes what it is exchanged for in the same
            // frame.
            var slot = stockZone?.StockFormation?.Receive(item, maxVisibleItems);
            onStarted(item);
            OnLanding(item, StockFormation.PutInSlot, onItemEnded);
            item.SetTarget(slot?.Indicator ?? target);
            item.Drop(isSpend: true);
        }
    }

    public LootAnimation Spawn(CurrencyAmount amount, Vector3 position)
    {
        var item = poolController.SpawnLootAnimation(amount.Currency!);
        item.SetCurrencyAmount(amount);
        item.Transform.Position = position;
        return item;
    }

    /// <inheritdoc cref="DropOnTheGround"/>
    public void DropLootInGround(CurrencyAmount amount, Vector3 position, bool shouldStack, int maxInDrop,
        CharacterView? owner = null, float curveMult = 1, bool isUnique = false)
    {
        foreach (var itemAmount in LootShares.OnGround(amount.Amount, maxInDrop))
        {
            var part = new CurrencyAmount(amount.Currency, itemAmount);
            var item = DropOnTheGround(part, position, shouldStack, curveMult, isUnique);
            item.SetOwnerCharacterView(owner);
        }
    }

    /// <summary>
    /// Drops loot for the hero. At home, it already belongs to the player. On an island, it does when the hero picks it up, or
    /// when the battle is won.
    /// </summary>
    /// <param name="isUnique">
    /// Whether the player can't get it again, such as the contents of a chest. It then belongs to him on islands, too.
    /// </param>
    public LootAnimation DropOnTheGround(CurrencyAmount amount, Vector3 position, bool shouldStack, float curveMult = 1,
        bool isUnique = false)
    {
        // Carried items aren't pooled: they can be carried for a long time, and would use up the pool.
        var item = shouldStack
            ? lootAnimationFactory.Create(amount.Currency!)
            : poolController.SpawnLootAnimation(amount.Currency!);
        item.Transform.Position = position;
        item.SetShouldStack(shouldStack);
        item.SetCommonCurveMult(curveMult);
        item.SetNeedShowResourceIndicator(!shouldStack);
        item.DropOnTheGround(amount);

        var isOwned = isUnique || !sceneController.IsTravelLevel;
        if (isOwned)
            Record();

        var victorySubscription = isOwned ? null : signalBus.OnVictory(Record);
        OnLanding(item, _ =>
        {
            if (!isOwned)
                Record();

            // The transaction of a carried item is completed when the item is delivered.
            if (!shouldStack)
                currencyController.CompleteTransaction(amount);
        }, () => victorySubscription?.Dispose());
        return item;

        void Record() => currencyController.AddTransaction(amount, isWaiting: true);
    }

    public void DropInCharacterStack(CurrencyAmount amount, Vector3 position, CharacterView carrier)
    {
        var item = lootAnimationFactory.Create(amount.Currency!);
        item.Transform.Position = position;
        item.DropInCharacterStack(amount, carrier);
    }

    /// <param name="onEnded">
    /// Called at the end of the flight, even if the item was removed before it has landed, for example because the hero was
    /// hidden.
    /// </param>
    public static void OnLanding(LootAnimation item, Action<LootAnimation> onLanded, Action? onEnded = null) =>
        item.OnFlyComplete.Take(1).Subscribe(onLanded, _ =>
        {
            if (item.Object.Scene is not { IsClosing: true })
                onEnded?.Invoke();
        });

    /// <param name="owner">The flight ends when this object is destroyed. If null, it ends with the level.</param>
    public Sequence NewFlight(SceneObject? owner = null) => new Sequence().EndWith(owner ?? _owner);

    /// <summary>
    /// Returns a callback to be called at the end of each item's flight. After the last one, the zone can start another
    /// flight.
    /// </summary>
    private static Action CreateCountdown(int itemCount, TriggerZone zone, Tween flight, Action? complete)
    {
        var endedCount = 0;
        return () =>
        {
            endedCount++;
            if (endedCount < itemCount)
                return;

            zone.ClearCurrencyTween(flight);
            complete?.Invoke();
        };
    }

    /// <summary>Returns a callback to be called at the end of each item's flight, which the wallet counts.</summary>
    private static Action CreateCountdown(int itemCount, ICurrencyWallet wallet, Action? complete)
    {
        wallet.ResetIsComplete();
        return () =>
        {
            wallet.CompletedLootAnimationCount++;

            // Compared with the total, not with the number of started items: in a long frame these may all land before the
            // next one starts, and the caller would begin a second payment.
            if (wallet.CompletedLootAnimationCount == itemCount)
                complete?.Invoke();
        };
    }

    private static float GetSpawnDelay(LootAnimation item) => item.LootData.LootDropData.SpawnDelayInSequence;

    /// <summary>Starts the items one after the other.</summary>
    private static Sequence Launch<T>(Sequence flight, IEnumerable<T> items, Func<T, float> spacing, Action<T> start)
    {
        foreach (var (i, item) in items.Index())
            flight.CallAt(spacing(item) * i, () => start(item));
        return flight;
    }

    /// <summary>Starts items that exist already, beginning with the last one.</summary>
    /// <param name="onEnded">Called for each item that has landed, or was removed before.</param>
    private Sequence LaunchExisting(Sequence flight, IEnumerable<LootAnimation> items, Func<LootAnimation, float> spacing,
        bool playSound, Action<LootAnimation> start, Action<LootAnimation>? onLanded, Action? onEnded = null) =>
        Launch(flight, items.Reverse(), spacing, item =>
        {
            // Items that have been returned to their pool still exist, but are inactive.
            if (!item.Exists() || !item.Object.Active)
            {
                onEnded?.Invoke();
                return;
            }

            OnLanding(item, _ =>
            {
                if (playSound && item.IsAudible)
                    signalBus.Fire(new SignalPlaySoundFx(item.CurrencyAmount?.Currency?.SoundSpendCurrency));
                onLanded?.Invoke(item);
            }, onEnded);
            start(item);
        });
}
