using Game.Buildings;
using Game.Entities;
using Game.Tables;

namespace Content.Outposts;

/// <summary>Builds the structures that help the hero on an island. They exist from the start and only need a position.</summary>
public static class Outpost
{
    /// <param name="id">Name of the outpost. It also identifies it in the saved game.</param>
    /// <param name="models">One model for each level from 1. Level 0 is empty.</param>
    /// <param name="parts">Additional child objects, such as zones and signs.</param>
    /// <param name="hasHomeLevel">Whether it gets the level of the building with this id at home.</param>
    internal static SceneObject Build(string id, IReadOnlyList<SceneObject> models, IReadOnlyList<SceneComponent> roles,
        IReadOnlyList<SceneObject> parts, int level = 1, bool hasHomeLevel = false)
    {
        var data = new BuildingData { Name = id };
        data.SetMaxLevel(models.Count);
        for (var i = 0; i < models.Count; i++)
            models[i].Active = i + 1 == level;

        var levelView = new LevelView { Levels = LevelViewVo.OneByOne([new SceneObject("Nothing"), .. models]) };
        var outpost = new SceneObject(id)
        {
            Components =
            {
                new BuildingView
                {
                    BuildingData = data,
                    LevelView = levelView,
                    Level = level,
                    NeedTransferLevel = hasHomeLevel,
                    IsActive = level > 0,
                },
                new MapGuid(id),
            },
            Children = { new SceneObject("Look") { Components = { levelView }, Children = { models } }, parts },
        };
        foreach (var role in roles)
            outpost.Components.Add(role);
        return outpost;
    }

    /// <summary>Creates a model that units walk around.</summary>
    internal static SceneObject Solid(Mesh mesh) => new(mesh.Name)
    {
        Transform = { LocalEulerAngles = new Vector3(0, 180, 0) },
        Components =
        {
            new MeshRenderer(mesh),
            new NavigationObstacle
            {
                Center = mesh.Bounds.Center with { Y = 0 },
                Size = new Vector2(mesh.Bounds.Size.X, mesh.Bounds.Size.Z) * 0.8f,
            },
        },
    };

    public static SceneObject At(this SceneObject part, float x, float z)
    {
        part.Transform.LocalPosition = new Vector3(x, 0, z);
        return part;
    }
}
