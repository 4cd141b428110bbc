namespace Game.UiViews;

/// <summary>A piece of the sea with places for castles.</summary>
public sealed class UiMapBackground : SceneComponent
{
    /// <summary>The way to the next piece.</summary>
    public SceneObject RootConnector { get; set; } = null!;

    /// <summary>In the order in which they are taken.</summary>
    public IReadOnlyList<SceneObject> Spots { get; set; } = [];

    /// <summary>From each spot to the next.</summary>
    public IReadOnlyList<SceneObject> Ways { get; set; } = [];
}
