namespace Game.UiViews;

/// <summary>Base class of the views that offer help on an island.</summary>
public abstract class UiIslandReward : UiRewardBase
{
    /// <summary>Parent of the buttons.</summary>
    public SceneObject RootButtons { get; set; } = null!;

    /// <summary>Shown after the player has received the help.</summary>
    public SceneObject? RootReceived { get; set; }
}
