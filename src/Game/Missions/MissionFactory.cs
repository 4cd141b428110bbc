using Game.Tables;
using Game.Ui;

namespace Game.Missions;

/// <summary>Creates missions from their table rows.</summary>
public sealed class MissionFactory(Container container, GameData gameData, ILocalizationProvider localizationProvider)
{
    /// <summary>Maximum number of replacements in a row. Prevents an endless loop if buildings require each other.</summary>
    private const int MaxReplacements = 20;

    /// <inheritdoc cref="IMissionsController.CreateMission"/>
    public Mission? Create(MissionData row)
    {
        if (container.Find<Mission>(row.MissionType) is not { } mission)
            return null;

        mission.MissionData = row;
        mission.SetCaptionTemplate(GetCaption(mission));
        return mission;
    }

    /// <summary>
    /// Returns the translated caption. This is the special one for <see cref="Mission.CaptionSuffix"/> if it exists. For
    /// example, some "buildings" are really cleared away.
    /// </summary>
    public string GetCaption(Mission mission)
    {
        var defaultKey = gameData.GetMissionCaptionTemplate(mission.MissionData.MissionType);
        var specialKey = $"{defaultKey}_{mission.CaptionSuffix}";
        return localizationProvider.Get(localizationProvider.HasKey(specialKey) ? specialKey : defaultKey);
    }

    /// <summary>Returns the mission that can be done now: this one, or a new one that has to be completed first.</summary>
    public Mission ReplaceIfBlocked(Mission requested)
    {
        var candidate = requested;
        for (var i = 0; i < MaxReplacements; i++)
        {
            var (row, buildingId) = candidate.GetMockMissionData();
            if (row is null || Create(row) is not { } replacement)
                return candidate;

            replacement.SetMockData(requested.MissionData.GetAnalyticsParams(), buildingId);
            candidate = replacement;
        }

        return requested;
    }
}
