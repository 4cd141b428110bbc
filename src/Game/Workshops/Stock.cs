using Game.Goods;
using R3;

namespace Game.Workshops;

/// <summary>The goods inside a building. Shelves and signs only show them.</summary>
public sealed class Stock
{
    private readonly OrderedDictionary<string, CurrencyWallet> _goods = [];
    private readonly List<CurrencyData> _kinds = [];
    private readonly Subject<CurrencyWallet> _changed = new();

    /// <summary>There is more or less of something.</summary>
    public Observable<CurrencyWallet> Changed => _changed;

    /// <summary>Everything that the building has ever been asked for.</summary>
    /// <remarks>PERF: its own type, as queues walk over it in every frame.</remarks>
    public OrderedDictionary<string, CurrencyWallet>.ValueCollection Goods => _goods.Values;

    /// <summary>What the building takes at its level.</summary>
    public IReadOnlyList<CurrencyData> Kinds => _kinds;

    /// <summary>How much more it takes of each.</summary>
    public IEnumerable<CurrencyAmount> Room => _kinds.Where(currency => !this[currency.Id].IsFull)
        .Select(currency => new CurrencyAmount(currency, this[currency.Id].Remaining));

    public long Sum => _goods.Values.Sum(static good => good.AccumulatedProgressAmount);

    public CurrencyWallet this[string currencyId] => _goods.TryGetValue(currencyId, out var wallet) ? wallet : Open(currencyId);

    /// <summary>What the building doesn't take any more stays, until somebody takes it out.</summary>
    public void SetCapacities(IEnumerable<(CurrencyData Currency, int Capacity)> goods)
    {
        _kinds.Clear();
        foreach (var (currency, capacity) in goods)
        {
            _kinds.Add(currency);
            this[currency.Id].SetMaxProgress(capacity);
        }
    }

    /// <summary>Puts back all that was there: the hero and a porter together may have brought more than fits.</summary>
    public void Restore(IReadOnlyDictionary<string, long> saved)
    {
        foreach (var currency in _kinds)
        {
            var wallet = this[currency.Id];
            if (saved.TryGetValue(currency.Id, out var amount))
                wallet.SetAccumulatedProgressAmount(Math.Clamp(amount, 0, int.MaxValue));
        }
    }

    public void Add(string currencyId, long amount) => this[currencyId].IncrementProgress(amount);

    private CurrencyWallet Open(string currencyId)
    {
        var wallet = new CurrencyWallet();
        wallet.SetCurrencyId(currencyId);
        wallet.OnSetProgress.Subscribe(_ => _changed.OnNext(wallet));
        _goods.Add(currencyId, wallet);
        return wallet;
    }
}
