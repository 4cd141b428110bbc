/*
 * Drives the hens of the home island about by moving the hero and measures where they end up. The
 * hens are found as mesh renderers on objects named "Hen", and their transforms are read again
 * after each stretch of play.
 */
using Content.Levels;

namespace Content.Tests.Play;

public sealed class HensTests
{
    private const float HighestHop = 0.4f;

    [Fact]
    public void A_hen_that_is_driven_to_the_sea_stays_on_the_ground()
    {
        using var player = new HomePlayer();
        var land = HomeIsland.Landscape;
        var hen = player.All<MeshRenderer>().Where(static look => look.Object.Name == "Hen")
            .MaxBy(static look => look.Transform.Position.Z)!.Transform;
        for (var i = 0; i < 100; i++)
        {
            // The hen with the greatest Z is pushed further towards +Z: the hero is put 0.8 behind
            // it again in each of 100 rounds of 0.1 seconds.
            player.RunInFrame(() => player.Hero.Transform.Position = hen.Position - new Vector3(0, 0, 0.8f));
            player.Play(0.1);
            var position = hen.Position;
            Assert.InRange(position.Y - land.HeightAt(position.X, position.Z), -0.01f, HighestHop);
        }

        // After those ten seconds the hen must have come near the sea, or the height checks would
        // have proved little.
        Assert.InRange(land.Shore.At(hen.Position.X, hen.Position.Z), 1, 1.5f);
    }

    [Fact]
    public void Hens_never_stand_inside_each_other_wherever_the_hero_has_driven_or_fed_them()
    {
        using var player = new HomePlayer();
        var hens = player.All<MeshRenderer>().Where(static look => look.Object.Name == "Hen")
            .Select(static look => look.Transform).ToList();
        foreach (var hen in hens.Take(14))
        {
            var other = hens.Where(other => other != hen).MinBy(other => Vector3.Distance(other.Position, hen.Position))!;
            var direction = Vector3.Normalize(other.Position - hen.Position);
            // The hero stands on the line through both hens, 1.75 from the other one on this hen's
            // side. If they are 1 apart, he is 0.75 behind this hen and drives it towards its
            // neighbour.
            player.RunInFrame(() => player.Hero.Transform.Position = other.Position - direction * 1.75f);
            player.Play(1.5);
            Assert.True(Vector3.Distance(hen.Position, other.Position) > 0.5f, $"hen {hens.IndexOf(hen)} stands in another");
        }
    }

    [Fact]
    public void Hens_come_to_a_hero_who_rests_and_scatter_when_he_goes()
    {
        using var player = new HomePlayer();
        var flock = player.All<MeshRenderer>().Where(static look => look.Object.Name == "Hen").ToList();
        var nearest = flock.MinBy(hen => player.DistanceTo(hen.Transform.Position))!;

        player.WalkTo(nearest.Transform.Position - 3 * Vector3.UnitZ);
        player.WaitUntil(() => Near() >= 2, atMost: 12);
        player.Play(2);
        Assert.True(Near() >= 2, "they don't stay");

        // A single step of 1 must be enough to empty the circle of 1.55 around him within 0.6
        // seconds.
        player.WalkTo(player.Hero.Transform.Position + Vector3.UnitX);
        player.Play(0.6);
        Assert.Equal(0, Near());

        int Near() => flock.Count(hen =>
            player.DistanceTo(hen.Transform.Position) < 1.55f);
    }
}
