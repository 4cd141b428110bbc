/*
 * Checks in a running level that two people sitting beside a seat never show a visible mesh while
 * the seat itself shows none. The test moves the hero past the seat and compares the renderers of
 * seat and sitters at each stop.
 */
using System.Numerics;
using Content.Levels;
using Content.Units;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Tests.Play;

public sealed class PicnicTests
{
    [Fact]
    public void Who_sits_at_a_cloth_is_never_seen_without_it()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var cloth = player.All<Seat>().Find(seat => Sitters(player, seat).Count == 2)!;
        var sitters = Sitters(player, cloth);
        var seen = new HashSet<bool>();
        for (var aside = -8; aside <= 8; aside += 2)
        {
            player.Happen(() => player.Hero.Transform.Position = cloth.Transform.Position + new Vector3(aside, 0, 3));
            player.Play(2);
            var isThere = IsSeen(cloth.Object);
            seen.Add(isThere);
            Assert.True(isThere || !sitters.Exists(IsSeen), $"{aside}");
        }

        // Both outcomes must have occurred. If the cloth stayed visible at all nine stops, the
        // assertion in the loop could not fail.
        Assert.Equal(2, seen.Count);
    }

    private static List<SceneObject> Sitters(HomePlayer player, Seat seat) => player.All<TurnLean>()
        .ConvertAll(static one => one.Object).FindAll(one => seat.IsBeside(one.Transform.Position));

    private static bool IsSeen(SceneObject thing) =>
        thing.GetAllInChildren<MeshRenderer>().Exists(static part => part.Presence > 0);
}
