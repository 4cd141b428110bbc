using Content.Buildings;
using Content.Theme;
using Game.Buildings;

namespace Content.Screens;

/// <summary>Shows a building next to a window as it currently looks in the player's town.</summary>
internal sealed class ShowsOwnBuilding(string id, MeshRenderer look) : SceneComponent
{
    /// <param name="step">Level that is shown if the player doesn't have the building.</param>
    public static SceneObject Look(string id, int step, float z)
    {
        var building = Pictures.Put(HomeLooks.All[id][step], z: z);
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
