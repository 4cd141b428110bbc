/*
 * Turns the hero's goods into other currencies while he stays at one building. Begin schedules a
 * staggered Send for each good he owns, Send starts a flight of items, and Land takes each
 * arriving item from his balance and adds its price to the shared earnings. PayOut hands those
 * earnings over in batches. A wallet's SpendCurrencyTween marks a flight as running, so Begin
 * skips that currency until the flight ends or End clears the mark.
 */
using Engine.Loop;
using Engine.Scenes;
using Game.Controllers.Characters;
using Game.Controllers.Currencies;
using Game.Models.Buildings;
using Game.Models.Currency;
using Game.Models.Loot;
using Game.Providers;
using Game.Settings;
using Game.Settings.Tables;

namespace Game.Systems.Buildings;

/// <summary>
/// Sells at one building all that the hero has, for as long as he stays. What lands there is paid out twice a second.
/// </summary>
public sealed class ResourceSale(BuildingView building, GameData gameData, GameLoop loop,
    ICurrencyController currencyController, ICharactersController charactersController, IRewardProvider rewardProvider)
{
    private const float PayoutSeconds = 0.5f;

    private readonly Dictionary<string, CurrencyWallet> _wallets = [];
    private readonly Dictionary<string, long> _earned = [];
    private readonly List<TimedCall> _starts = [];
    private TimedCall? _payout;

    /// <summary>So much of this currency has landed.</summary>
    public event Action<string>? Sold;

    /// <summary>What the building takes at its level.</summary>
    public IReadOnlyList<ResDisposeScheme> Goods =>
        gameData.GetDataBase<ResDisposeData>().GetAvailableDataByLevelSellFromLevel(building.Level);

    /// <summary>One currency after the other sets out.</summary>
    public void Begin()
    {
        foreach (var row in Goods)
        {
            if (currencyController.GetAmount(row.ResourceDisposeCur) <= 0
                || Wallet(row.ResourceDisposeCur).SpendCurrencyTween is not null)
                continue;
            // The delay grows with the flights already scheduled, not with the row's position. If
            // the second of three goods is skipped, the first leaves at 0 and the third after one
            // delay.
            _starts.Add(loop.Timers.After(gameData.spawnMultipleLootDelay * _starts.Count, () => Send(row), unscaled: true)
                .EndWith(building));
        }
    }

    /// <summary>The hero has left. What is in the air is still sold.</summary>
    public void End()
    {
        // Emptying the list also resets the stagger, so the next Begin starts at 0 again. Earnings
        // and their timer are left alone, so a pending payout still comes.
        _starts.ForEach(static start => start.Kill());
        _starts.Clear();
        foreach (var wallet in _wallets.Values)
        {
            wallet.SpendCurrencyTween?.Kill();
            wallet.SpendCurrencyTween = null;
        }
    }

    private CurrencyWallet Wallet(string currencyId)
    {
        if (!_wallets.TryGetValue(currencyId, out var wallet))
            _wallets.Add(currencyId, wallet = new CurrencyWallet());
        return wallet;
    }

    private void Send(ResDisposeScheme row)
    {
        // The balance is read again because it may have changed during the delay since Begin.
        var (currency, amount) = (gameData.GetCurrencyData(row.ResourceDisposeCur),
            currencyController.GetAmount(row.ResourceDisposeCur));
        if (currency is null || amount <= 0 || charactersController.PlayerMain is not { } hero || !hero.Exists())
            return;
        var (wallet, price) = (Wallet(currency.Id), rewardProvider.GetSellPrice(row));
        // Wallets are reused between flights, so the old progress has to go before the new maximum
        // is set.
        wallet.Reset();
        wallet.SetMaxProgress(amount);
        wallet.SpendCurrencyTween = currencyController.SpendGradualResources(wallet, new CurrencyAmount(currency, amount),
            building.Transform.Position, hero.Transform, (_, item) => Land(row, price, item),
            _ => wallet.SpendCurrencyTween = null, useSpeed: false);
    }

    private void Land(ResDisposeScheme row, long price, LootAnimation item)
    {
        // Some of it may have been spent elsewhere meanwhile.
        var amount = Math.Min(item.CurrencyAmount?.Amount ?? 0, currencyController.GetAmount(row.ResourceDisposeCur));
        if (amount <= 0)
            return;
        currencyController.SpendCurrency(new CurrencyAmount(item.CurrencyAmount!.Currency, amount));
        // Keyed by the currency received, so different goods can add to one sum: 3 items at 10 and
        // 2 at 5 make 40.
        _earned[row.CurrencyExchange] = _earned.GetValueOrDefault(row.CurrencyExchange) + price * amount;
        Sold?.Invoke(row.ResourceDisposeCur);
        // A landing doesn't restart a running timer. Items that land 0 and 0.4 seconds after it
        // started are paid together at 0.5, and a steady stream can't postpone the payout.
        if (_payout is not { IsOver: false })
            _payout = loop.Timers.After(PayoutSeconds, PayOut).EndWith(building);
    }

    private void PayOut()
    {
        foreach (var (currencyId, amount) in _earned)
            currencyController.SpendGradualToResourcePanel(new CurrencyAmount(gameData.GetCurrencyData(currencyId), amount),
                building.Transform);
        _earned.Clear();
    }
}
