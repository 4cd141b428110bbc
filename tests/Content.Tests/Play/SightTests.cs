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

    [Fact]
    public void A_lesser_thing_before_him_fades_and_comes_back()
    {
        using var player = new HomePlayer();
        var board = new MeshRenderer(Shapes.Box(2, 3, 0.2f, 0).ToMesh("Board"));
        player.Play(1);
        player.Happen(() => player.Hero.Object.Stage.Add(new SceneObject
        {
            Transform = { LocalPosition = player.Hero.Transform.Position - Vector3.UnitZ },
        }).Add(board));
        player.Play(3);
        Assert.Equal(1, board.Opening);
        Put(player, HomeHolm.HeroStart - new Vector2(0, 4));
        Assert.Equal(0, board.Opening);
    }

    private static void Put(HomePlayer player, Vector2 place)
    {
        player.Happen(() => player.Hero.Transform.Position = new Vector3(place.X, 0, place.Y));
        player.Play(1);
    }
}
