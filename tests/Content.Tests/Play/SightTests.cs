using System.Numerics;
using Content.Levels;
using Engine.Drawing;
using Engine.Loop;
using Engine.Modelling;
using Engine.Scenes;

namespace Content.Tests.Play;

public sealed class SightTests
{
    private static List<Peephole> Holes => GameLoop.Current.Module<Peepholes>().All;

    [Fact]
    public void His_castle_opens_for_a_hero_behind_it_and_not_for_one_before_it()
    {
        using var player = new HomePlayer();
        player.Play(10);
        Assert.Empty(Holes);
        Put(player, HomeHolm.Castle + new Vector2(0, 5));
        Assert.Equal(player.Hero.Transform.Position, Assert.Single(Holes).Feet);
        Put(player, HomeHolm.HeroStart);
        Assert.Empty(Holes);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(8)]
    public void What_hides_him_opens_and_closes_again_and_a_house_beside_it_stays_whole(float width)
    {
        using var player = new HomePlayer();
        player.Play(1);
        var board = StandBefore(player, 0, width);
        var house = StandBefore(player, -5, 8);
        player.Play(3);
        Assert.Equal((1, 0), (board.Opening, house.Opening));
        Put(player, HomeHolm.HeroStart - new Vector2(0, 4));
        Assert.Equal(0, board.Opening);
    }

    /// <param name="aside">From him to its middle.</param>
    private static MeshRenderer StandBefore(HomePlayer player, float aside, float width)
    {
        var thing = new MeshRenderer(Shapes.Box(width, 3, 0.2f, 0).ToMesh("Board"));
        player.Happen(() => player.Hero.Object.Stage.Add(new SceneObject
        {
            Transform = { LocalPosition = player.Hero.Transform.Position + new Vector3(aside, 0, -1) },
        }).Add(thing));
        return thing;
    }

    private static void Put(HomePlayer player, Vector2 place)
    {
        player.Happen(() => player.Hero.Transform.Position = new Vector3(place.X, 0, place.Y));
        player.Play(1);
    }
}
