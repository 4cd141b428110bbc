/*
 * Lays out meshes as a centred grid whose spacing comes from the largest mesh, and fits the camera
 * to it. A derived class passes either a function that yields the meshes or a type, whose name
 * then selects a group of the model catalog. The function runs in Build, not in the constructor.
 * Build also keeps the renderers, so that the step can swap their meshes later.
 */
using Content.Models;

namespace Showcase.Models;

/// <summary>Base class for galleries, which show models side by side.</summary>
public abstract class ModelGallery(Func<IEnumerable<Mesh>> models, int columns) : Exhibit
{
    private const float LowDetailError = 0.05f;

    private readonly List<MeshRenderer> _renderers = [];

    /// <summary>Shows all models of one class, with their levels and stages in order.</summary>
    protected ModelGallery(Type group, int columns)
        : this(() => ModelCatalog.All().Where(model => model.Group == group.Name).Select(static model => model.Mesh), columns)
    {
    }

    public override string Group => "Models";

    public override void Build(Scene scene)
    {
        // Without this, a second call would keep the renderers of the earlier scene, and the step
        // would change those too.
        _renderers.Clear();
        var meshes = models().ToList();
        // Max throws if there are no meshes, so a type whose name matches no group in the catalog
        // fails here.
        var maxWidth = meshes.Max(mesh => MathF.Max(mesh.Bounds.Size.X, mesh.Bounds.Size.Z));
        var maxHeight = meshes.Max(mesh => mesh.Bounds.Max.Y);
        var columnDistance = 0.3f + 1.05f * maxWidth;

        // The camera looks down on the rows, so tall models need more space behind them.
        var rowDistance = MathF.Max(columnDistance * 0.8f, 0.4f * columnDistance + 0.9f * maxHeight);
        // Rounds up, so that an incomplete last row counts: 11 meshes in 5 columns give (11 + 4) /
        // 5 = 3 rows.
        var rows = (meshes.Count + columns - 1) / columns;
        for (var i = 0; i < meshes.Count; i++)
        {
            var column = i % columns;
            var row = i / columns;
            // Centres the columns around 0: with 5 columns, they stand at -2, -1, 0, 1 and 2 times
            // the distance. The rows are centred in the same way, but the first row gets the
            // largest z.
            var x = (column - (columns - 1) / 2f) * columnDistance;
            // Lifts a mesh that reaches below the ground: a lowest point of -0.3 gives 0.3, and a
            // lowest point above 0 gives 0.
            var y = -MathF.Min(0, meshes[i].Bounds.Min.Y);
            var z = ((rows - 1) / 2f - row) * rowDistance;
            var renderer = new MeshRenderer(meshes[i]);
            _renderers.Add(renderer);
            scene.Add(new SceneObject(meshes[i].Name)
            {
                Transform = { LocalPosition = new(x, y, z), LocalEulerAngles = new(0, 200, 0) },
                Components = { renderer },
            });
        }

        // The camera must show all columns side by side and, as it looks down, all rows one above the other.
        var width = MathF.Max(columns * columnDistance / 1.6f, rows * rowDistance * 0.62f + maxHeight * 0.7f);
        Showroom.Furnish(scene, width, maxHeight * 0.4f, 38);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Lighter meshes", () =>
        {
            // The results of this pass are dropped. It requests all meshes before the wait, and
            // the pass after the wait fetches and assigns them.
            _renderers.ForEach(static renderer => renderer.Mesh.GetLevelOfDetail(LowDetailError));
            LevelsOfDetail.WaitForAll();
            _renderers.ForEach(static renderer => renderer.Mesh = renderer.Mesh.GetLevelOfDetail(LowDetailError));
        }),
    ];
}

public sealed class BarracksModels() : ModelGallery(typeof(Barracks), 5);

public sealed class CastleModels() : ModelGallery(typeof(Castle), 4);

public sealed class GearModels() : ModelGallery(typeof(Gear), 8);

public sealed class GoodsModels() : ModelGallery(typeof(Goods), 8);

public sealed class HarvesterModels() : ModelGallery(typeof(Harvesters), 10);

public sealed class HouseModels() : ModelGallery(typeof(Houses), 5);

public sealed class MeadowModels() : ModelGallery(typeof(Meadow), 3);

public sealed class NatureModels() : ModelGallery(typeof(Nature), 5);

public sealed class PropModels() : ModelGallery(typeof(Props), 8);

public sealed class StallModels() : ModelGallery(typeof(Stalls), 5);

public sealed class ToolModels() : ModelGallery(typeof(Tools), 6);

public sealed class TreeModels() : ModelGallery(typeof(Trees), 4);

public sealed class WorkshopModels() : ModelGallery(typeof(Workshops), 5);
