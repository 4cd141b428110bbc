using Game.World;

namespace Game.Guide;

/// <summary>A building that the player could build next, and the arrow to it.</summary>
public sealed class BuildingArrow(GameEntity entity)
{
    public GameEntity Entity { get; } = entity;

    public TargetIndicatorUnlockView? Indicator { get; set; }

    /// <summary>Whether an arrow was requested. It is only created when the building's zone is visible.</summary>
    public bool HasIndicator { get; set; }
}
