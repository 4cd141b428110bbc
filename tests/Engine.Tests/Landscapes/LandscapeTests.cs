/*
 * Checks how a text map becomes a landscape with heights, footing, a shore, decks, ramps and
 * plants. Apart from the faulty maps, each test builds a landscape from a map, the shared legend
 * and the shared style or a changed copy of it. Maps are centred on the origin with 2 units to a
 * cell, and their first line has the greatest z, so another line or column shifts the coordinates.
 * Positive footing means that a unit can stand there, negative that it can't.
 */
namespace Engine.Tests.Landscapes;

public class LandscapeTests
{
    /// <summary>
    /// The message about an unknown character lists these keys in this order, so a new entry
    /// changes the expected text. 'T' is grass too, but can be looked up as a place.
    /// </summary>
    private static readonly Dictionary<char, Ground> Legend = new()
    {
        ['~'] = Ground.Sea,
        [','] = Ground.Grass,
        ['^'] = Ground.Cliff,
        ['T'] = Ground.Grass,
    };

    private static readonly LandscapeStyle Style = new()
    {
        Grass = Color.White,
        DarkGrass = Color.White,
        Path = Color.White,
        Sand = Color.White,
        Rock = Color.White,
        SeaBed = Color.White,
    };

    [Theory]
    [InlineData("~~~\n~~", "Line 2 of the map has 2 cells, but the first line has 3")]
    [InlineData("~~~\n~x~", "Line 2, column 2 of the map: 'x' is not in the legend (~,^T)")]
    [InlineData("", "The map is empty")]
    public void A_faulty_map_names_the_place_of_its_fault(string map, string message) =>
        Assert.Equal(message, Assert.Throws<FormatException>(() => TextMap.Parse(map, Legend)).Message);

    [Fact]
    public void Units_can_stand_on_grass_but_neither_in_the_sea_nor_on_cliffs()
    {
        var land = new Landscape(TextMap.Parse("""
            ~~~~~~~~~~~~~~
            ~~~~~~~~~~~~~~
            ~~,,,,,,^^^~~~
            ~~,,,,,,^^^~~~
            ~~,,T,,,^^^~~~
            ~~,,,,,,,,,~~~
            ~~~~~~~~~~~~~~
            """, Legend), Style, new Hill(-5, -1, 1, 4, 2));

        // The T is in column 4 of 14 and row 4 of 7, counted from 0, so x = (4 - 6.5) * 2 = -5 and
        // z = (3 - 4) * 2 = -2.
        var tree = Assert.Single(land.Map.Places('T'));
        Assert.Equal(new Vector2(-5, -2), tree);
        Assert.True(land.FootingAt(tree.X, tree.Y) > 1);
        Assert.True(land.HeightAt(tree.X, tree.Y) > 1.8f);
        Assert.True(land.FootingAt(5, 1) < 0, "cliff");
        Assert.True(land.FootingAt(-12, 0) < 0, "sea");
        Assert.True(land.HeightAt(-12, 0) < 0);

        // The straight shore lies between two characters of the map.
        Assert.Equal(2, land.Shore.At(-8, 0), 0.4f);
    }

    [Fact]
    public void A_ramp_leads_up_a_steep_hill_and_a_deck_leads_across_water()
    {
        var land = new Landscape(TextMap.Parse("""
            ~~~~~~~~~~~~~~~
            ~,,,,,,,,~~~,,~
            ~,,,,,,,,~~~,,~
            ~,,,,,,,,~~~,,~
            ~,,,,,,,,~~~,,~
            ~,,,,,,,,~~~,,~
            ~~~~~~~~~~~~~~~
            """, Legend), Style with { Decks = [new Deck(new(1, 0), new(11, 0), 1.5f) { Rise = 1 }] },
            new Hill(-5, 1, 2.5f, 3.5f, 2) { Ramps = [new Ramp(1, 4)] });

        Assert.True(land.FootingAt(-5, 1) > 0, "top");
        Assert.True(land.FootingAt(-5, -2.5f) > 0, "ramp");
        // This point is 3 from the hill's centre, on the steep rim between the radii 2.5 and 3.5.
        Assert.True(land.FootingAt(-8, 1) < 0, "rim");
        Assert.True(land.FootingAt(6, 0) > 1, "deck");
        Assert.True(land.FootingAt(6, 2) < 0, "water beside it");
        // At x = 2 the deck, which spans 1 to 11, has already begun to rise, so its middle is
        // higher by less than the full rise of 1.
        Assert.Equal(land.HeightAt(2, 0) + 0.6f, land.HeightAt(6, 0), 0.2f);
        Assert.True(land.GroundHeightAt(6, 0) < 0);
    }

