using Content.Models;
using Game.Buildings;

namespace Content.Buildings;

/// <summary>Describes a building of the home island: its models, its functions and the objects around it.</summary>
/// <param name="id">Also identifies it in the saved game.</param>
internal sealed class BuildingPlan(string id)
{
    public static readonly Vector3 Front = new(0, 0, -4.2f);

    public string Id { get; } = id;

    public StagedModel Model { get; } = HomeLooks.All[id];

    /// <summary>
    /// Position of the zone in which it is paid for, relative to its centre. The camera sees buildings from the south.
    /// </summary>
    public Vector3 Door { get; init; } = Front;

    /// <summary>Whether it exists from the start.</summary>
    public bool IsGiven { get; init; }

    /// <summary>Whether upgrades are paid for in a zone in front of its door. Otherwise they happen automatically.</summary>
    public bool HasUpgradeZone { get; init; } = true;

    /// <summary>Whether the zone opens a window instead of taking the price directly.</summary>
    public bool HasUpgradeWindow { get; init; }

    /// <summary>
    /// Position on the home island that becomes relevant once the building has been built. The camera shows it then.
    /// </summary>
    public Vector2? OpenedPosition { get; private set; }

    /// <summary>The animation with which its construction is finished.</summary>
    public EBuildingBuildAction BuildAction { get; private set; }

    /// <summary>Whether each new level is celebrated with fireworks, which the camera shows from far away.</summary>
    public bool IsLandmark { get; private set; }

    /// <summary>
    /// Whether the camera shows the building when an upgrade is available, since every level makes the hero stronger.
    /// </summary>
    public bool CallsForUpgrade { get; init; }

    /// <summary>Whether the hero is nearby when it is unlocked, so that the camera doesn't have to show it.</summary>
    public bool IsNextDoor { get; init; }

    /// <summary>Whether islands have a part of it, with the same level.</summary>
    public bool IsOnIslands { get; init; }

    /// <summary>Creates the sign above the roof that shows what a new level has brought.</summary>
    public Func<int, SceneObject>? CreateGainSign { get; init; }

    /// <summary>Components for what the building does, in the order in which they are added.</summary>
    public List<SceneComponent> Roles { get; } = [];

    /// <summary>Piles, signs and additional zones. They face the camera, independent of the building's rotation.</summary>
    public List<SceneObject> Parts { get; } = [];

    /// <inheritdoc cref="OpenedPosition"/>
    public BuildingPlan Opening(Vector2 position)
    {
        OpenedPosition = position;
        BuildAction = EBuildingBuildAction.FlyToTarget;
        return this;
    }

    /// <inheritdoc cref="IsLandmark"/>
    public BuildingPlan AsLandmark(EBuildingBuildAction animation)
    {
        IsLandmark = true;
        BuildAction = animation;
        return this;
    }
}
