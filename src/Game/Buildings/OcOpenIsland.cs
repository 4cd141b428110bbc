using Game.Battle;
using Game.Entities;

namespace Game.Buildings;

/// <summary>An island, or a part of one where a battle takes place. It is hidden by clouds until it opens.</summary>
public class OcOpenIsland : ObjectComponent
{
    public OcCastle? Castle { get; init; }

    /// <summary>Priority among the open islands. The one with the highest value is used.</summary>
    public int SortOrder { get; init; }

    /// <summary>The camera moves here to show the island.</summary>
    public SceneObject? OpenIslandCameraTargetPoint { get; init; }

    /// <summary>Initial target of the ballista. It is ignored when this object has been destroyed.</summary>
    public SceneObject? BallistaTargetPoint { get; init; }

    /// <summary>
    /// Boxes in which the ballista can aim, defined by position and scale. If there are none, it uses its own ones.
    /// </summary>
    public IReadOnlyList<Transform> BallistaTargetIndicatorMoveZones { get; init; } = [];

    public SceneObject? CloudIslandRoot { get; init; }

    public IReadOnlyList<SceneObject> ShowSceneObjects { get; init; } = [];

    public IReadOnlyList<SceneObject> HideSceneObjects { get; init; } = [];

    public bool IsActivate { get; private set; }

    public override void Init() => Entity.AddOpenIsland(this);

    public void Activate(bool active)
    {
        IsActivate = active;
        foreach (var shownObject in ShowSceneObjects)
            shownObject.Active = active;
        foreach (var hiddenObject in HideSceneObjects)
            hiddenObject.Active = !active;

        if (active)
            HideIslandCloud();
        else if (CloudIslandRoot is { } cloud)
            cloud.Active = true;
    }

    public void HideIslandCloud() => CloudIslandRoot?.Active = false;
}
