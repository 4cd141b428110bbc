/*
 * Checks how people near the hero are shown so that he, the signs and the capture ring stay
 * visible. Each test builds its own HomePlayer and lets the level run before it places anyone.
 * Posture.Offset separates where someone is shown from where his transform stands, so the tests
 * add the two or ask for the shown position. The alternative to stepping aside is a silhouette on
 * the hero, which IsBeforeOthers reads.
 */
using Content.Levels;
using Content.Units;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

public sealed class PassersbyTests
{
    [Fact]
    public void The_hero_is_drawn_over_villagers_who_sit_directly_in_front_of_him()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var islander = Islanders(player).First(static one => one.Object.Name == Townsfolk.Merchants[1].Name).Object;
        player.PutBehind(islander, -1, seconds: 3);
        // The opposite side serves as a control: without it, a silhouette that is permanently on
        // would pass.
        Assert.False(IsBeforeOthers(player));

        player.PutBehind(islander, 1);
        Assert.True(IsBeforeOthers(player));
    }

    [Fact]
    public void Numbers_find_room_beside_faces()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var room = player.Loop.Module<SignPlacement>();
        // Takes a face that the plain search doesn't avoid, so a non-zero offset below can only
        // come from avoidsPeople.
        var face = player.Loop.Module<Faces>().All.ToArray().Select(static person => person.Bounds)
            .First(position => !position.IsEmpty && room.FindFreeOffset(position) == Vector2.Zero);
        Assert.NotEqual(Vector2.Zero, room.FindFreeOffset(face, avoidsPeople: true));
    }

    [Fact]
    public void Villagers_directly_in_front_of_the_hero_step_aside_onto_solid_ground_and_come_back()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var stepped = 0;
        foreach (var islander in Islanders(player).Where(static one => one.Get<NavigationAgent>() is null))
        {
            player.PutBehind(islander.Object, 1.5f);
            player.Play(1);
            var position = islander.Transform.Position + islander.Offset;
            // Only a shifted villager needs footing; an unshifted one passes wherever he stands.
            Assert.True(islander.Offset == default || HomeIsland.Landscape.FootingAt(position.X, position.Z) > 0,
                $"{islander.Object.Name} at {position}");
            // In view directions, X is the sideways distance on the screen, so 1.2 or -1.2 counts
            // as a step and 0.5 doesn't.
            var offset = player.View.ToViewDirection(position - player.Hero.Transform.Position);
            stepped += MathF.Abs(offset.X) > 0.9f ? 1 : 0;
            player.PutBehind(islander.Object, -9);
            player.Play(1);
            Assert.Equal(default, islander.Offset);
        }

        Assert.InRange(stepped, 12, 20);
    }

    [Fact]
    public void Villagers_who_walk_in_front_of_the_hero_are_shown_beside_or_behind_him()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var walker = Islanders(player).First(static one =>
            one.Object.Name == Figures.Porter.Name && one.Get<NavigationAgent>() is not null);
        var beside = 0;
        for (var i = 0; i < 100; i++)
        {
            player.PutBehind(walker.Object, 1.2f, seconds: 0);
            var offset = walker.Transform.Position + walker.Offset - player.Hero.Transform.Position;

            // The camera doesn't always look straight at the hero.
            var sight = player.Hero.Transform.Position - player.View.Position;
            // The cross product is horizontal and perpendicular to the line of sight, so depth
            // drops out: with sight (0, -5, 10) it points along X, and an offset of (0.9, 0, -1.2)
            // gives 0.9.
            var aside = MathF.Abs(Vector3.Dot(offset, Vector3.Normalize(Vector3.Cross(Vector3.UnitY, sight))));
            beside += aside > 0.8f ? 1 : 0;
            // The first pass is exempt, as nothing has reacted yet. From 0.6 to 0.8 a pass
            // succeeds without counting as beside.
            Assert.True(i == 0 || aside > 0.6f || IsBeforeOthers(player), $"{i}: {aside}");
        }

        Assert.InRange(beside, 50, 100);
    }

    [Fact]
    public void Soldiers_do_not_hide_the_ring_of_a_defeated_castle()
    {
        using var player = new HomePlayer(first: "island_01");
        player.StartBattle();
        player.Fell<OcBuildingTarget>();
        player.FellRaiders();
        var ring = player.PositionOf("Capture zone");
        player.Put(new Vector2(ring.X, ring.Z - 6));
        var soldier = player.Soldiers[0];
        for (var before = 0; before < 3; before++)
        {
            player.RunInFrame(() => soldier.Transform.Position = ring - new Vector3(0, 0, before));
            player.Play(1);
            var position =
                player.View.ToViewDirection(Posture.GetShownPosition(soldier.Object) - ring);
            // A view position of (0.4, 0, 1.3) passes through Z, while (0.4, 0, 0.8) fails.
            Assert.True(MathF.Abs(position.X) > 1 || position.Z > 1, $"{before} in front of the ring, he is seen at {position}");
        }
    }

    private static bool IsBeforeOthers(HomePlayer player) => player.Hero.Object.GetAllInChildren<MeshRenderer>()
        .Exists(static part => part.Silhouette == 1);

    /// <summary>
    /// Keeps only postures on root objects, inactive ones included. Throws while there is no hero.
    /// </summary>
    private static List<Posture> Islanders(HomePlayer player) => player.Hero.Object.Stage.FindAll<Posture>(withInactive: true)
        .FindAll(static one => one.Object.Parent is null);
}
