using Content.Buildings;
using Content.Theme;
using Game.Buildings;

namespace Content.Screens;

/// <summary>A building beside its window looks as the player has built it on his holm.</summary>
internal sealed class AsBuilt(string id, MeshRenderer look) : SceneComponent
{
    /// <param name="step">What is seen where nobody has built anything.</param>
    public static SceneObject Look(string id, int step, float z)
    {
        var building = Pictures.Put(HomeLooks.All[id][step], z: z);
        building.Add(new AsBuilt(id, building.Get<MeshRenderer>()!));
        return building;
    }

    /// <summary>It may have grown since the window was last open.</summary>
    protected override void OnEnabled()
    {
        if (Loop.Stage.FindAll<BuildingView>().Find(building => building.BuildingData.Id == id) is { Level: > 0 } home)
            look.Mesh = HomeLooks.All[id][home.Level];
    }
}