    [Fact]
    public void A_ledge_leads_up_across_a_slope_that_is_too_steep_to_climb()
    {
        var map = TextMap.Parse(string.Join('\n', Enumerable.Repeat(new string(',', 16), 16)), Legend);
        var hill = new Hill(0, 4, 3, 7, 5);
        var withoutLedge = new Landscape(map, Style, hill);
        var land = new Landscape(map, Style with { HillRoads = [new HillRoad(1, new(-6, 1, -1), new(6, 4, -1))] }, hill);

        Assert.True(withoutLedge.FootingAt(0, -1) < 0, "slope");

        for (var x = -5f; x < 6; x++)
        {
            Assert.True(land.FootingAt(x, -1) > 0, $"ledge at {x}");
            // The road climbs evenly from 1 at x = -6 to 4 at x = 6, so at x = 0 its height is
            // 2.5.
            Assert.Equal(1 + 3 * (x + 6) / 12, land.HeightAt(x, -1), 0.1f);
        }
    }

    [Fact]
    public void Plants_keep_out_of_free_places_though_others_of_their_group_grow_beside_them()
    {
        Shape[] pair = [Shapes.Box(0.1f, 1, 0.1f).At(-1, 0, 0), Shapes.Box(0.1f, 1, 0.1f).At(1, 0, 0)];
        var land = new Landscape(TextMap.Parse(string.Join('\n', Enumerable.Repeat(new string(',', 10), 10)), Legend),
            Style with
            {
                FreeAreas = [new(0, 0, 2)],
                Covers = [new(pair, Ground.Grass, 9) { Probability = static (_, _) => 1 }]
            });

        var distances = land.Build().GetAllInChildren<MeshRenderer>()
            .Where(static part => part.Ground == GroundPart.Cover)
            .SelectMany(static part => part.Mesh!.Vertices)
            .Select(static corner => new Vector2(corner.Position.X, corner.Position.Z).Length()).ToList();
        // The free area has a radius of 2 around the origin. A plant 0.1 wide can reach about 0.07
        // into it with a corner, hence the lower limit. The upper one fails if plants just outside
        // are missing as well.
        Assert.InRange(distances.Min(), 1.85f, 2.2f);
    }

    [Fact]
    public void Nothing_grows_through_what_stands_or_lies_on_the_ground()
    {
        var land = new Landscape(TextMap.Parse("""
            ~~~~~~~~~~
            ~,,,,,,,,~
            ~,,,,,,,,~
            ~,,,,,,,,~
            ~,,,,,,,,~
            ~,,,,,,,,~
            ~~~~~~~~~~
            """, Legend), Style with { Covers = [new(Shapes.Box(0.05f, 0.3f, 0.05f, 0), Ground.Grass, 40)] });
        var ground = land.HeightAt(0, 0);
        // A block and a floor touch the ground, while the roof is 2 above it and leaves room for
        // plants 0.3 high.
        SceneObject[] things = [Box(-2, 3, 0), Box(2, 0.1f, 0), Box(0, 0.1f, 2)];

        var plants = land.Build(things.Select(static thing => thing.Get<MeshRenderer>()!)).Children
            .Where(static part => part.Name.StartsWith("Cover", StringComparison.Ordinal))
            .SelectMany(static part => part.Get<MeshRenderer>()!.Mesh.Vertices).ToList();

        Assert.False(IsPlanted(-2), "in a block");
        Assert.False(IsPlanted(2), "on a floor");
        Assert.True(IsPlanted(0), "below a roof");

        SceneObject Box(float x, float height, float up) => new("Box")
        {
            Transform = { LocalPosition = new Vector3(x, ground + up, 0) },
            Components = { new MeshRenderer(Shapes.Box(1.4f, height, 1.4f, 0).ToMesh("Box", Finish.Loose)) },
        };

        // 0.6 is less than the boxes' half width of 0.7, so plants just beside a box don't count.
        bool IsPlanted(float x) => plants.Exists(plant =>
            MathF.Abs(plant.Position.X - x) < 0.6f && MathF.Abs(plant.Position.Z) < 0.6f);
    }
}
