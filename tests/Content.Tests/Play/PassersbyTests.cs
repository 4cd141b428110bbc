using System.Numerics;
using Content.Levels;
using Content.Screens;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Ui;
using Game.Guide;

namespace Content.Tests.Play;

public sealed class PassersbyTests
{
    [Fact]
    public void Who_sits_right_before_him_goes_with_his_words()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var islander = Islanders(player).First(static one => one.Object.Name == Townsfolk.Merchants[1].Name).Object;
        var words = WorldSigns.BoardOver(2.5f).With(new Text { Value = "Full" }.Sized(300, 100).At(Side.Center));
        player.Happen(() => islander.Add(words.Object));
        player.PutBehind(islander, -1, seconds: 3);
        Assert.Equal((true, true), Seen());
        player.PutBehind(islander, 1);
        Assert.Equal((false, false), Seen());

        (bool Himself, bool Words) Seen() =>
            (islander.GetAllInChildren<MeshRenderer>().Exists(static part => part.Presence > 0), words.Get<FadeGroup>()!.Alpha > 0);
    }

    [Fact]
    public void Numbers_find_room_beside_faces()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var room = player.Hero.Loop.Module<SignRoom>();
        var face = player.Hero.Loop.Module<Faces>().All.ToArray().Select(static person => person.Place)
            .First(place => !place.IsEmpty && room.WayOut(place) == Vector2.Zero);
        Assert.NotEqual(Vector2.Zero, room.WayOut(face, isBesidePeople: true));
    }

    [Fact]
    public void Who_stands_right_before_him_steps_aside_onto_firm_ground_and_comes_back()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var stepped = 0;
        foreach (var islander in Islanders(player).Where(static one => one.Get<NavigationAgent>() is null))
        {
            player.PutBehind(islander.Object, 1.5f);
            player.Play(1);
            var place = islander.Transform.Position + islander.Aside;
            Assert.True(islander.Aside == default || HomeHolm.Landscape.FootingAt(place.X, place.Z) > 0,
                $"{islander.Object.Name} at {place}");
            var way = player.Hero.Loop.Module<MainCamera>().View.Seen(place - player.Hero.Transform.Position);
            stepped += MathF.Abs(way.X) > 0.9f ? 1 : 0;
            player.PutBehind(islander.Object, -9);
            player.Play(1);
            Assert.Equal(default, islander.Aside);
        }

        Assert.InRange(stepped, 12, 20);
    }

    [Fact]
    public void Who_walks_along_before_him_is_seen_beside_him_or_not_at_all()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var walker = Islanders(player).First(static one =>
            one.Object.Name == Figures.Porter.Name && one.Get<NavigationAgent>() is not null);
        var beside = 0;
        for (var i = 0; i < 100; i++)
        {
            player.PutBehind(walker.Object, 1.2f, seconds: 0);
            var way = walker.Transform.Position + walker.Aside - player.Hero.Transform.Position;
            var aside = MathF.Abs(player.Hero.Loop.Module<MainCamera>().View.Seen(way).X);
            beside += aside > 0.8f ? 1 : 0;
            Assert.True(i == 0 || aside > 0.6f
                || walker.Object.GetAllInChildren<MeshRenderer>().TrueForAll(static part => part.Presence == 0), $"{i}: {aside}");
        }

        Assert.InRange(beside, 50, 100);
    }

    private static List<Posture> Islanders(HomePlayer player) => player.Hero.Object.Stage.FindAll<Posture>(withInactive: true)
        .FindAll(static one => one.Object.Parent is null);
}
