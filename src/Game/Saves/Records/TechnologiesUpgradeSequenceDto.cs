using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class TechnologiesUpgradeSequenceDto : IToJsonWithOutObject
{
    public string idSequence { get; set; } = "";

    public int level { get; set; }

    /// <summary>A speed-up moves it back.</summary>
    public DateTime TimerStartDate { get; set; }

    /// <summary>From the start of a research until it is claimed.</summary>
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
