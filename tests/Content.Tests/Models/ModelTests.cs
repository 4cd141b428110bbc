/*
 * Holds models to triangle budgets and checks that their normals agree with the winding of their
 * triangles. Catalogue meshes are limited by the class that defines them, figures by their size,
 * and heroes also by what their best gear adds. Faults of the meshes are gathered in a list first,
 * so one failure can name several models.
 */
using Content.Models;
using Content.Units;

namespace Content.Tests.Models;

public class ModelTests
{
    /// <summary>
    /// Maximum number of triangles of a model, by the class that defines it. Chosen for the fullest view of the home island.
    /// </summary>
    private static readonly Dictionary<string, int> Budgets = new()
    {
        [nameof(Trees)] = 350,
        [nameof(Goods)] = 300,
        [nameof(Nature)] = 210,
        [nameof(Tools)] = 200,
        // There is only one castle.
        [nameof(Castle)] = 3100,
    };

    [Fact]
    public void Every_model_keeps_its_budget_and_is_lit_from_outside()
    {
        var faults = new List<string>();
        foreach (var (group, mesh) in ModelCatalog.All())
        {
            // A class without an entry in Budgets may use 1800 triangles per model.
            var budget = Budgets.GetValueOrDefault(group, 1800);
            if (mesh.TriangleCount > budget)
                faults.Add($"{mesh.Name} has {mesh.TriangleCount} triangles, {group} may have {budget}");
            if (TurnedTriangles(mesh) is var turned and > 0)
                faults.Add($"{mesh.Name} has {turned} triangles whose light comes from behind");
        }

        Faults.None(faults);
    }

    [Fact]
    public void Every_figure_keeps_its_budget()
    {
        // Reflection picks up a new public field of Figures without a change here. OfType drops
        // nulls and other types.
        var figures = typeof(Figures).GetFields().Select(field => field.GetValue(null)).OfType<Figure>()
            .Concat(Townsfolk.Buyers).Concat(Townsfolk.Merchants).ToList();

        // An empty list would pass the budget check below without testing anything.
        Assert.NotEmpty(figures);

        // Giants may have a few more triangles.
        Assert.Empty(figures.Where(figure => figure.TriangleCount > (figure.Size > 1.3f ? 800 : 700))
            .Select(figure => $"{figure.Name}: {figure.TriangleCount}"));

        var best = new EquippedRanks(Gear.Helmet.Last, Gear.Armor.Last, Gear.Boots.Last);
        // The lower bound of 1 proves that the gear adds geometry at all. A hero of 700 triangles
        // may reach 1450 when fully equipped.
        Assert.All(Figures.Heroes.Values, hero => Assert.InRange(hero.Wearing(best).TriangleCount - hero.TriangleCount, 1, 750));
    }

    private static int TurnedTriangles(Mesh mesh)
    {
        var turned = 0;
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var a = mesh.Vertices[mesh.Indices[i]];
            var b = mesh.Vertices[mesh.Indices[i + 1]];
            var c = mesh.Vertices[mesh.Indices[i + 2]];
            var outward = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            // Corners (0,0,0), (1,0,0), (0,1,0) give outward (0,0,1); with three normals of
            // (0,0,-1) the product is -3 and the triangle counts. Zero counts too, so triangles
            // without area are reported.
            if (Vector3.Dot(outward, a.Normal + b.Normal + c.Normal) <= 0)
                turned++;
        }

        return turned;
    }
}
