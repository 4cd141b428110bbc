/*
 * Keeps the progress and claim flag of one daily mission, which DailyMissionsDto saves under its
 * number.
 */
using Dao;
using Newtonsoft.Json;

namespace Game.Saves;

public sealed class DailyMissionProgressDto : IToJsonWithOutObject
{
    public float Progress { get; set; }

    public bool IsClaim { get; set; }

    public void ToJsonWithOutObject(JsonWriter writer)
    {
        // The names passed here come from the properties, so renaming one changes the saved
        // format.
        Progress.ToJson(nameof(Progress), writer);
        IsClaim.ToJson(nameof(IsClaim), writer);
    }

    public override string ToString() => $"Progress: {Progress}, IsClaim: {IsClaim}";
}
