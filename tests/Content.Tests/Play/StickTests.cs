/*
 * Drags a pressed finger from the middle of the screen in four directions and checks that the hero
 * moves the same way as seen by the camera, then stops on release.
 */
namespace Content.Tests.Play;

public sealed class StickTests
{
    [Fact]
    public void Whoever_pulls_at_the_ground_leads_the_hero_each_way_and_back()
    {
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        using var player = new HomePlayer(loop);
        var (middle, start) = (loop.Module<Screen>().Size / 2, player.Hero.Transform.Position);
        player.Finger.MoveTo(middle).Press();
        foreach (var way in new[] { Vector2.UnitY, -Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX })
        {
            var before = player.Hero.Transform.Position;
            // The target is measured from the middle, not from the last pull, so the second pull
            // goes from 200 above to 200 below without lifting the finger.
            player.Finger.MoveTo(middle + 200 * way);
            player.Play(0.5);
            // Only this pull's displacement is turned into the camera's view. For -UnitY the dot
            // product is -seen.Z, so Z must be below -1.
            var seen = loop.Module<MainCamera>().View.Seen(player.Hero.Transform.Position - before);
            Assert.True(Vector2.Dot(new Vector2(seen.X, seen.Z), way) > 1, $"{way} led him to {seen}");
        }

        player.Finger.Release();
        // The hero gets 0.3 seconds to come to rest before his position must stay exactly equal
        // for another second.
        player.Play(0.3);
        var end = player.Hero.Transform.Position;
        player.Play(1);
        Assert.Equal(end, player.Hero.Transform.Position);
        Assert.InRange(Vector3.Distance(start, end), 0, 1);
    }
}
