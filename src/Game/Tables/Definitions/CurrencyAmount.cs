using Dao;
using Newtonsoft.Json;

namespace Game.Tables;

/// <summary>
/// An amount of a currency. After it was read from a file, it only has the id of the currency until the definition is
/// assigned. Amounts are compared by reference, so two amounts of five wood are different objects.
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

    /// <summary>Identifies this amount among others of the same currency.</summary>
    public string Guid
    {
        get => _guid ??= System.Guid.NewGuid().ToString();
        set => _guid = value;
    }

    public bool IsValid => Currency is not null;

    /// <summary>Creates an amount that only has the id of its currency.</summary>
    public static CurrencyAmount OfId(string id, long amount) => new(currency: null, amount) { Id = id };

    public void SetCurrencyData(CurrencyData? currency) => Currency = currency;

    public void SetNewGuid(string guid) => Guid = guid;

    public void SetAmount(long value) => Amount = Math.Max(value, 0);

    /// <summary>Returns this amount, or 0 of the same currency if it is negative.</summary>
    public CurrencyAmount ClampedToZero() => Amount < 0 ? Multiplied(0) : this;

    public void AddAmount(long value) => SetAmount(Sum(Amount, value));

    public void RemoveAmount(long value) => SetAmount(Amount - value);

    public bool CanRemoveAmount(long value) => Amount >= value;

    public bool IsEquivalent(CurrencyData data) => Currency?.Id == data.Id;

    public bool IsAmountEquivalent(CurrencyAmount other) =>
        Currency is not null && Currency.Id == other.Currency?.Id && Amount == other.Amount;

    /// <summary>Returns the same amount with a guid of its own, so that each copy can have its own transaction.</summary>
    public CurrencyAmount Copy() => new(Currency, Amount) { _id = _id };

    /// <summary>Returns the amount multiplied by a factor, rounded down.</summary>
    public CurrencyAmount Multiplied(float factor) => new(Currency, (long)(Amount * factor)) { _id = _id };

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Id.ToJson(nameof(Id), writer);
        Amount.ToJson(nameof(Amount), writer);
    }

    public override string ToString() => $"{Id} : {Amount}";

    /// <summary>
    /// Adds two amounts. The result is limited to the highest possible number, since an overflow would become negative, and
    /// then be clamped to 0.
    /// </summary>
    private static long Sum(long a, long b) => a > 0 && b > long.MaxValue - a ? long.MaxValue : a + b;
}
