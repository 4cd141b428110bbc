/*
 * Checks the stepping stones that mark places on the ground: their tops must be level with the
 * ground the hero walks on, and the one at a stall's pile must stay hidden while the pile is
 * empty. Both tests pick the stones out by their mesh. The first runs once per scene and reports
 * its misplaced stones together, the second follows one stone through a sale.
 */
using Content.Islands;
using Content.Models;
using Game.App;

namespace Content.Tests.Play;

public sealed class MarkTests
{
    /// <summary>How far feet may sink into a stone or hover above it, in world units.</summary>
    private const float Tolerance = 0.2f;

    /// <summary>
    /// One row per test run: the splash scene first, then the scene of each island.
    /// </summary>
    public static IEnumerable<object[]> Scenes =>
        [[PrefsKeys.SplashSceneName], .. Island.All().Select(static island => new object[] { island.Scene })];

    [Theory]
    [MemberData(nameof(Scenes))]
    public void The_hero_stands_on_top_of_every_stepping_stone(string scene)
    {
        using var player = new HomePlayer(first: scene);
        var ground = player.Hero.Object.Stage.Loop.Module<WalkableGround>();
        // Depth is the stone's top minus the ground height. A stone at height 1.0 whose mesh
        // reaches up 0.5, on ground at 1.2, gives 0.3 and is reported; on ground at 1.4 it gives
        // 0.1 and passes. Negative values mean a sunken stone.
        var faults = from stone in player.All<MeshRenderer>()
                     where SteppingStone.Is(stone.Mesh)
                     let position = stone.Transform.Position
                     let depth = position.Y + stone.Mesh.Bounds.Max.Y - ground.HeightAt(position)
                     where MathF.Abs(depth) > Tolerance
                     select $"{depth:0.00} in {stone.Object.Path} at {position.X:0.0}, {position.Z:0.0}";
        Faults.None(faults);
    }

    /// <summary>Players who stood on an empty stone waited for something to happen.</summary>
    [Fact]
    public void The_stone_of_a_pile_shows_only_when_something_lies_there()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        player.RunInFrame(() => stall.LevelUp());
        player.CloseMessagesFor(5);
        var stone = stall.Object.Find("Collect zone")!.GetAllInChildren<MeshRenderer>()
            .Single(static part => part.Mesh == SteppingStone.Slab);
        var position = HomePlayer.Zone(stall, "Collect zone");

        player.WalkTo(position);
        player.Play(1);
        Assert.Equal(0, stone.Visibility);

        player.Give("Wood", 60);
        player.DeliverTo(HomePlayer.Zone(stall, "Goods zone"));
        // Waiting for the pile first tells a sale that never happens from a stone that stays
        // hidden.
        player.WaitUntil(() => !stall.Entity.BuildingCollectionZone.Data.StockZone!.IsEmpty, atMost: 60);
        player.WalkTo(position - new Vector3(2.3f, 0, 0));
        player.WaitUntil(() => stone.Visibility == 1, atMost: 2);
    }
}
