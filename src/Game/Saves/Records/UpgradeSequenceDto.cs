using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class UpgradeSequenceDto : IToJsonWithOutObject
{
    public EUpgradeSequenceType Type { get; set; }

    /// <summary>The game doesn't use this value, but saved games contain it.</summary>
    public string? IdOptional { get; set; }

    public int Level { get; set; }

    /// <summary>Start of the upgrade. Speeding it up sets an earlier time.</summary>
    public DateTime TimerStartDate { get; set; }

    /// <summary>Whether an upgrade was started and isn't claimed yet.</summary>
    public bool TimerActive { get; set; }

    /// <summary>The game doesn't use this value, but saved games contain it.</summary>
    public bool IsComplete { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        Type.ToJson(nameof(Type), writer);
        IdOptional.ToJson(nameof(IdOptional), writer);
        Level.ToJson(nameof(Level), writer);
        TimerStartDate.ToJson(nameof(TimerStartDate), writer);
        TimerActive.ToJson(nameof(TimerActive), writer);
        IsComplete.ToJson(nameof(IsComplete), writer);
    }

    public override string ToString() => $"Type: {Type}, Level: {Level}";
}
