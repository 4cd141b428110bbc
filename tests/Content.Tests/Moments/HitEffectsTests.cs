/*
 * Lets giants fall at narrow places of one island and checks that their bodies come to rest at
 * walkable ground. The island is built and run briefly before the ground is baked from it. At each
 * walkable point of a small grid, a new figure is then struck from four sides, and the place of
 * its body after the fall is looked up on the baked ground.
 */
using Content.Islands;
using Content.Moments;
using Content.Units;
using Game.World;

namespace Content.Tests.Moments;

public sealed class HitEffectsTests
{
    /// <summary>On this island there is hardly any space between the whale's head and the ice.</summary>
    [Fact]
    public void A_unit_that_is_defeated_between_rocks_falls_on_the_ground_and_not_into_them()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        GameContent.AddTo(loop.Module<Assets>());
        var island = Island.All().First(static island => island.Scene == "island_11");
        island.Build(loop.Stage.Active, new IslandsScheme());
        loop.RunVirtual(0.1);

        var ground = loop.Module<WalkableGround>();
        ground.Bake();

        var faults = new List<string>();
        foreach (var x in new[] { -2.4f, -1.7f, -1 })
        {
            foreach (var z in new[] { -7, -5.8f, -4.6f })
            {
                // No unit could stand at such a point, so a fall from there would prove nothing.
                if (!ground.IsOnGround(new Vector3(x, 0, z)))
                    continue;

                foreach (var from in new Vector3[] { new(1, 0, 0), new(-1, 0, 0), new(0, 0, 1), new(0, 0, -1) })
                {
                    var giant = loop.Stage.Active.Add(Figures.Brute.Build());
                    giant.Transform.Position = island.Land.OnGround(new Vector2(x, z));
                    HitEffects.ShowFall(giant, giant.Transform.Position + from);
                    loop.RunVirtual(1.2);
                    var lying = Figure.PartOf(giant, Figure.Body).Transform.Position;
                    // The body may lie up to 0.4 from walkable ground.
                    if (!ground.TryFindNearest(lying, 0.4f, WalkableGround.AllAreas, out _))
                        faults.Add($"{x}, {z} struck from {from} lies at {lying}");
                    giant.Destroy();
                }
            }
        }

        Faults.None(faults);
    }
}
