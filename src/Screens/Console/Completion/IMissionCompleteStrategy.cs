using Game.Missions;

namespace Game.UiViews.Console.Completion;

/// <summary>
/// Fulfils the condition of a mission type, for debugging, or prepares it: the player gets what he lacks, and the hero is
/// moved to where he can fulfil it. The mission itself then completes in the normal way.
/// </summary>
public interface IMissionCompleteStrategy
{
    /// <summary>The mission type, as it is written in the tables.</summary>
    string MissionType { get; }

    /// <exception cref="MissionCompleteException">The mission can't be completed in the current level.</exception>
    void Complete(Mission mission);
}

public sealed class MissionCompleteException(string message) : Exception(message);
