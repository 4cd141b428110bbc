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
        var building = _village.Plot("Hut");

        building.LevelView.SetLevel(level);

        Assert.Equal(look, Assert.Single(building.LevelView.Object.Children, static part => part.Active).Name);
    }

    [Fact]
    public void What_is_copied_for_a_level_stays_as_long_as_it_is_wanted()
    {
        var garden = Piece("garden");
        var fence = Piece("fence");
        var well = Piece("well");
        var root = new SceneObject("copies");
        var look = new LevelView
        {
            InstantiateTemplatesRoots = root.Transform,
            Levels =
            [
                new(), new() { InstantiateTemplates = [garden, fence] }, new() { InstantiateTemplates = [fence, well] },
            ],
        };
        _village.Place(new SceneObject { Components = { look }, Children = { root } });

        look.SetLevel(1);
        var first = root.Children[1];
        look.ShouldApplyForFirstElement = true;
        look.SetLevel(2);

        Assert.Equal(["fence", "well"], root.Children.Select(static piece => piece.Name));
        Assert.Same(first, root.Children[0]);
        Assert.Same(root.Children[1].Transform, look.GetTransformInShowGeometryByName("well"));
        Assert.Equal(1, look.GetLevelByNameView("garden"));

        static Template Piece(string name) => new(name, static () => new SceneObject());
    }
}
