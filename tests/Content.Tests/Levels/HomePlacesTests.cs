using Content.Levels;
using Content.Models;
using Content.Tests.Play;
using Content.Units;
using Game.Buildings;
using Game.Goods;
using Game.Harvest;
using Game.Rewards;
using Game.Trade;
using Game.Units;
using Game.Workshops;
using Game.World;

namespace Content.Tests.Levels;

/// <summary>Objects on the home island don't block trigger zones, paths or each other.</summary>
public sealed class HomePlacesTests : IDisposable
{
    /// <summary>Half the width of a trigger zone on the ground.</summary>
    private const float ZoneHalfWidth = 1.1f;

    /// <summary>Distance from the outermost soldiers to the edge of their parade ground.</summary>
    private const float SquadMargin = 0.8f;

    /// <summary>Objects may overlap by this distance.</summary>
    private const float MaxOverlap = 0.1f;

    /// <summary>
    /// Space around a trigger zone without idle villagers, who would overlap the hero on the screen: to each side, and
    /// towards the camera.
    /// </summary>
    private const float ZoneSideSpace = 1.1f, ZoneFrontSpace = 5;

    /// <summary>The same space between two idle villagers.</summary>
    private const float IdlerSideSpace = 0.85f, IdlerFrontSpace = 2.5f;

    /// <summary>How far goods extend beyond the outermost positions of a pile.</summary>
    private const float PileMargin = 0.25f;

    /// <summary>Length of the ground that an object hides, per unit of its height, in the upper half of the screen.</summary>
    private const float HiddenPerHeight = 1.3f;

    private readonly HomePlayer _player = new();

    public HomePlacesTests() => ShowLevel(-1);

    private IEnumerable<TriggerZone> Zones =>
        _player.All<TriggerZone>().Where(static zone => zone.CanvasTriggerZone is not null);

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Nothing_stands_on_a_trigger_zone_or_hides_it()
    {
        var signs = Zones.Select(static zone => zone.Transform)
            .Concat(_player.All<OcRwChest>().SelectMany(static chest => chest.SpawnPoints))
            .ToList();
        var trees = _player.All<InteractiveObject>().Select(static tree => (tree.Object, Reach: 0.5f, Hides: 3f));
        var things = Furniture().Select(static thing => (thing.Object, Reach: HalfWidth(thing.Mesh), Hides: 0f));
        var faults = new List<string>();
        foreach (var (thing, reach, hides) in trees.Concat(things))
        {
            var position = thing.Transform.Position;
            foreach (var sign in signs)
            {
                // The camera looks from the south, so a treetop hides what is behind it.
                var away = position - sign.Position;
                if (MathF.Abs(away.X) < ZoneHalfWidth + reach && away.Z < ZoneHalfWidth + reach
                    && away.Z > -ZoneHalfWidth - reach - hides)
                {
                    faults.Add($"{thing.Path} at ({position.X:0.0}, {position.Z:0.0}) and {sign.Object.Path}");
                }
            }
        }

        Faults.None(faults);
    }

    [Fact]
    public void No_chest_appears_on_a_trigger_zone()
    {
        var chests = _player.All<OcRwChest>();
        var zones = Zones.Where(zone => chests.TrueForAll(chest => chest.ActivateTriggerZone != zone));
        Faults.None(
            from spawnPoint in chests.SelectMany(static chest => chest.SpawnPoints)
            from zone in zones
            where Vector3.Distance(zone.Transform.Position, spawnPoint.Position) < 2 * ZoneHalfWidth
            select $"{spawnPoint.Position:0.0} {zone.Object.Path}");
    }

