using Dao;
using Newtonsoft.Json;

namespace Game.Goods;

/// <summary>
/// So much of a currency. An amount that was read from a file knows only the id of its currency until the game data
/// binds it. Amounts are told apart by identity: two times five wood are two piles.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CurrencyAmount : IToJsonWithOutObject
{
    private string _id = "";
    private string? _guid;

    public CurrencyAmount(CurrencyData? currency, long amount)
    {
        Currency = currency;
        Amount = amount;
    }

    [JsonConstructor]
    private CurrencyAmount()
    {
    }

    [JsonProperty]
    public string Id
    {
        get => _id.Length > 0 ? _id : Currency?.Id ?? "";
        set => _id = value ?? "";
    }

    [JsonProperty]
    public long Amount { get; private set; }

    public CurrencyData? Currency { get; private set; }

    /// <summary>Tells this quantity from others of the same currency.</summary>
    public string Guid
    {
        get => _guid ??= System.Guid.NewGuid().ToString();
        set => _guid = value;
    }

    public bool IsValid => Currency is not null;

    /// <summary>An amount that is still to be bound.</summary>
    public static CurrencyAmount OfId(string id, long amount) => new(null, amount) { Id = id };

    public void SetCurrencyData(CurrencyData? currency) => Currency = currency;

    public void SetNewGuid(string guid) => Guid = guid;

    public void SetAmount(long value) => Amount = Math.Max(value, 0);

    /// <summary>Who owes something has nothing.</summary>
    public void ClampToZero() => SetAmount(Amount);

    public void AddAmount(long value) => SetAmount(Sum(Amount, value));

    public void RemoveAmount(long value) => SetAmount(Amount - value);

    public bool CanRemoveAmount(long value) => Amount >= value;

    public bool IsEquivalent(CurrencyData data) => Currency?.Id == data.Id;

    public bool IsAmountEquivalent(CurrencyAmount other) =>
        Currency is { } mine && other.Currency is { } theirs && mine.Id == theirs.Id && Amount == other.Amount;

    public CurrencyAmount Copy() => new(Currency, Amount) { _id = _id };

    /// <summary>A bonus is never rounded up.</summary>
    public CurrencyAmount Multiplied(float factor) => new(Currency, (long)(Amount * factor)) { _id = _id };

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Id.ToJson(nameof(Id), writer);
        Amount.ToJson(nameof(Amount), writer);
    }

    public override string ToString() => $"{Id} : {Amount}";

    // A heap that overflows would be worth nothing.
    private static long Sum(long a, long b) => a > 0 && b > long.MaxValue - a ? long.MaxValue : a + b;
}
