using Game.Effects;
using Game.Units;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>
/// Shows goods on their way through the world. Whoever sent them counts what has arrived, but for what lies on the ground.
/// Ending a flight keeps further items from starting; those in the air still land.
/// </summary>
public sealed class CurrencyFlights(ICurrencyController currencyController, PoolController poolController,
    ILootAnimationFactory factory, SignalBus signalBus, Scene scene)
{
    /// <summary>Where somebody's goods fly from.</summary>
    private static readonly Vector3 Chest = Vector3.UnitY;

    private const float QuickSpacing = 0.07f;
    private const float QuickSeconds = 1;

    private readonly List<(ICurrencyWallet Wallet, LootAnimation Item)> _spent = [];
    private readonly SceneObject _owner = scene.Add(new SceneObject("Currency flights"));

    /// <summary>
    /// Items fly from the target, mostly the hero, to the position. Each one that lands is the caller's to spend.
    /// </summary>
    /// <param name="useSpeed">Takes no longer than a second.</param>
    public Tween SpendGradualResources(ICurrencyWallet wallet, CurrencyAmount currency, Vector3 position,
        Transform target, Action<ICurrencyWallet, LootAnimation>? landed, Action<ICurrencyWallet>? complete,
        bool useSpeed)
    {
        var data = currency.Currency!.LootData;
        var spacing = useSpeed ? QuickSpacing : data.LootDropData.SpendDelayInSequence;
        long[] shares = [.. LootShares.Gradual(currency.Amount, spacing, useSpeed ? QuickSeconds : data.MaxSpendDuration)];
        var flight = NewFlight().Named(wallet.CurrencyId);
        wallet.CompletedLootAnimationCount = wallet.ActivatedLootAnimationCount = 0;
        for (var i = 0; i < shares.Length; i++)
        {
            var share = shares[i];
            flight.CallAt(spacing * i, () =>
            {
                if (!target.Exists())
                    return;
                wallet.ActivatedLootAnimationCount++;
                var item = Spawn(new CurrencyAmount(currency.Currency, share), target.Position + Chest);
                item.SetFlyPosition(position);
                item.Drop(isSpend: true);
                _spent.Add((wallet, item));
                OnLanding(item, _ =>
                {
                    _spent.Remove((wallet, item));
                    wallet.CompletedLootAnimationCount++;
                    landed?.Invoke(wallet, item);
                    // Not "all that have started": in a long frame those may land before the next ones start, and a second
                    // payment would begin beside this one.
                    if (wallet.CompletedLootAnimationCount == shares.Length)
                        complete?.Invoke(wallet);
                });
            });
        }

        return flight;
    }

    /// <summary>Ends the items of <see cref="SpendGradualResources"/> that fly there: the hero has left.</summary>
    public void ClearSpendGradualResources(ICurrencyWallet wallet)
    {
        var spent = _spent.FindAll(flying => flying.Wallet == wallet);
        _spent.RemoveAll(flying => flying.Wallet == wallet);
        foreach (var (_, item) in spent)
            item.DestroyProcess();
    }

    /// <summary>Items leap to the hero. Adding the currency is up to the caller.</summary>
    public Tween PlayerMainAddCurrency(CurrencyAmount currency, Vector3 position, Transform target,
        Action? complete = null, Action<int>? iteration = null)
    {
        var data = currency.Currency!.LootData;
        var drop = data.LootDropData;
        var count = (int)Math.Min(currency.Amount, iteration is null ? drop.MaxLootCount : int.MaxValue);
        var flight = NewFlight();
        for (var i = 0; i < count; i++)
        {
            var sum = (int)(currency.Amount / count) * (i + 1);
            flight.CallAt(drop.SpawnDelayInSequence * i, () =>
            {
                var item = Spawn(new CurrencyAmount(currency.Currency, currency.Amount / count), position);
                item.SetTarget(target);
                item.Drop(isSpend: false);
                iteration?.Invoke(sum);
            });
        }

        flight.Wait(data.GetDropFullDuration());
        return complete is null ? flight : flight.OnComplete(complete);
    }

    /// <summary>Items that exist already, the last one first.</summary>
    public Sequence DropCurrencyByLootList(IReadOnlyList<LootAnimation> items, Transform target, bool playSound,
        Action<LootAnimation>? landed = null)
    {
        var flight = NewFlight();
        Launch(flight, items, static item => item.LootData.LootDropData.SpawnDelayInSequence, item =>
        {
            OnLanding(item, _ =>
            {
                PlayLanding(item, playSound);
                landed?.Invoke(item);
            });
            item.SetTarget(target);
            item.Drop(isSpend: true);
        });
        return flight;
    }

    /// <inheritdoc cref="DropCurrencyByLootList"/>
    public Sequence DropCurrencyByLootListInCurrencyView(ICurrencyWallet wallet, IReadOnlyList<LootAnimation> items,
        Transform? target, bool playSound, Action<ICurrencyWallet, LootAnimation>? landed = null,
        Action<ICurrencyWallet>? complete = null)
    {
        var planned = items.Count;
        wallet.CompletedLootAnimationCount = wallet.ActivatedLootAnimationCount = 0;
        var flight = NewFlight(target?.Object);
        Launch(flight, items, static item => item.LootData.LootDropData.SpawnDelayInSequence, item =>
        {
            wallet.ActivatedLootAnimationCount++;
            OnLanding(item, _ =>
            {
                PlayLanding(item, playSound);
                landed?.Invoke(wallet, item);
            }, Arrive);
            if (target is not null)
                item.SetTarget(target);
            item.SetBlockDestroy(false);
            item.SetShouldStack(false);
            item.Drop(isSpend: true);
        }, gone: Arrive);
        return flight;

        void Arrive()
        {
            if (++wallet.CompletedLootAnimationCount == planned)
                complete?.Invoke(wallet);
        }
    }

    /// <summary>From a pile to the hero, or from a back to a pile.</summary>
    public Sequence GetSetCurrencyLootListByZone(TriggerZone zone, IReadOnlyList<LootAnimation> items, Transform? target,
        bool playSound, Action? complete = null, Action<LootAnimation>? started = null,
        Action<LootAnimation>? landed = null, bool drop = true)
    {
        var flight = NewFlight(zone.Object);
        var arrive = Countdown(items.Count, zone, flight, complete);
        zone.CurrencyTween = flight;
        Launch(flight, items, item => Math.Min(item.LootData.LootDropData.SpawnDelayInSequence,
            item.LootData.MaxDropDuration / items.Count), item =>
        {
            OnLanding(item, _ =>
            {
                if (!zone.Exists())
                    return;
                PlayLanding(item, playSound);
                landed?.Invoke(item);
            }, arrive);
            if (target is not null)
                item.SetTarget(target);
            if (drop)
                item.Drop(isSpend: true);
            started?.Invoke(item);
        }, gone: arrive);
        return flight;
    }

    /// <summary>Somebody pays into the pile of a building.</summary>
    /// <param name="currency">Its amount is the number of items.</param>
    /// <param name="amountInLoot">What one item carries.</param>
    /// <param name="additionalLast">What the last one carries besides.</param>
    /// <param name="started">Called with each item, which belongs to the pile from then on.</param>
    public Sequence AddToDropZone(GameEntity entity, TriggerZone zone, StockZone? stockZone, Transform target,
        Transform source, CurrencyAmount currency, Action? complete = null, Action<LootAnimation>? landed = null,
        long amountInLoot = 1, long additionalLast = 0, Action<LootAnimation>? started = null)
    {
        var planned = currency.Amount;
        var flight = NewFlight();
        var arrive = Countdown(planned, zone, flight, complete);
        var visible = entity.HasBuildingCollectionZone
            ? entity.BuildingCollectionZone.Data.MaxVisualAmount(entity.BuildingView.BuildingView.Level)
            : int.MaxValue;
        for (var i = 0; i < planned; i++)
        {
            var share = amountInLoot + (i == planned - 1 ? additionalLast : 0);
            flight.CallAt(QuickSpacing * i, () =>
            {
                var item = factory.Create(currency.Currency!);
                item.SetCurrencyAmount(new CurrencyAmount(currency.Currency, share));
                item.Transform.Position = source.Position + Chest;
                // It belongs to the pile from now on, and whatever it was given for is gone in the same step.
                var place = stockZone?.StockFormation?.Receive(item, visible);
                started?.Invoke(item);
                OnLanding(item, _ =>
                {
                    landed?.Invoke(item);
                    StockFormation.Settle(item);
                }, arrive);
                item.SetTarget(place?.Indicator ?? target);
                item.Drop(isSpend: true);
            });
        }

        // Who owes nothing has paid.
        if (planned <= 0)
            flight.CallAt(0, arrive);
        return flight;
    }

    public LootAnimation Spawn(CurrencyAmount amount, Vector3 position)
    {
        var item = poolController.SpawnLootAnimation(amount.Currency!);
        item.SetCurrencyAmount(amount);
        item.Transform.Position = position;
        return item;
    }

    public void DropLootInGround(CurrencyAmount amount, Vector3 position, bool shouldStack, int maxInDrop,
        CharacterView? owner = null, float curveMult = 1)
    {
        foreach (var share in LootShares.OnGround(amount.Amount, maxInDrop))
        {
            DropOnTheGround(new CurrencyAmount(amount.Currency, share), position, shouldStack, curveMult)
                .SetOwnerCharacterView(owner);
        }
    }

    public LootAnimation DropOnTheGround(CurrencyAmount amount, Vector3 position, bool shouldStack, float curveMult = 1)
    {
        // Items on a back may stay there for good: they would empty the pool.
        var item = shouldStack ? factory.Create(amount.Currency!) : poolController.SpawnLootAnimation(amount.Currency!);
        item.Transform.Position = position;
        item.SetShouldStack(shouldStack);
        item.SetCommonCurveMult(curveMult);
        item.DropOnTheGround(amount);
        currencyController.AddTransaction(amount, isWaiting: true);
        // Else it is settled by the back that it comes onto.
        if (shouldStack)
            return item;
        item.SetNeedShowResourceIndicator(true);
        OnLanding(item, _ => currencyController.CompleteTransaction(amount));
        return item;
    }

    public void DropInCharacterStack(CurrencyAmount amount, Vector3 position, CharacterView carrier)
    {
        var item = factory.Create(amount.Currency!);
        item.Transform.Position = position;
        item.DropInCharacterStack(amount, carrier);
    }

    /// <param name="over">Also for an item that ends on its way, as those of a hero do who is hidden meanwhile.</param>
    public static void OnLanding(LootAnimation item, Action<LootAnimation> landed, Action? over = null) =>
        item.OnFlyComplete.Take(1).Subscribe(landed, _ =>
        {
            if (item.Object.Scene is not { IsClosing: true })
                over?.Invoke();
        });

    /// <param name="owner">It ends with this thing; with the level, if there is none.</param>
    public Sequence NewFlight(SceneObject? owner = null) => new Sequence().EndWith(owner ?? _owner);

    /// <summary>To be called with each item that has arrived: after the last one the zone is open again.</summary>
    private static Action Countdown(long planned, TriggerZone zone, Tween flight, Action? complete)
    {
        var arrived = 0;
        return () =>
        {
            if (++arrived < planned)
                return;
            zone.Open(flight);
            complete?.Invoke();
        };
    }

    /// <param name="gone">Called for an item that somebody has ended before its turn.</param>
    private static void Launch(Sequence flight, IReadOnlyList<LootAnimation> items, Func<LootAnimation, float> spacing,
        Action<LootAnimation> start, Action? gone = null)
    {
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[items.Count - 1 - i];
            flight.CallAt(spacing(item) * i, () =>
            {
                if (item.Exists())
                    start(item);
                else
                    gone?.Invoke();
            });
        }
    }

    private void PlayLanding(LootAnimation item, bool playSound)
    {
        if (playSound && item.IsHeard)
            signalBus.Fire(new SignalPlaySoundFx(item.CurrencyAmount?.Currency?.SoundSpendCurrency));
    }
}
