using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class TechnologiesUpgradeSequenceDto : IToJsonWithOutObject
{
    public string idSequence { get; set; } = "";

    public int level { get; set; }

    /// <summary>Start of the research. Speeding it up sets an earlier time.</summary>
    public DateTime TimerStartDate { get; set; }

    /// <summary>Whether a research was started and isn't claimed yet.</summary>
    public bool TimerActive { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        idSequence.ToJson(nameof(idSequence), writer);
        level.ToJson(nameof(level), writer);
        TimerStartDate.ToJson(nameof(TimerStartDate), writer);
        TimerActive.ToJson(nameof(TimerActive), writer);
    }

    public override string ToString() => $"idSequence: {idSequence}, level: {level}";
}
