namespace Game.Models.Missions;

/// <summary>A task that the player works on.</summary>
public abstract class Mission
{
    public required MissionData MissionData { get; init; }
}
