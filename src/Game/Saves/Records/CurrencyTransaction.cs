using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

/// <summary>
/// An amount that hasn't reached the player's balance yet. It is saved, and added later if the game is closed before.
/// </summary>
public sealed class CurrencyTransaction : IToJsonWithOutObject
{
    public CurrencyTransaction(string id, long amount, string guid)
    {
        Id = id;
        Amount = amount;
        Guid = guid;
        CreatedDateTime = GameLoop.Current.Clock.UtcNow;
    }

    [JsonConstructor]
    private CurrencyTransaction()
    {
    }

    public string Id { get; set; } = "";

    public long Amount { get; set; }

    public string Guid { get; set; } = "";

    public DateTime CreatedDateTime { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Id.ToJson(nameof(Id), writer);
        Amount.ToJson(nameof(Amount), writer);
        Guid.ToJson(nameof(Guid), writer);
        CreatedDateTime.ToJson(nameof(CreatedDateTime), writer);
    }
}