    /// <summary>A plot has no pile of its own yet while its building is paid for.</summary>
    [Fact]
    public void The_hero_never_pays_a_price_while_he_takes_goods_from_a_pile()
    {
        var piles = _player.All<OcCollectionZone>().Select(static pile => pile.CollectTriggerZone!).ToList();
        Faults.None(
            from price in Zones
            where price.CanvasTriggerZone is CanvasBuild
            from pile in piles
            where price.Object.Name != "Build zone" || price.Object.Parent != pile.Object.Parent
            let overlap = Reach(price).Overlap(Reach(pile))
            where overlap > 0
            select FormattableString.Invariant($"{price.Object.Path} and {pile.Object.Path}: {overlap:0.00}"));

        // The positions of a hero whose collider touches the zone.
        Footprint Reach(TriggerZone zone)
        {
            var area = zone.BoxCollider!;
            var body = 2 * _player.Hero.Object.GetInChildren<CapsuleCollider>()!.Radius;
            return new Footprint(Shapes.Box(area.Size.X + body, 0.2f, area.Size.Z + body, 0)
                .At(area.Center.X, 0, area.Center.Z).ToMesh("Reach"), zone.Transform.WorldMatrix,
                    HomeIsland.Landscape.FloorHeightAt);
        }
    }

    [Fact]
    public void No_object_hides_a_trigger_zone_behind_it()
    {
        var signs = Zones.ToList();
        var faults = new List<string>();
        foreach (var thing in Furniture())
        {
            // The camera looks from the south. This projects the object onto the ground that it hides.
            var position = thing.Transform.Position;
            var shadow = new Matrix4x4(1, 0, 0, 0, 0, 0, HiddenPerHeight, 0, 0, 0, 1, 0, 0, 0, -HiddenPerHeight * position.Y, 1);
            var hidden = new Footprint(thing.Mesh, thing.Transform.WorldMatrix * shadow, static _ => 0);
            faults.AddRange(signs.Where(sign => PointsOn(sign).Any(point => hidden.Inside(point) > MaxOverlap))
                .Select(sign => $"{thing.Object.Name} at ({position.X:0.0}, {position.Z:0.0}) hides {sign.Object.Path}"));
        }

        Faults.None(faults);

        // Three rows of three points.
        static IEnumerable<Vector2> PointsOn(TriggerZone sign) => Enumerable.Range(0, 9).Select(i => new Vector2(
            sign.Transform.Position.X + (i % 3 - 1) * 0.7f,
            sign.Transform.Position.Z + (i / 3 - 1) * 0.7f));
    }

    [Fact]
    public void Idle_villagers_hide_neither_trigger_zones_nor_each_other()
    {
        var idlers = _player.Hero.Object.Stage.FindAll<Posture>(withInactive: true)
            .Where(static one => one.Object.Parent is null && one.Get<NavigationAgent>() is null)
            .Select(static one => one.Transform).ToList();
        var signs = Zones.Select(static zone => zone.Transform)
            .Concat(_player.All<OcRwChest>().SelectMany(static chest => chest.SpawnPoints));
        var beforeSigns =
            from sign in signs
            from idler in idlers
            where Before(idler, sign) is { X: > -ZoneSideSpace and < ZoneSideSpace, Z: > -1 and < ZoneFrontSpace }
            select FormattableString.Invariant(
                $"{idler.Object.Name} at {idler.Position:0.0} before {sign.Object.Path}: {Before(idler, sign):0.0}");
        var beforeOthers =
            from one in idlers
            from other in idlers
            where one != other
                && Before(one, other) is { X: > -IdlerSideSpace and < IdlerSideSpace, Z: >= 0 and < IdlerFrontSpace }
            select FormattableString.Invariant(
                $"{one.Object.Name} at {one.Position:0.0} before {other.Object.Name}: {Before(one, other):0.0}");
        Faults.None(beforeSigns.Concat(beforeOthers));

        // Returns how far the second stands behind the first, as the camera sees them.
        static Vector3 Before(Transform one, Transform other) => Vector3.Transform(other.Position - one.Position,
            Quaternion.Inverse(Rotations.Euler(0, HomeIsland.HeadingAt(other.Position), 0)));
    }

    [Fact]
    public void No_squad_lines_up_on_a_trigger_zone()
    {
        var soldiers = _player.All<SquadFormation>().SelectMany(static squad => squad.Object.Children)
            .Select(static slot => slot.Transform.Position).ToList();

        Faults.None(Zones.Where(sign => soldiers.Exists(soldier => IsOn(sign.Transform.Position, soldier)))
            .Select(static sign => sign.Object.Path));

        static bool IsOn(Vector3 sign, Vector3 soldier) =>
            MathF.Abs(soldier.X - sign.X) < ZoneHalfWidth + SquadMargin
            && MathF.Abs(soldier.Z - sign.Z) < ZoneHalfWidth + SquadMargin;
    }

