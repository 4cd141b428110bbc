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
            var seen = GameLoop.Current.Module<MainCamera>().View.ToViewDirection(player.Hero.Transform.Position - before);
            var way = Vector2.Normalize(GetDirection(direction) - JoystickCenterPoint);
            Assert.True(Vector2.Dot(new Vector2(seen.X, seen.Z), way) > 1, $"{direction} led him to {seen}");
        }

        yield return MoveOnPlace();
        yield return 0.3;
        var end = player.Hero.Transform.Position;
        yield return 1.0;
        Assert.Equal(end, player.Hero.Transform.Position);
        Assert.InRange(Vector3.Distance(start, end), 0, 1);
    }
}
