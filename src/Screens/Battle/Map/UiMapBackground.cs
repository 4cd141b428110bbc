namespace Game.UiViews;

/// <summary>A section of the map, with places for several castles.</summary>
public sealed class UiMapBackground : SceneComponent
{
    /// <summary>Parent of the path to the next section.</summary>
    public SceneObject RootConnector { get; set; } = null!;

    /// <summary>Places of the castles, in the order in which they are attacked.</summary>
    public IReadOnlyList<SceneObject> Spots { get; set; } = [];

    /// <summary>The paths between the castles: each leads from one to the next.</summary>
    public IReadOnlyList<SceneObject> Paths { get; set; } = [];
}
