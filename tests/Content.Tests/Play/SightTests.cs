using System.Numerics;
using Content.Levels;
using Engine.Drawing;
using Engine.Loop;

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
        Put(HomeHolm.Castle + new Vector2(0, 5));
        Assert.Equal(player.Hero.Transform.Position, Assert.Single(Holes).Feet);
        Put(HomeHolm.HeroStart);
        Assert.Empty(Holes);

        void Put(Vector2 place)
        {
            player.Happen(() => player.Hero.Transform.Position = new Vector3(place.X, 0, place.Y));
            player.Play(1);
        }
    }
}