    [Fact]
    public void Every_trigger_zone_queue_and_door_can_be_reached_when_everything_is_built()
    {
        var targets = _player.All<TriggerZone>().Select(static zone => zone.Transform)
            .Concat(_player.All<OcRwChest>().SelectMany(static chest => chest.SpawnPoints))
            .Concat(_player.All<CharacterFormation>().Select(static queue => queue.Transform))
            .Concat(_player.All<OcProductionResourcesBot>().Select(static hut => hut.SpawnPoint).OfType<Transform>());

        Faults.None(targets.Where(target => !_player.CanReach(target.Position)).Select(static target => target.Object.Path));
        Faults.None(_player.All<OcProductionResourcesBot>().Select(static hut => hut.CollectionZone!.StockZone!.Transform)
            .Where(pile => !_player.CanReach(pile.Position, within: 0.5f)).Select(static pile => pile.Object.Path));
    }

    [Fact]
    public void No_hedge_blocks_the_path_from_the_barracks_to_the_harbour()
    {
        _player.Put(new Vector2(5, -14.6f));
        _player.Input.Hold(Key.S).Hold(Key.A);
        _player.Play(4);
        Assert.InRange(_player.Hero.Transform.Position.Z, -50, -23);
    }

    [Fact]
    public void A_wall_that_blocks_a_plot_has_no_gap_at_either_end()
    {
        var walls = _player.All<InteractiveObject>().Where(static one => one.Object.Name == "Wall").ToList();
        Assert.NotEmpty(walls);
        Assert.DoesNotContain(walls, wall => _player.CanReach(wall.Transform.TransformPoint(-Vector3.UnitX), MaxOverlap)
            || _player.CanReach(wall.Transform.TransformPoint(Vector3.UnitX), MaxOverlap));
    }

    /// <summary>Trees may overlap. A click on a shoal also counts between its fish, so it could mean the next one.</summary>
    [Theory]
    [InlineData("Sheep", 1)]
    [InlineData("Shoal", 2)]
    public void Animals_do_not_overlap(string name, float width)
    {
        var positions = _player.All<InteractiveObject>().Where(one => one.Object.Name == name)
            .Select(static one => one.Transform.Position).ToList();
        Assert.DoesNotContain(positions, one => positions.Any(other => other != one && Vector3.Distance(one, other) < width));
    }

    [Fact]
    public void Objects_do_not_overlap_and_no_plants_grow_through_them()
    {
        var things = Solids().Concat(_player.All<StockZone>().Select(FullPile))
            // The zone at the harbour lies on the slope to the pier.
            .Concat(Zones.Where(static sign => sign.Transform.Position.Z != HomeIsland.Journey.Y).Select(GroundOf)).ToList();
        ShowLevel(0);
        things.AddRange(Solids().Where(static thing => thing.Name == Groundwork.Plot.Name));
        var plants = _player.All<MeshRenderer>()
            .Where(static cover => cover.Ground == GroundPart.Cover && !SteppingStone.Is(cover.Mesh))
            .SelectMany(static cover => cover.Mesh.Vertices)
            .Select(static corner => new Vector2(corner.Position.X, corner.Position.Z)).ToList();
        var faults = new List<string>();
        for (var i = 0; i < things.Count; i++)
        {
            var thing = things[i];
            if (!thing.IsWild && plants.Any(plant => thing.Ground.Inside(plant) > MaxOverlap))
                faults.Add($"Plants grow through {thing}");
            faults.AddRange(things.Take(i).Where(other => !other.MayJoin(thing)
                && other.Ground.Overlap(thing.Ground) > MaxOverlap).Select(other => $"{thing} stands in {other}"));
        }

        Faults.None(faults);
    }

    private IEnumerable<MeshRenderer> Furniture() => _player.All<MeshRenderer>().Where(static thing =>
        thing.Object.Parent is null && HomeFurniture.OnLand.Any(piece => piece.Model.Name == thing.Object.Name));

