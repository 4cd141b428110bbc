using Content.Buildings;
using Content.Theme;
using Game.Buildings;

namespace Content.Screens;

/// <summary>Shows a building next to a window as it currently looks in the player's town.</summary>
internal sealed class ShowsOwnBuilding(string id, MeshRenderer look) : SceneComponent
{
    /// <summary>
    /// In the middle of the round hill, and lowered until objects beside the building touch the ground. It is moved against
    /// the offset that <see cref="PersonScenes"/> gives to people.
    /// </summary>
    private static readonly Vector3 Position = new(0.42f, -0.2f, -0.6f);

    /// <param name="step">Level that is shown if the player doesn't have the building.</param>
    public static SceneObject Look(string id, int step)
    {
        var building = Pictures.Put(HomeLooks.All[id][step], Position.X, Position.Y, Position.Z);
        building.Add(new ShowsOwnBuilding(id, building.Get<MeshRenderer>()!));
        return building;
    }

    /// <summary>The building may have been upgraded since the window was last open.</summary>
    protected override void OnEnabled()
    {
        if (Loop.Stage.FindAll<BuildingView>().Find(building => building.BuildingData.Id == id) is { Level: > 0 } home)
            look.Mesh = HomeLooks.All[id][home.Level];
    }
}
