/*
 * Checks the islands from Island.All for ground that doesn't match what is seen and for objects
 * that stand in each other's way. Each test finds its island by scene name, builds it in a game
 * loop, runs a moment of virtual time and passes visible meshes to Scan, which projects their
 * triangles onto a horizontal grid. Body turns the hits into a set of grid points, while
 * RecordSurfaces gathers them in _tops and _bodies, which share the index that Scan computes.
 * Those two arrays hold results only after the meshes have been recorded, so _tops is filled first
 * and compared with the land last.
 */
using Content.Islands;
using Content.Models.Raiders;
using Game.Harvest;
using Game.Units;
using Game.World;

namespace Content.Tests.Islands;

/// <summary>Compares the walkable ground with the visible meshes, seen from above.</summary>
public sealed class IslandFeetTests : IDisposable
{
    private const float CellSize = 0.25f;
    /// <summary>
    /// With cells of 0.25, 240 points span 60 world units around the origin. Scan drops what lies
    /// beyond, so a wider island needs a larger grid.
    /// </summary>
    private const int GridSize = 240;
    private const float KneeHeight = 0.6f;

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    /// <summary>
    /// Highest recorded surface at each grid point, row by row: the index is (z + 120) * 240 + x +
    /// 120, so the origin is at 28920. xUnit creates an instance of the class for each case, so
    /// nothing carries over from another island.
    /// </summary>
    private readonly float[] _tops = new float[GridSize * GridSize];

    /// <summary>Number of solid bodies that contain each grid point at knee height.</summary>
    private readonly int[] _bodies = new int[GridSize * GridSize];

    public IslandFeetTests() => GameContent.AddTo(_loop.Module<Assets>());

    public static IEnumerable<object[]> Names => Island.All().Select(static island => new object[] { island.Scene });

    public void Dispose() => _loop.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void Units_neither_float_nor_sink(string name)
    {
        var island = Island.All().First(island => island.Scene == name);
        var land = island.Land;
        island.Build(_loop.Stage.Active, new IslandsScheme());

        // Trees that can be felled are removed, since people may walk below their branches.
        foreach (var thing in _loop.Stage.FindAll<SceneComponent>()
            .Where(static thing => thing is CharacterView or InteractiveObject))
        {
            thing.Object.Destroy();
        }

        _loop.RunVirtual(0.1);
        var ground = _loop.Module<WalkableGround>();
        ground.Bake();
        // Marks points where no surface is seen. As -9 is far below ordinary land, such a point
        // counts as floating if people can walk there.
        Array.Fill(_tops, -9);
        foreach (var thing in _loop.Stage.FindAll<MeshRenderer>()
            .Where(static thing => thing.Enabled && !thing.Object.Name.StartsWith("Cover", StringComparison.Ordinal)))
        {
            Assert.True(thing.Mesh.TriangleCount > 0, $"{thing.Object.Name} can't be seen");
            RecordSurfaces(thing, land.HeightAt);
        }

        var ship = land.OnGround(island.Landing);
        var all = 0;
        var wrong = new List<string>();
        var inside = new List<string>();
        // Leaving out the first and last 241 points keeps the neighbours at - 240 and at + 240
        // within the array.
        for (var at = GridSize + 1; at < _tops.Length - GridSize - 1; at++)
        {
            // Reverses the index of Scan: 28925 gives x = 125 - 120 = 5 and z = 120 - 120 = 0, so
            // (1.25, 0, 0) in the world. The row depends on integer division.
            var position = new Vector3(at % GridSize - GridSize / 2, 0, at / GridSize - GridSize / 2) * CellSize;
            if (!ground.IsOnGround(position))
                continue;

            all++;
            var height = land.HeightAt(position.X, position.Z);

            // Feet don't sink into the gaps between boards.
            var around = MathF.Max(MathF.Max(_tops[at - 1], _tops[at + 1]),
                MathF.Max(_tops[at - GridSize], _tops[at + GridSize]));
            // On land at height 1, a surface at 1.4 means that feet sink in. A surface at 0.7
            // means that they float, unless one of the four neighbours reaches 0.8.
            if (_tops[at] > height + 0.35f || MathF.Max(_tops[at], around) < height - 0.2f)
                wrong.Add($"{position.X}, {position.Z}: {height:0.00} on {_tops[at]:0.00}");
            // Ground enclosed by an object does no harm if nobody can get there from the ship, so
            // only points with a path count.
            if (_bodies[at] > 0 && ground.HasPath(ship, land.OnGround(new Vector2(position.X, position.Z))))
                inside.Add($"{position.X}, {position.Z}");
        }

        // Integer division: 10,000 walkable points allow 49 wrong ones. Below 200 points the limit
        // is 0 and the test fails, so an island without walkable ground can't pass.
        Assert.True(wrong.Count < all / 200, $"{wrong.Count} of {all}: {string.Join("; ", wrong.Take(20))}");

        // A few points are tolerated: flames move, and some trunks are wider than their outline.
        Assert.True(inside.Count < all / 1000, $"Inside of things: {string.Join("; ", inside.Take(20))}");
    }

