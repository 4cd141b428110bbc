using System.Numerics;
using Content.Levels;
using Engine.Drawing;

namespace Content.Tests.Play;

public sealed class SightTests
{
    [Fact]
    public void The_hero_shows_through_his_castle_and_is_himself_before_it()
    {
        using var player = new HomePlayer();
        player.Play(10);
        Assert.False(ShowsThrough());
        Put(HomeHolm.Castle + new Vector2(0, 5));
        Assert.True(ShowsThrough());
        Put(HomeHolm.HeroStart);
        Assert.False(ShowsThrough());

        bool ShowsThrough() => player.Hero.Object.GetAllInChildren<MeshRenderer>()
            .Exists(static part => part.Silhouette is { A: > 0 });

        void Put(Vector2 place)
        {
            player.Happen(() => player.Hero.Transform.Position = new Vector3(place.X, 0, place.Y));
            player.Play(1);
        }
    }
}
