/*
 * Checks which parts of a building are visible at a level. One test uses a plot of the village,
 * the other a LevelView built by hand, whose templates are copied below a root object.
 */
using Game.Buildings;

namespace Game.Tests.Buildings;

public sealed class LevelViewTests : IDisposable
{
    private readonly Village _village = new();

    public void Dispose() => _village.Dispose();

    [Theory]
    [InlineData(0, "ruin")]
    [InlineData(2, "house")]
    [InlineData(9, "house")]
    public void A_building_looks_like_its_level(int level, string look)
    {
        var building = _village.AddPlot("Hut");

        // Level 9 is beyond the last look and keeps the house.
        building.LevelView.SetLevel(level);

        var visiblePart = Assert.Single(building.LevelView.Object.Children, static part => part.Active);
        Assert.Equal(look, visiblePart.Name);
    }

    [Fact]
    public void Copies_that_the_next_level_also_needs_stay()
    {
        var garden = CreateTemplate("garden");
        var fence = CreateTemplate("fence");
        var well = CreateTemplate("well");
        var root = new SceneObject("copies");
        var look = new LevelView
        {
            InstantiateTemplatesRoots = root.Transform,
            Levels =
            [
                new(),
                new() { InstantiateTemplates = [garden, fence] },
                new() { InstantiateTemplates = [fence, well] },
            ],
        };
        _village.Add(new SceneObject { Components = { look }, Children = { root } });

        look.SetLevel(1);
        // Level 1 creates garden and fence in this order, so index 1 is the fence.
        var fenceCopy = root.Children[1];
        look.ShouldApplyForFirstElement = true;
        look.SetLevel(2);

        Assert.Equal(["fence", "well"], root.Children.Select(static piece => piece.Name));
        // The garden is gone and the fence moves to index 0 as the same object, not as a new copy.
        Assert.Same(fenceCopy, root.Children[0]);
        Assert.Same(root.Children[1].Transform, look.GetTransformInShowGeometryByName("well"));
        // Found through the list of levels, although no copy of the garden is left.
        Assert.Equal(1, look.GetLevelByNameView("garden"));

        static Template CreateTemplate(string name) => new(name, static () => new SceneObject());
    }
}
