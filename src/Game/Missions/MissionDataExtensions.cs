using Game.Tables;

namespace Game.Missions;

public static class MissionDataExtensions
{
    /// <summary>Returns the text key for the description of missions of this type.</summary>
    public static string GetMissionCaptionTemplate(this GameData gameData, string missionType)
    {
        if (gameData.GetDataBase<MissionsData>().FindCaptionTemplate(missionType) is { } template)
            return template;

        Log.Error($"GetMissionCaptionTemplate error not found for missionType = {missionType}");
        return "";
    }
}
