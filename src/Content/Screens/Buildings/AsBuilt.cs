using System.Numerics;
using Content.Buildings;
using Content.Theme;
using Engine.Drawing;
using Engine.Scenes;
using Game.Buildings;

namespace Content.Screens;

/// <summary>A building beside its window, as high as the player has built it on his holm.</summary>
internal sealed class AsBuilt : SceneComponent
{
    private readonly string _id;
    private readonly MeshRenderer _look;

    /// <summary>More would leave the picture.</summary>
    private readonly float _mostHeight;

    private AsBuilt(string id, MeshRenderer look) => (_id, _look, _mostHeight) = (id, look, look.Mesh.Bounds.Max.Y);

    /// <param name="step">For which the picture has room.</param>
    public static SceneObject Look(string id, int step, float z)
    {
        var building = Pictures.Put(HomeLooks.All[id][step], z: z);
        building.Add(new AsBuilt(id, building.Get<MeshRenderer>()!));
        return building;
    }

    /// <summary>It may have grown since the window was last open.</summary>
    protected override void OnEnabled()
    {
        if (Loop.Stage.FindAll<BuildingView>().Find(building => building.BuildingData.Id == _id) is not { Level: > 0 } home)
            return;
        _look.Mesh = HomeLooks.All[_id][home.Level];
        Transform.LocalScale = new Vector3(MathF.Min(1, _mostHeight / _look.Mesh.Bounds.Max.Y));
    }
}
