/*
 * Drags the stick in each EMoveDirection and checks that the hero follows and finally rests near
 * his start. HomePlayer.Run steps through the iterator Test, which yields input events and numbers
 * of seconds to wait.
 */
using System.Collections;

namespace Content.Tests.Play;

public sealed class MoveTest : UiTest
{
    [Fact]
    public void Dragging_on_the_ground_moves_the_hero_in_each_direction_and_back()
    {
        using var player = new HomePlayer();
        player.Run(Test(player));
    }

    private static IEnumerable Test(HomePlayer player)
    {
        var start = player.Hero.Transform.Position;
        foreach (var direction in Enum.GetValues<EMoveDirection>())
        {
            var before = player.Hero.Transform.Position;
            yield return MoveEvent(direction, 0.5);
            var movement = player.View.ToViewDirection(player.Hero.Transform.Position - before);
            var expectedDirection = Vector2.Normalize(GetDirection(direction) - JoystickCenterPoint);
            // The dot product is the distance covered along the wanted direction, so standing
            // still or going sideways fails.
            Assert.True(Vector2.Dot(new Vector2(movement.X, movement.Z), expectedDirection) > 1,
                $"{direction} led him to {movement}");
        }

        yield return MoveOnPlace();
        // Lets him come to rest before his final position is taken.
        yield return 0.3;
        var end = player.Hero.Transform.Position;
        yield return 1.0;
        Assert.Equal(end, player.Hero.Transform.Position);
        Assert.InRange(Vector3.Distance(start, end), 0, 1);
    }
}