    /// <summary>Returns all static objects on land. Tools are left out, as they may touch what they work on.</summary>
    private IEnumerable<Solid> Solids() =>
        from shown in _player.All<MeshRenderer>()
        let thing = shown.Object
        let position = thing.Transform.Position
        where shown.Ground == GroundPart.None && thing.IsActiveInHierarchy && thing.GetInParents<NavigationAgent>() is null
            && thing.Name != Figure.Hand && !IsSeated(thing) && HomeIsland.Landscape.Shore.At(position.X, position.Z) > 0
        let ground = new Footprint(shown.Mesh, thing.Transform.WorldMatrix, HomeIsland.Landscape.FloorHeightAt)
        where ground.IsSolid
        select new Solid(shown.Mesh.Name, thing, ground);

    /// <summary>Whether a person sits on a bench.</summary>
    private static bool IsSeated(SceneObject part) => part.GetInParents<StateAnimator>()?.Transform.Position is { } hips
        && hips.Y > HomeIsland.Landscape.FloorHeightAt(new(hips.X, hips.Z)) + MaxOverlap;

    private static Solid FullPile(StockZone stock)
    {
        var positions = stock.StockFormation!.Object.Children.Select(static slot => slot.Transform.LocalPosition).ToList();
        var min = positions.Aggregate(Vector3.Min);
        var max = positions.Aggregate(Vector3.Max);
        var size = max - min + new Vector3(2 * PileMargin);
        var middle = (min + max) / 2;
        var pile = Shapes.Box(size.X, size.Y, size.Z, 0).At(middle.X, 0, middle.Z).ToMesh("Full pile");
        var footprint = new Footprint(pile, stock.Transform.WorldMatrix, HomeIsland.Landscape.FloorHeightAt);
        return new Solid(pile.Name, stock.Object, footprint) { IsKeptFree = true };
    }

    private static Solid GroundOf(TriggerZone zone)
    {
        var ground = Shapes.Box(2 * ZoneHalfWidth, 0.2f, 2 * ZoneHalfWidth, 0).At(0, 0, 0.25f).ToMesh("Trigger zone");
        var footprint = new Footprint(ground, zone.Transform.WorldMatrix, HomeIsland.Landscape.FloorHeightAt);
        return new Solid(zone.Object.Path, zone.Object, footprint) { IsKeptFree = true };
    }

    /// <summary>Shows all buildings at this level, or at their highest one if it is negative.</summary>
    private void ShowLevel(int level)
    {
        foreach (var building in _player.All<BuildingView>())
            building.LevelView.SetLevel(level < 0 ? building.LevelView.LevelsCount - 1 : level);
        _player.Play(1);
    }

    private static float HalfWidth(Mesh model) => MathF.Min(model.Bounds.Size.X, model.Bounds.Size.Z) / 2;

    private sealed record Solid(string Name, SceneObject Thing, Footprint Ground)
    {
        public bool IsWild { get; } = Thing.GetInParents<InteractiveObject>() is not null;

        /// <summary>Whether it is a pile or a trigger zone, on which nothing may stand.</summary>
        public bool IsKeptFree { get; init; }

        private string Owner { get; } = OwnerOf(Thing);

        /// <summary>
        /// Whether two objects may overlap because they belong together, such as the castle and its terrace, or a blocked
        /// plot and its thicket.
        /// </summary>
        public bool MayJoin(Solid other) => IsWild && other.IsWild
            || (Owner == other.Owner && (IsKeptFree == other.IsKeptFree || IsWild || other.IsWild));

        public override string ToString() =>
            $"{Name} at ({Thing.Transform.Position.X:0.0}, {Thing.Transform.Position.Z:0.0})";

        private static string OwnerOf(SceneObject thing)
        {
            while (thing.Parent is { } parent)
                thing = parent;
            return thing.Name.StartsWith("Terrace") || thing.Name.StartsWith("Castle")
                ? "Castle"
                : $"{thing.Name} {thing.Transform.Position}";
        }
    }
}
