using System.Numerics;
using Content.Levels;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Content.Tests.Play;

public sealed class SightTests
{
    [Fact]
    public void The_hero_shows_through_his_castle_and_not_before_it()
    {
        using var player = new HomePlayer();
        player.Play(10);
        Assert.False(ShowsThrough(player));
        Put(player, HomeHolm.Castle + new Vector2(0, 5));
        Assert.True(ShowsThrough(player));
        Put(player, HomeHolm.HeroStart);
        Assert.False(ShowsThrough(player));
    }

    [Fact]
    public void He_shows_through_what_stands_before_him_not_beside_him()
    {
        using var player = new HomePlayer();
        player.Play(1);
        StandBefore(player, -5);
        player.Play(3);
        Assert.False(ShowsThrough(player));
        StandBefore(player, 0);
        player.Play(3);
        Assert.True(ShowsThrough(player));
    }

    [Fact]
    public void Who_rests_before_the_castle_sees_all_of_it()
    {
        using var player = new HomePlayer();
        player.WalkTo(new Vector3(-10, 0, -17));
        player.Play(3);
        var height = player.Camera.Y;
        player.WalkTo(new Vector3(HomeHolm.HeroStart.X, 0, HomeHolm.HeroStart.Y));
        player.Play(3);
        Assert.InRange(player.Camera.Y, 5, height - 3);
    }

    private static bool ShowsThrough(HomePlayer player) => player.Hero.Object.GetAllInChildren<MeshRenderer>()
        .Exists(static part => part.Ghost is { Strength: 1 });

    /// <param name="aside">From him to its middle.</param>
    private static void StandBefore(HomePlayer player, float aside) =>
        player.Happen(() => player.Hero.Object.Stage.Add(new SceneObject
        {
            Transform = { LocalPosition = player.Hero.Transform.Position + new Vector3(aside, 0, -1) },
        }).Add(new MeshRenderer(Shapes.Box(2, 3, 0.2f, 0).ToMesh("Board"))));

    private static void Put(HomePlayer player, Vector2 place)
    {
        player.Happen(() => player.Hero.Transform.Position = new Vector3(place.X, 0, place.Y));
        player.Play(1);
    }
}