    /// <summary>Overlapping objects are noticed at once, such as a weapon rack inside a rock.</summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void Equipment_of_enemy_camps_overlaps_no_other_object(string name)
    {
        var island = Island.All().First(island => island.Scene == name);
        island.Build(_loop.Stage.Active, new IslandsScheme { IsHard = true });
        _loop.RunVirtual(0.1);
        Mesh[] gear = [CampGear.Rack, CampGear.Stores, CampGear.Totem, CampGear.Hearth, CampGear.BrazierBowl,
            CampGear.Standard, CampGear.Tent(0), CampGear.Tent(1), Palisades.Spikes, Palisades.Watchtower];
        // The list keeps the grid points of each thing, so that the comparison of pairs below
        // doesn't scan the meshes again.
        var things = _loop.Stage.FindAll<MeshRenderer>()
            .Where(static thing => thing.CastsShadow && thing.Object.GetInParents<CharacterView>() is null)
            .Select(thing => (thing.Mesh, thing.Transform.Position, Cells: Body(thing, island.Land))).ToList();

        // The tuples also compare their sets by reference, so a thing is skipped only against
        // itself, not against a twin at the same position. Gear with 40 points may share 5 of them
        // with another thing; gear with fewer than 24 may share 2.
        var faults = from one in things
                     where gear.Contains(one.Mesh)
                     from other in things
                     where other != one && one.Cells.Count(other.Cells.Contains) > Math.Max(2, one.Cells.Count / 8)
                     select $"{one.Mesh.Name} {one.Position} in {other.Mesh.Name} {other.Position}";
        Assert.Equal("", string.Join("; ", faults));
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void Nothing_stands_on_a_trigger_zone_or_can_be_harvested_from_it(string name)
    {
        var island = Island.All().First(island => island.Scene == name);
        island.Build(_loop.Stage.Active, new IslandsScheme());
        _loop.RunVirtual(0.1);
        var plates = _loop.Stage.FindAll<TriggerZone>().Where(static zone => zone.CanvasTriggerZone is not null)
            .Select(static zone => zone.Object.GetInChildren<Canvas>()!)
            .Select(static plate => (plate.Transform.Position, Half: plate.RectOf().Width * Canvas.WorldScale / 2,
                plate.Object.Path)).ToList();
        // Many grid points of one mesh can hit the same plate, and the set keeps one message for
        // them.
        var faults = new HashSet<string>();
        foreach (var thing in _loop.Stage.FindAll<MeshRenderer>()
            .Where(static thing => thing.CastsShadow && thing.Object.GetInParents<CharacterView>() is null))
        {
            Scan(thing, (_, position, height, _) =>
            {
                foreach (var (middle, half, path) in plates)
                {
                    // The Vector2 from Scan holds the world's z in its Y, hence the comparison
                    // with middle.Z. Surfaces within 0.05 of the plate or from 1.4 above it are
                    // ignored.
                    if (MathF.Abs(position.X - middle.X) < half && MathF.Abs(position.Y - middle.Z) < half
                        && height - middle.Y is > 0.05f and < 1.4f)
                    {
                        faults.Add($"{thing.Mesh.Name} {thing.Transform.Position} on {path}");
                    }
                }
            });
        }

        // A hero who stops on a trigger zone must not start harvesting there.
        var reach = _loop.Module<Assets>().Get<CharacterData>("Game/Characters/Hero").CollectDistance + 0.5f;
        // The extra distance of a resource counts in its favour: with a reach of 2.5, one that is
        // 3.2 away and has an extra distance of 1 is a fault, since 2.2 < 2.5.
        faults.UnionWith(from plate in plates
                         from thing in _loop.Stage.FindAll<CollectedResource>()
                         where Vector3.Distance(thing.Transform.Position, plate.Position) - thing.ExtraHarvestDistance < reach
                         select $"{thing.Object.Name} {thing.Transform.Position} is in reach from {plate.Path}");
        Faults.None(faults);
    }

    /// <summary>Returns the grid points that the object covers between shin and forehead.</summary>
    private static HashSet<int> Body(MeshRenderer thing, Landscape land)
    {
        var body = new HashSet<int>();
        Scan(thing, (at, position, height, _) =>
        {
            if (height - land.HeightAt(position.X, position.Y) is > 0.2f and < 1.6f)
                body.Add(at);
        });
        return body;
    }

    /// <summary>Records the highest surface that isn't above people's heads.</summary>
    private void RecordSurfaces(MeshRenderer thing, Func<float, float, float> ground)
    {
        // Successive meshes add to the same arrays. In a box from 0 to 2 only the top is above the
        // knee, which leaves 1: inside. A box from 1 to 2 adds 1 and takes 1 away, so a person
        // below it isn't inside.
        Scan(thing, (at, position, height, isTop) =>
        {
            var above = height - ground(position.X, position.Y);
            if (height > _tops[at] && above < 1.4f)
                _tops[at] = height;

            // A point is inside a body if there are more upper than lower surfaces above it.
            if (above > KneeHeight)
                _bodies[at] += isTop ? 1 : -1;
        });
    }

    /// <summary>
    /// Calls back for each grid point below or above a solid surface: index, position, height of the surface, and whether it
    /// faces up.
    /// </summary>
    private static void Scan(MeshRenderer thing, Action<int, Vector2, float, bool> see)
    {
        var world = thing.Transform.WorldMatrix;
        var points = Array.ConvertAll(thing.Mesh.Vertices, vertex => Vector3.Transform(vertex.Position, world));
        for (var i = 0; i < thing.Mesh.SolidIndices; i += 3)
        {
            var a = points[thing.Mesh.Indices[i]];
            var b = points[thing.Mesh.Indices[i + 1]];
            var c = points[thing.Mesh.Indices[i + 2]];
            var ab = b - a;
            var ac = c - a;
            // Twice the signed area of the triangle seen from above. It is negative if the
            // triangle faces up. A vertical triangle has 0, so u and v become infinite or NaN and
            // fail the test below.
            var area = ab.X * ac.Z - ac.X * ab.Z;
            var min = Vector3.Min(a, Vector3.Min(b, c)) / CellSize;
            var max = Vector3.Max(a, Vector3.Max(b, c)) / CellSize;
            for (var z = (int)MathF.Ceiling(min.Z); z <= max.Z; z++)
            {
                for (var x = (int)MathF.Ceiling(min.X); x <= max.X; x++)
                {
                    var to = new Vector2(x * CellSize - a.X, z * CellSize - a.Z);
                    // Solves to = u * ab + v * ac. With ab = (1, 0), ac = (0, 1) and to = (0.25,
                    // 0.5), u is 0.25 and v is 0.5. Their sum is at most 1, so the point is
                    // inside, and the same weights give its height.
                    var u = (to.X * ac.Z - ac.X * to.Y) / area;
                    var v = (ab.X * to.Y - to.X * ab.Z) / area;
                    // The limits on x and z also keep a point beyond the edge from landing in the
                    // next row of the grid.
                    if (u >= 0 && v >= 0 && u + v <= 1 && Math.Abs(x) < GridSize / 2 && Math.Abs(z) < GridSize / 2)
                    {
                        see((z + GridSize / 2) * GridSize + x + GridSize / 2, new Vector2(x, z) * CellSize,
                            a.Y + u * ab.Y + v * ac.Y, area < 0);
                    }
                }
            }
        }
    }
}
