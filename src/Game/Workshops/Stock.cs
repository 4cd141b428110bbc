using Game.Goods;
using Game.Tables;
using R3;

namespace Game.Workshops;

/// <summary>The goods in a building. Shelves and signs only display them.</summary>
public sealed class Stock
{
    private readonly OrderedDictionary<string, CurrencyWallet> _goods = [];
    private readonly List<CurrencyData> _acceptedGoods = [];
    private readonly Subject<CurrencyWallet> _changed = new();

    /// <summary>Raised when the amount of one kind of goods has changed.</summary>
    public Observable<CurrencyWallet> Changed => _changed;

    /// <summary>All kinds of goods that were ever accessed, including those with an amount of 0.</summary>
    /// <remarks>
    /// PERF: the concrete collection type, so that loops over it don't allocate. Customers in queues run them in every
    /// frame.
    /// </remarks>
    public OrderedDictionary<string, CurrencyWallet>.ValueCollection Goods => _goods.Values;

    /// <summary>The goods that the building takes at its level.</summary>
    public IReadOnlyList<CurrencyData> AcceptedGoods => _acceptedGoods;

    /// <summary>The space left for each of the accepted goods. Those without space aren't included.</summary>
    public IEnumerable<CurrencyAmount> SpaceLeft => _acceptedGoods.Where(currency => !this[currency.Id].IsFull)
        .Select(currency => new CurrencyAmount(currency, this[currency.Id].Remaining));

    /// <summary>Whether the building takes these goods at its level, and has space for all of them.</summary>
    public bool HasSpaceFor(CurrencyAmount goods) =>
        _acceptedGoods.Contains(goods.Currency!) && this[goods.Id].Remaining >= goods.Amount;

    public long Sum => _goods.Values.Sum(static good => good.AccumulatedProgressAmount);

    public CurrencyWallet this[string currencyId] => _goods.TryGetValue(currencyId, out var wallet) ? wallet : Create(currencyId);

    /// <summary>Sets which goods the building takes, and how many. Others stay in stock until they are taken out.</summary>
    public void SetCapacities(IEnumerable<(CurrencyData Currency, int Capacity)> goods)
    {
        _acceptedGoods.Clear();
        foreach (var (currency, capacity) in goods)
        {
            _acceptedGoods.Add(currency);
            this[currency.Id].SetMaxProgress(capacity);
        }
    }

    /// <summary>
    /// Restores the saved amounts, even if they exceed the capacity: the hero and a porter may have delivered at once.
    /// </summary>
    public void Restore(IReadOnlyDictionary<string, long> savedAmounts)
    {
        foreach (var currency in _acceptedGoods)
        {
            var wallet = this[currency.Id];
            if (savedAmounts.TryGetValue(currency.Id, out var amount))
                wallet.SetAccumulatedProgressAmount(Math.Clamp(amount, 0, int.MaxValue));
        }
    }

    public void Add(string currencyId, long amount) => this[currencyId].IncrementProgress(amount);

    private CurrencyWallet Create(string currencyId)
    {
        var wallet = new CurrencyWallet();
        wallet.SetCurrencyId(currencyId);
        wallet.OnSetProgress.Subscribe(_ => _changed.OnNext(wallet));
        _goods.Add(currencyId, wallet);
        return wallet;
    }
}
