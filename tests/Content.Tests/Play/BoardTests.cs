/*
 * Checks that texts hanging in the world stay readable: the required level on a plot, the captions
 * of a trigger zone and the time of a construction. Each test plays its own HomePlayer, first
 * raises the castle so that the building or plot is reachable, then clears messages and moves the
 * hero to the spot. The two tests about overlapping project a text to the screen with
 * GetScreenArea and compare it with the hero's rectangle from HeroLocator. The messages have to be
 * gone before the hero is placed or measured.
 */
using Content.Units;
using Game.Buildings;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

public sealed class BoardTests
{
    /// <summary>Maximum distance between a text and the hero, in multiples of his height on the screen.</summary>
    private const float MaxDistance = 1.45f;

    /// <summary>Height of faces above the ground, in world units.</summary>
    private const float FaceHeight = 1.4f;

    /// <summary>New players can't know yet what a high number on the grass means.</summary>
    [Theory]
    [InlineData("BuildingBarracks1", 1, true)]
    [InlineData("BuildingShepherd", 1, false)]
    [InlineData("BuildingShepherd", 3, true)]
    public void A_plot_shows_its_required_level_only_if_that_is_the_next_one(string id, int level, bool isSaid)
    {
        using var player = new HomePlayer();
        // The castle's level decides the outcome: at 1 the barracks show their sign and the
        // shepherd doesn't, at 3 the shepherd does too.
        player.RunInFrame(() => player.Building("Castle").LevelUp(setLevel: level));
        player.CloseMessagesFor(15);
        // Inactive children are searched as well, because in the negative case the sign exists but
        // is hidden. Single fails if the plot has no sign or several.
        var sign = player.Building(id).Object.GetAllInChildren<CanvasRequiredLevel>(withInactive: true).Single();
        var position = sign.Object.Parent!.Transform.Position;
        player.Put(new Vector2(position.X, position.Z));
        Assert.Equal(isSaid, sign.TextLevel.Object.IsActiveInHierarchy);
    }

    [Theory]
    [InlineData("BuildingHouse1", "Upgrade zone", 0, 3)]
    [InlineData("BuildingHouse1", "Upgrade zone", 0, -3)]
    [InlineData("BuildingSawmill", "Upgrade zone", 3, 0)]
    [InlineData("BuildingSawmill", "Material", -3, 0)]
    [InlineData("BuildingStall1", "Goods zone", 0, -3)]
    public void Texts_of_a_trigger_zone_are_shown_close_beside_the_hero(string id, string mark, float x, float z)
    {
        using var player = new HomePlayer();
        var building = player.Building(id);
        player.RunInFrame(() =>
        {
            player.Building("Castle").LevelUp(setLevel: 8);
            building.LevelUp();
        });
        player.MeetLessons();
        player.Give("Wood", 60);
        var position = HomePlayer.Zone(building, mark);

        // The hero first goes to a point 3 units beside the zone, so that x and z decide from
        // which side he enters it. The walk is repeated after closing messages, since one of them
        // may have stopped the first attempt.
        player.WalkTo(position + new Vector3(x, 0, z), atMost: 6);
        player.CloseAllMessages();
        player.WalkTo(position + new Vector3(x, 0, z));
        player.WalkTo(position);
        player.WaitUntil(() => Boards().Any(), atMost: 5);
        player.Play(1);

        var view = player.View;
        var hero = player.Loop.Module<HeroLocator>().GetScreenArea(view);

        // A posture without any CharacterView above it counts as a face too, because the pattern
        // rejects nothing but the main player's.
        var faces = player.All<Posture>()
            .Where(static one => one.Object.GetInParents<CharacterView>() is not { IsMainPlayer: true })
            .Select(one => view.WorldToScreen(one.Transform.Position + one.Offset + new Vector3(0, FaceHeight, 0))).ToList();

        Assert.All(Boards().Select(text => GetScreenArea(text, view)), board =>
        {
            Assert.True(board.Overlap(hero).IsEmpty, $"{board} hides him at {hero}");
            // The distance of the centres is divided by the hero's height, which makes the limit
            // independent of the screen's size: if he is 100 high, a text may be up to 145 away.
            Assert.InRange(Vector2.Distance(board.Center, hero.Center) / hero.Height, 0, MaxDistance);
            Assert.DoesNotContain(faces, face => face.Z > 0 && board.Contains(new Vector2(face.X, face.Y)));
        });

        // The query runs anew on each call, so the wait and the final check both see the canvases
        // of their own moment. Empty texts are left out because they cover nothing.
        IEnumerable<Text> Boards() => player.All<Canvas>()
            .Where(static canvas => canvas is { IsAlwaysOnTop: true, Object.IsActiveInHierarchy: true })
            .SelectMany(static canvas => canvas.Object.GetAllInChildren<Text>()).Where(static text => text.Value.Length > 0);
    }

    [Fact]
    public void The_construction_time_never_covers_a_hero_who_walks_past_it()
    {
        using var player = new HomePlayer();
        var building = player.Building("BuildingShepherd");
        player.RunInFrame(() => player.Building("Castle").LevelUp(setLevel: 4));
        player.MeetLessons();
        player.GivePriceOf(building);
        player.CloseMessagesFor(8);

        player.Pay(building);
        player.WaitUntil(() => Timer() is not null, atMost: 10);

        var position = HomePlayer.Zone(building, "Build zone");
        var looks = 0;
        var faults = new List<string>();
        var camera = player.Loop.Module<MainCamera>();
        // Looking on each camera update catches a brief overlap in the middle of a walk, which a
        // check at the end of it would miss.
        camera.Updated += Look;
        // From the first side on, the hero crosses the zone three times, 4 units each, in both
        // directions.
        foreach (var side in (ReadOnlySpan<int>)[-2, 2, -2, 2])
            player.WalkTo(position + new Vector3(side, 0, 0), atMost: 3);
        camera.Updated -= Look;

        // Without this the test would pass if the timer had never been visible, since no faults
        // would be found either.
        Assert.True(looks > 30, $"Seen {looks} times");
        Faults.None(faults);

        // Gives null while the timer is inactive, fully faded out or outside any FadeGroup, and
        // Look then skips that update.
        Text? Timer() => player.All<UiTimerBuildingView>().Select(static view => view.TextTimer).FirstOrDefault(
            static text => text.Object.IsActiveInHierarchy && text.Object.GetInParents<FadeGroup>() is { Alpha: > 0 });

        void Look()
        {
            if (Timer() is not { } timer)
                return;

            looks++;
            var hero = player.Loop.Module<HeroLocator>().GetScreenArea(camera.View);
            var timerArea = GetScreenArea(timer, camera.View);
            if (!timerArea.Overlap(hero).IsEmpty)
                faults.Add($"{timerArea} hides him at {hero}");
        }
    }

    private static Rect GetScreenArea(Text text, CameraView view)
    {
        // Corners 0 and 2 lie diagonally opposite each other, so these two are enough to span the
        // rectangle on the screen.
        Span<Vector3> corners = stackalloc Vector3[4];
        text.Rect.GetWorldCorners(corners);
        return Rect.FromCorners(view.WorldToScreen(corners[0]), view.WorldToScreen(corners[2]));
    }
}
