using System.Numerics;
using Engine.Composition;
using Engine.Scenes;
using Engine.Tweens;
using Game.Effects;
using Game.Units;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>
/// Shows currency on its way through the world. What has arrived is counted by whoever sent it. Ending a flight keeps
/// further items from starting; those in the air still land.
/// </summary>
internal sealed class CurrencyFlights(PoolController poolController, ILootAnimationFactory factory, SignalBus signalBus,
    SceneObject owner)
{
    /// <summary>Where somebody's goods fly from: before his chest they would hide his face.</summary>
    private static readonly Vector3 BesideShoulder = new(0.6f, 1, 0.2f);

    private const float QuickSpacing = 0.07f;
    private const float QuickSeconds = 1;
    private const float LongestSeconds = 3;

    private readonly List<(ICurrencyWallet Wallet, LootAnimation Item)> _spent = [];

    /// <summary>Into something that is paid bit by bit.</summary>
    public Tween ToWallet(ICurrencyWallet wallet, CurrencyAmount currency, Vector3 position, Transform target,
        Action<ICurrencyWallet, LootAnimation>? landed, Action<ICurrencyWallet>? complete, bool useSpeed)
    {
        var data = currency.Currency!.LootData;
        var spacing = useSpeed ? QuickSpacing : data?.LootDropData.SpendDelayInSequence ?? 0.1f;
        var longest = useSpeed ? QuickSeconds : OrUsual(data?.MaxSpendDuration);
        long[] shares = [.. LootShares.Gradual(currency.Amount, spacing, longest)];
        var flight = NewFlight(owner).Named(wallet.CurrencyId);
        wallet.CompletedLootAnimationCount = wallet.ActivatedLootAnimationCount = 0;
        for (var i = 0; i < shares.Length; i++)
        {
            var share = shares[i];
            flight.CallAt(spacing * i, () =>
            {
                if (!target.Exists())
                    return;
                wallet.ActivatedLootAnimationCount++;
                var item = Spawn(currency.Currency!, share, target.Position + BesideShoulder);
                item.SetFlyPosition(position);
                item.Drop(isSpend: true);
                _spent.Add((wallet, item));
                OnLanding(item, _ =>
                {
                    _spent.Remove((wallet, item));
                    wallet.CompletedLootAnimationCount++;
                    landed?.Invoke(wallet, item);
                    // Not "all that have started": a slow start would end the payment early, and begin a second one.
                    if (wallet.CompletedLootAnimationCount == shares.Length)
                        complete?.Invoke(wallet);
                });
            });
        }

        return flight;
    }

    /// <summary>Ends what flies to the wallet, before it is paid.</summary>
    public void ClearSpent(ICurrencyWallet wallet)
    {
        var spent = _spent.FindAll(flying => flying.Wallet == wallet);
        _spent.RemoveAll(flying => flying.Wallet == wallet);
        foreach (var (_, item) in spent)
            item.DestroyProcess();
    }

    /// <summary>Out of something that was struck, to the hero.</summary>
    public Tween ToHero(CurrencyAmount currency, Vector3 position, Transform target, Action? complete,
        Action<int>? iteration)
    {
        var data = currency.Currency!.LootData ?? new LootData { Name = "Usual" };
        var drop = data.LootDropData;
        var count = (int)Math.Min(currency.Amount, iteration is null ? drop.MaxLootCount : int.MaxValue);
        var flight = NewFlight(owner);
        for (var i = 0; i < count; i++)
        {
            var sum = (int)(currency.Amount / count) * (i + 1);
            flight.CallAt(drop.SpawnDelayInSequence * i, () =>
            {
                var item = Spawn(currency.Currency, currency.Amount / count, position);
                item.SetTarget(target);
                item.Drop(isSpend: false);
                iteration?.Invoke(sum);
            });
        }

        flight.Wait(data.GetDropFullDuration());
        return complete is null ? flight : flight.OnComplete(complete);
    }

    /// <summary>Items that exist already, the last one first.</summary>
    public Sequence OfItems(IReadOnlyList<LootAnimation> items, Transform target, bool playSound,
        Action<LootAnimation>? landed)
    {
        var flight = NewFlight(owner);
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

    public Sequence OfItemsIntoWallet(ICurrencyWallet wallet, IReadOnlyList<LootAnimation> items, Transform? target,
        bool playSound, Action<ICurrencyWallet, LootAnimation>? landed, Action<ICurrencyWallet>? complete)
    {
        var planned = items.Count;
        wallet.CompletedLootAnimationCount = wallet.ActivatedLootAnimationCount = 0;
        var flight = NewFlight(target?.Object ?? owner);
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
    public Sequence ThroughZone(TriggerZone zone, IReadOnlyList<LootAnimation> items, Transform? target, bool playSound,
        Action? complete, Action<LootAnimation>? started, Action<LootAnimation>? landed, bool drop)
    {
        var (planned, arrived) = (items.Count, 0);
        var flight = NewFlight(zone.Object);
        zone.CurrencyTween = flight;
        Launch(flight, items, item => Math.Min(item.LootData.LootDropData.SpawnDelayInSequence,
            item.LootData.MaxDropDuration / planned), item =>
        {
            OnLanding(item, _ =>
            {
                if (!zone.Exists())
                    return;
                PlayLanding(item, playSound);
                landed?.Invoke(item);
            }, Arrive);
            if (target is not null)
                item.SetTarget(target);
            if (drop)
                item.Drop(isSpend: true);
            started?.Invoke(item);
        }, gone: Arrive);
        return flight;

        void Arrive()
        {
            if (++arrived < planned)
                return;
            zone.Open(flight);
            complete?.Invoke();
        }
    }

    /// <summary>Somebody pays into the pile of a building.</summary>
    public Sequence IntoPile(GameEntity entity, TriggerZone zone, StockZone? stockZone, Transform target,
        Transform source, CurrencyAmount currency, Action? complete, Action<LootAnimation>? landed, long each,
        long additionalLast, Action<LootAnimation>? started)
    {
        var (planned, arrived) = (currency.Amount, 0);
        var flight = NewFlight(owner);
        var visible = entity.HasBuildingCollectionZone
            ? entity.BuildingCollectionZone.Data.MaxVisualAmount(entity.BuildingView.BuildingView.Level)
            : int.MaxValue;
        for (var i = 0; i < planned; i++)
        {
            var share = each + (i == planned - 1 ? additionalLast : 0);
            flight.CallAt(QuickSpacing * i, () =>
            {
                var item = factory.Create(currency.Currency!);
                item.SetCurrencyAmount(new CurrencyAmount(currency.Currency, share));
                item.Transform.Position = source.Position + BesideShoulder;
                // It belongs to the pile from now on, and whatever it was given for is gone in the same step.
                var place = stockZone?.StockFormation?.Receive(item, visible);
                started?.Invoke(item);
                OnLanding(item, _ =>
                {
                    landed?.Invoke(item);
                    StockFormation.Settle(item);
                }, Arrive);
                item.SetTarget(place?.Indicator ?? target);
                item.Drop(isSpend: true);
            });
        }

        return flight;

        void Arrive()
        {
            if (++arrived < planned)
                return;
            zone.Open(flight);
            complete?.Invoke();
        }
    }

    public LootAnimation Spawn(CurrencyData currency, long amount, Vector3 position)
    {
        var item = poolController.SpawnLootAnimation(currency);
        item.SetCurrencyAmount(new CurrencyAmount(currency, amount));
        item.Transform.Position = position;
        return item;
    }

    public LootAnimation ToGround(CurrencyAmount amount, Vector3 position, bool shouldStack, float curveMult)
    {
        // Items on a back may stay there for good: they would empty the pool.
        var item = shouldStack ? factory.Create(amount.Currency!) : poolController.SpawnLootAnimation(amount.Currency!);
        item.Transform.Position = position;
        item.SetShouldStack(shouldStack);
        item.SetCommonCurveMult(curveMult);
        item.DropOnTheGround(amount);
        return item;
    }

    public void OntoBack(CurrencyAmount amount, Vector3 position, CharacterView carrier)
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

    private static Sequence NewFlight(SceneObject owner) => new Sequence().EndWith(owner);

    private static float OrUsual(float? seconds) => seconds is { } given and > 0 ? given : LongestSeconds;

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
