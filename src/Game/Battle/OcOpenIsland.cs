using Game.Entities;

namespace Game.Battle;

/// <summary>An island, or the part of one that is being fought for: it comes out of the clouds when it opens.</summary>
public class OcOpenIsland : ObjectComponent
{
    public OcCastle? Castle { get; init; }

    /// <summary>Of several open ones the highest counts.</summary>
    public int SortOrder { get; init; }

    /// <summary>Where the camera goes to show the island.</summary>
    public SceneObject? OpenIslandCameraTargetPoint { get; init; }

    /// <summary>Where the ballista aims first, as long as it is there.</summary>
    public SceneObject? BallistaTargetPoint { get; init; }

    /// <summary>Boxes in which it may aim: their place and scale.</summary>
    public IReadOnlyList<Transform> BallistaTargetIndicatorMoveZones { get; init; } = [];

    public SceneObject? CloudIslandRoot { get; init; }

    public IReadOnlyList<SceneObject> ShowSceneObjects { get; init; } = [];

    public IReadOnlyList<SceneObject> HideSceneObjects { get; init; } = [];

    public bool IsActivate { get; private set; }

    public override void Init() => Entity.AddOpenIsland(this);

    public void Activate(bool active)
    {
        IsActivate = active;
        foreach (var shown in ShowSceneObjects)
            shown.Active = active;
        foreach (var hidden in HideSceneObjects)
            hidden.Active = !active;
        if (active)
            HideIslandCloud();
        else if (CloudIslandRoot is { } cloud)
            cloud.Active = true;
    }

    public void HideIslandCloud()
    {
        if (CloudIslandRoot is { } cloud)
            cloud.Active = false;
    }
}
