using Content.Models;

namespace Content.Buildings;

/// <summary>What is special about a building: its looks, its roles, and what stands around it.</summary>
/// <param name="id">Also its name in the saved game.</param>
internal sealed class Site(string id)
{
    public static readonly Vector3 Front = new(0, 0, -4.2f);

    public string Id { get; } = id;

    public StagedModel Looks { get; } = HomeLooks.All[id];

    /// <summary>Where it is paid for, seen from its middle. The player sees buildings from the south.</summary>
    public Vector3 Door { get; init; } = Front;

    /// <summary>Stands from the start and costs nothing.</summary>
    public bool IsGiven { get; init; }

    /// <summary>Its next levels are paid for before its door; otherwise they come by themselves.</summary>
    public bool HasUpgradeZone { get; init; } = true;

    /// <summary>Its zone opens a window instead of taking goods.</summary>
    public bool HasUpgradeWindow { get; init; }

    /// <summary>
    /// A place on the holm that matters from the day on which the building stands: the camera shows it then.
    /// </summary>
    public Vector2? Opens { get; private set; }

    /// <summary>The camera goes far out to see it rise, level by level, under fireworks.</summary>
    public bool IsLandmark { get; private set; }

    /// <summary>The hero gains by each of its levels: the camera shows it when the next one can be had.</summary>
    public bool CallsForUpgrade { get; init; }

    /// <summary>It opens beside whoever has opened it: the camera needn't show him where.</summary>
    public bool IsNextDoor { get; init; }

    /// <summary>Says over the roof what a level has brought.</summary>
    public Func<int, SceneObject>? Gain { get; init; }

    /// <summary>The roles that the building plays, in their order.</summary>
    public List<SceneComponent> Roles { get; } = [];

    /// <summary>Piles, signs and further zones. They look to the camera, whichever way the building turns.</summary>
    public List<SceneObject> Parts { get; } = [];

    /// <inheritdoc cref="Opens"/>
    public Site Opening(Vector2 place)
    {
        Opens = place;
        return this;
    }

    /// <inheritdoc cref="IsLandmark"/>
    public Site AsLandmark()
    {
        IsLandmark = true;
        return this;
    }
}
