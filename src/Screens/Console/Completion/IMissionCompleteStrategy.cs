using Game.Missions;

namespace Game.UiViews.Console.Completion;

/// <summary>Brings about whatever a kind of mission waits for; the game's own rules end it then.</summary>
public interface IMissionCompleteStrategy
{
    /// <summary>The kind, by the name that the tables use.</summary>
    string MissionType { get; }

    /// <exception cref="MissionCompleteException">It can't be done in this level, and nothing was changed.</exception>
    void Complete(Mission mission);
}

public sealed class MissionCompleteException(string message) : Exception(message);
