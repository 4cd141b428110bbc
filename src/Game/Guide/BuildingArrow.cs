namespace Game.Guide;

/// <summary>A building that the player could build next.</summary>
public sealed class BuildingArrow(GameEntity entity)
{
    public GameEntity Entity { get; } = entity;

    public TargetIndicatorUnlockView? Indicator { get; set; }

    /// <summary>Asked for. It may still wait for the building's zone.</summary>
    public bool HasIndicator { get; set; }
}
