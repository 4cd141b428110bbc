using Content.Buildings;
using Content.Theme;
using Game.Buildings;

namespace Content.Screens;

/// <summary>Shows a building next to a window, at the level that the player's own building has.</summary>
internal sealed class ShowsOwnBuilding(string id, MeshRenderer renderer) : SceneComponent
{
    /// <summary>
    /// Position of the building: in the middle of the round hill, and lowered until objects beside the building touch
    /// the ground. It is moved against the offset that <see cref="PersonScenes"/> gives to people.
    /// </summary>
    private static readonly Vector3 Position = new(0.42f, -0.2f, -0.6f);

    /// <param name="defaultLevel">Level that is shown if the player doesn't have the building.</param>
    public static SceneObject Look(string id, int defaultLevel)
    {
        var building = Pictures.Put(HomeLooks.All[id][defaultLevel], Position.X, Position.Y, Position.Z);
        building.Add(new ShowsOwnBuilding(id, building.Get<MeshRenderer>()!));
        return building;
    }

    protected override void OnEnabled()
    {
        // The building may have been upgraded since the window was last open.
        if (Loop.Stage.FindAll<BuildingView>().Find(building => building.BuildingData.Id == id) is { Level: > 0 } ownBuilding)
            renderer.Mesh = HomeLooks.All[id][ownBuilding.Level];
    }
}
