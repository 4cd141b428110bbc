using Content.Models;
using Engine.Drawing;
using Engine.Scenes;

namespace Showcase.Models;

/// <summary>All models that one class describes, side by side, with their levels and stages in order.</summary>
public abstract class ModelGallery(Type models, int columns) : Exhibit
{
    private readonly List<MeshRenderer> _shown = [];

    public override string Group => "Models";

    public override void Build(Scene scene)
    {
        _shown.Clear();
        var meshes = ModelCatalog.All().Where(model => model.Group == models.Name).Select(model => model.Mesh).ToList();
        var gap = 0.6f + 1.05f * meshes.Max(mesh => MathF.Max(mesh.Bounds.Size.X, mesh.Bounds.Size.Z));
        var rows = (meshes.Count + columns - 1) / columns;
        for (var i = 0; i < meshes.Count; i++)
        {
            var renderer = new MeshRenderer(meshes[i]);
            _shown.Add(renderer);
            scene.Add(new SceneObject(meshes[i].Name)
            {
                Transform =
                {
                    LocalPosition = new((i % columns - (columns - 1) / 2f) * gap, -MathF.Min(0, meshes[i].Bounds.Min.Y),
                        ((rows - 1) / 2f - i / columns) * gap),
                    LocalEulerAngles = new(0, 200, 0),
                },
                Components = { renderer },
            });
        }

        Showroom.Furnish(scene, MathF.Max(columns, rows * 1.3f) * gap, meshes.Max(mesh => mesh.Bounds.Max.Y) * 0.3f);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Lighter meshes", () => _shown.ForEach(renderer => renderer.Mesh = renderer.Mesh.Lighter ?? renderer.Mesh)),
    ];
}

public sealed class BarracksModels() : ModelGallery(typeof(Barracks), 3);

public sealed class CastleModels() : ModelGallery(typeof(Castle), 3);

public sealed class GoodsModels() : ModelGallery(typeof(Goods), 7);

public sealed class HarvesterModels() : ModelGallery(typeof(Harvesters), 6);

public sealed class HouseModels() : ModelGallery(typeof(Houses), 3);

public sealed class NatureModels() : ModelGallery(typeof(Nature), 5);

public sealed class PropModels() : ModelGallery(typeof(Props), 7);

public sealed class StallModels() : ModelGallery(typeof(Stalls), 3);

public sealed class StrongholdModels() : ModelGallery(typeof(Strongholds), 4);

public sealed class ToolModels() : ModelGallery(typeof(Tools), 6);

public sealed class TreeModels() : ModelGallery(typeof(Trees), 4);

public sealed class WorkshopModels() : ModelGallery(typeof(Workshops), 3);
