namespace Game.UiViews;

/// <summary>Words about help that waits on an island, and perhaps buttons to have it.</summary>
public abstract class UiIslandReward : UiRewardBase
{
    /// <summary>All that can be pressed.</summary>
    public SceneObject RootWays { get; set; } = null!;

    /// <summary>There from the moment when it is his.</summary>
    public SceneObject? RootTaken { get; set; }
}
