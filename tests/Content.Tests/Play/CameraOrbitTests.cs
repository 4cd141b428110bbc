/*
 * Checks what the player sees past buildings, trees and units: things that hide the hero or a
 * target fade, and the rest stays opaque. Each test creates its own HomePlayer, places the hero or
 * sends the camera to a target, lets some time pass for camera and fading, and then reads
 * Visibility from the renderers. A value of 1 is opaque, 0 is gone, and IsTransparent accepts a
 * band between them. Walls picks the renderer that stands for a whole building.
 */
using Content.Clips;
using Content.Models;
using Content.Moments;
using Content.Units;
using Game.Battle;
using Game.Buildings;
using Game.Harvest;
using Game.Units;

namespace Content.Tests.Play;

public sealed class CameraOrbitTests
{
    [Theory]
    [InlineData("Castle", 3.4f)]
    [InlineData("BuildingHouse1", 2.4f)]
    [InlineData("BuildingStall1", 2.4f)]
    public void A_building_that_hides_the_hero_becomes_transparent_but_never_disappears(string id, float behind)
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building(id).SetLevel(1));
        var position = player.Building(id).Transform.Position;
        // On the side of lower Z the hero stands between camera and building, so this is the
        // opaque state to compare with.
        player.Put(new Vector2(position.X, position.Z - 8));
        Assert.Equal(1, Walls(player.Building(id)).Visibility);

        player.PutBehind(player.Building(id).Object, behind);
        // Fails for 1, where the hero would stay hidden, and also for 0, where the building would
        // be gone.
        Assert.True(IsTransparent(Walls(player.Building(id))));
    }

    [Theory]
    [InlineData("island_04", "Twin bridge")]
    [InlineData("island_19", "Giant's arm")]
    public void The_ground_below_a_fight_stays_visible(string island, string ground)
    {
        using var player = new HomePlayer(first: island);
        player.Play(1);
        var floor = player.Hero.Object.Stage.FindObject(ground)!.Get<MeshRenderer>()!;
        // The mesh bounds are in the object's own space, so their centre has to go through the
        // world matrix to give a place on the island.
        var middle = Vector3.Transform(floor.Mesh.Bounds.Center, floor.Transform.WorldMatrix);
        var enemy = player.Raiders.Find(static unit => !unit.IsStationary)!;
        // Tries five places from 2 units left to 2 units right of the middle, with the enemy one
        // unit beside the hero.
        for (var aside = -2; aside <= 2; aside++)
        {
            // The enemy is put back in each round, because he can move while the hero is being
            // placed.
            player.RunInFrame(() => enemy.Transform.Position = new Vector3(middle.X + aside + 1, middle.Y, middle.Z));
            player.Put(new Vector2(middle.X + aside, middle.Z), seconds: 0.4f);
            Assert.Equal(1, floor.Visibility);
        }
    }

    [Fact]
    public void A_transparent_building_becomes_opaque_again_when_the_hero_has_gone_on()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building("BuildingHouse1").SetLevel(1));
        var walls = Walls(player.Building("BuildingHouse1"));
        player.PutBehind(player.Building("BuildingHouse1").Object, 2.4f);
        Assert.True(IsTransparent(walls));

        // Six units to the side the house is no longer in the way. The second gives it time to
        // fade in completely, as exactly 1 is expected.
        player.Put(new Vector2(walls.Transform.Position.X - 6, walls.Transform.Position.Z), seconds: 1);
        Assert.Equal(1, walls.Visibility);
    }

    [Theory]
    [InlineData("island_01")]
    [InlineData("island_07")]
    public void A_gate_does_not_hide_a_hero_who_has_passed_it(string island)
    {
        using var player = new HomePlayer(first: island);
        player.Play(1);
        var landing = player.Hero.Transform.Position;
        // The gate has no lookup of its own here: it is the parent of the guard who stands nearest
        // to the landing place.
        var gate = player.All<WallGuard>().MinBy(guard => Vector3.Distance(guard.Transform.Position, landing))!.Object.Parent!;
        Assert.Equal(1, gate.Get<MeshRenderer>()!.Visibility);

        player.Put(new Vector2(gate.Transform.Position.X, gate.Transform.Position.Z + 2.5f));
        // The hero is now 2.5 units beyond the gate on the side of higher Z, where it would stand
        // between him and the camera.
        Assert.False(gate.Get<MeshRenderer>()!.IsMostlyVisible);
    }

    [Fact]
    public void In_a_fight_below_a_terrace_the_camera_stays_over_the_ground()
    {
        using var player = new HomePlayer(first: "island_10");
        player.Play(1);
        var enemy = player.Raiders.Find(static unit => !unit.IsStationary)!;
        // Ten rounds of 0.3 seconds give the camera 3 seconds to settle, while both fighters are
        // put back to their places again and again.
        for (var i = 0; i < 10; i++)
        {
            player.RunInFrame(() => enemy.Transform.Position = new Vector3(-8, 0, 23.5f));
            player.Put(new Vector2(-8, 22), seconds: 0.3f);
        }

        var loop = player.Loop;
        var eye = player.View.Position;
        // Measures the height above the ground directly below the camera, not above zero: less
        // than 0.5 would be in or close to the terrace.
        Assert.InRange(eye.Y - loop.Module<WalkableGround>().HeightAt(eye), 0.5f, 10);
    }

    [Fact]
    public void A_hero_who_pays_for_a_building_stands_beside_it_on_the_screen()
    {
        using var player = new HomePlayer();
        player.Play(1);
        foreach (var id in (ReadOnlySpan<string>)["BuildingLumberHut", "BuildingBarracks1", "BuildingHouse4", "BuildingKiln"])
        {
            var house = player.Building(id);
            var zone = HomePlayer.Zone(player.Building(id), "Build zone");
            player.Put(new Vector2(zone.X, zone.Z), seconds: 3);
            // Turns the distance from hero to house into the camera's axes, where X runs across
            // the screen. Either side will do, hence the absolute value below.
            var offset = player.View.ToViewDirection(
                house.Transform.Position - player.Hero.Transform.Position);
            Assert.True(MathF.Abs(offset.X) > 1.3f, $"{id}: {offset.X}");
        }
    }

    [Theory]
    [InlineData("BuildingWeaponsmith", "Hero upgrades")]
    [InlineData("BuildingStall1", "Upgrade zone")]
    public void Objects_in_front_of_a_trigger_zone_disappear_while_the_camera_shows_it(string id, string zone)
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.Building(id).LevelUp(setLevel: 1);
        player.CloseMessagesFor(20);

        var mark = player.Building(id).Object.Find(zone)!.Transform;
        var isSeen = false;
        // The check runs one second after the camera's callback, when objects in front have had
        // time to go. If the callback isn't called, isSeen stays false and the test fails.
        player.RunInFrame(() => player.GetService<ICameraHighlightController>().MoveCameraToTarget(2, mark, complete: null, () =>
            player.Loop.Timers.AfterUnscaled(1, () => isSeen = !player.Loop.Module<Occluders>().IsHidden(mark.Position))));
        // Has to last longer than the flight of the camera and the second after it.
        player.Play(5);
        Assert.True(isSeen);
    }

    [Fact]
    public void A_building_disappears_if_it_hides_a_new_one_that_the_camera_shows()
    {
        using var player = new HomePlayer();
        var hall = player.Building("BuildingMarketHall");
        var kitchen = player.Building("BuildingKitchen");
        player.RunInFrame(() => hall.LevelUp(setLevel: 1));
        player.CloseMessagesFor(8);
        // The hall must be opaque first, otherwise its disappearance below would prove nothing.
        Assert.Equal(1, Walls(hall).Visibility);

        player.RunInFrame(() => kitchen.LevelUp(setLevel: 1));
        player.RunInFrame(() => kitchen.Get<OcBuildingInfo>()!.ShowInfo(close: null));
        Assert.True(player.Until(() => !Walls(hall).IsMostlyVisible, 3), "the hall hides the kitchen");
        Assert.Equal(1, Walls(kitchen).Visibility);
    }

    [Theory]
    [InlineData("BuildingQuarryHut")]
    [InlineData("BuildingHouse1")]
    public void The_castle_stays_visible_while_the_camera_flies_past_it(string id)
    {
        using var player = new HomePlayer();
        var castle = player.Building("Castle");
        player.RunInFrame(() => castle.SetLevel(3));

        player.WalkTo(castle.Transform.Position + new Vector3(6, 0, -17));
        player.Play(1);
        var isBack = false;
        var isEmpty = false;
        player.RunInFrame(() => player.GetService<ICameraHighlightController>()
            .MoveCameraToTarget(1, player.Building(id).Transform, () => isBack = true));
        // The condition is also used to look at the castle again and again during the flight. It
        // only ends the wait when the camera is back; a single bad moment is kept in isEmpty.
        player.WaitUntil(() =>
        {
            var view = player.View;
            var foot = view.WorldToScreen(castle.Transform.Position);
            // The castle counts as on screen if its foot is in front of the camera, between the
            // left and right edges and above the lowest tenth. On a screen 1000 high, that is Y
            // above 100.
            isEmpty |= foot is { X: > 0, Z: > 0 } && foot.X < view.ScreenSize.X && foot.Y > view.ScreenSize.Y / 10
                && !Walls(castle).IsMostlyVisible;
            return isBack;
        }, atMost: 15);
        Assert.False(isEmpty);
    }

    [Fact]
    public void Objects_beside_the_path_are_visible_as_soon_as_they_are_on_screen()
    {
        using var player = new HomePlayer();
        var lamps = player.All<MeshRenderer>().FindAll(static thing => thing.Mesh == Homestead.Lamp);
        var seen = new HashSet<MeshRenderer>();
        // Steps of 0.45 units in 0.1 seconds are a run of 4.5 units per second.
        for (var z = -12f; z > -34; z -= 0.45f)
        {
            player.Put(new Vector2(1.5f, z), seconds: 0.1f);
            var view = player.View;
            foreach (var lamp in lamps)
            {
                // Only the lower edge and the side behind the camera are excluded; a lamp beyond
                // the left or right edge has to be visible too.
                if (view.WorldToScreen(lamp.Transform.Position) is not { Z: > 0, Y: > 0 })
                    continue;

                seen.Add(lamp);
                Assert.True(lamp.IsMostlyVisible, $"{lamp.Transform.Position} from {z}");
            }
        }

        // At least four different lamps must have been checked, or the loop could pass without
        // testing anything.
        Assert.True(seen.Count > 3);
    }

    /// <summary>With the best boots, the hero runs farther in a second than the camera shows ahead of him.</summary>
    [Fact]
    public void A_building_is_visible_in_time_however_fast_the_hero_runs_towards_it()
    {
        using var player = new HomePlayer();
        var hut = player.Building("BuildingFisher");
        player.RunInFrame(() => hut.SetLevel(1));
        player.CloseMessagesFor(4);
        var walls = Walls(hut);
        var wasGone = false;
        player.Put(new Vector2(-7, -12), seconds: 3);
        // Steps of 0.9 units in 0.1 seconds make 9 units per second, twice the pace of the test
        // with the lamps.
        for (var z = -12f; z > -26; z -= 0.9f)
        {
            player.Put(new Vector2(-7, z), seconds: 0.1f);
            wasGone |= !walls.IsMostlyVisible;
            var view = player.View;
            // Y counts from the lower edge. With a screen 1000 high, the hut must be fully opaque
            // once its foot is above 150.
            if (view.WorldToScreen(hut.Transform.Position).Y > 0.15f * view.ScreenSize.Y)
                Assert.Equal(1, walls.Visibility);
        }

        // Without this, a hut that had been opaque all the time would pass, and nothing would be
        // known about its return.
        Assert.True(wasGone, "It has never been in the way");
    }

    [Fact]
    public void A_tree_that_the_camera_shows_stays_visible()
    {
        using var player = new HomePlayer();
        var tree = player.Hero.Object.Stage.FindObject("OldOak")!;

        player.WalkTo(tree.Transform.Position + new Vector3(-3, 0, 2));
        var isSeen = false;
        // As the result is set one second after the camera's callback, it shows a tree that has
        // stayed and not one that is about to fade.
        player.RunInFrame(() => player.GetService<ICameraHighlightController>()
            .MoveCameraToTarget(tree.Transform, complete: null, () =>
                player.Loop.Timers.AfterUnscaled(1, () => isSeen = tree.GetInChildren<MeshRenderer>()!.IsMostlyVisible)));
        player.Play(5);
        Assert.True(isSeen);
    }

    [Fact]
    public void A_tree_that_grows_back_in_front_of_the_hero_never_hides_him()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var tree = player.All<InteractiveObject>().Find(static one => one.Object.Name == "Oak")!;
        // Damage equal to the current health fells the tree in one blow, which the next line
        // confirms.
        player.RunInFrame(() => tree.ApplyDamage(tree.CurrentHealth, character: null, isBaseTarget: true));
        Assert.False(tree.CanCollect);

        // The hero takes his place while the tree is down, so it grows back in front of him.
        player.PutBehind(tree.Object, 1.2f);
        player.WaitUntil(() => tree.CanCollect, atMost: 60);
        // Plays the whole clip of growing back, so the renderers are read in their final state.
        player.Play(HarvestClips.Respawn.Seconds);
        // The tree stays opaque here; the hero is shown by his silhouette instead.
        Assert.All(tree.Object.GetAllInChildren<MeshRenderer>(), static part => Assert.Equal(1, part.Visibility));

        // He shows through, but doesn't seem to stand in front of the tree.
        Assert.InRange(Figure.PartOf(player.Hero.Object, Figure.Head).GetInChildren<MeshRenderer>()!.Silhouette, 0.3f, 0.8f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_tree_that_is_felled_beside_the_hero_falls_away_from_him(int side)
    {
        using var player = new HomePlayer();
        player.Play(1);
        var view = player.View;
        // Turns left or right on the screen into a direction in the world, so the test doesn't
        // depend on how the camera is turned.
        var aside = Vector3.Transform(new Vector3(side, 0, 0), view.Heading);
        // A bare object with a clip player and one child is enough for the fall. It stands 2 units
        // beside the hero.
        var tree = new SceneObject
        {
            Transform = { LocalPosition = player.Hero.Transform.Position + 2 * aside },
            Components = { new ClipPlayer() },
            Children = { new SceneObject() },
        };
        player.Hero.Object.Stage.Add(tree);
        // The point passed is one unit beyond the tree as seen from the hero, so 3 units away from
        // him.
        TreeFelled.Fall(tree, tree.Transform.Position + aside);
        // For directions of length 1, a product above 0.5 means less than 60 degrees between them.
        Assert.True(Vector3.Dot(tree.Transform.Forward, aside) > 0.5f);
    }

    [Fact]
    public void Soldiers_at_the_lower_edge_of_the_screen_are_either_fully_visible_or_hidden()
    {
        using var player = new HomePlayer(first: "island_01");
        player.Play(1);
        var soldier = player.Soldiers[0];
        var head = Figure.PartOf(soldier.Object, Figure.Head).Get<MeshRenderer>()!;
        var isSeen = new List<bool>();
        // Moves the soldier from 1 to 5.5 units before the hero, in ten steps towards the lower
        // edge of the screen.
        for (var before = 1f; before < 6; before += 0.5f)
        {
            var position = player.Hero.Transform.Position + new Vector3(2, 0, -before);
            player.RunInFrame(() => soldier.Transform.Position = position);
            // Uses the position where the figure is shown, which can differ from that of its
            // transform.
            var feet = player.View.WorldToScreen(Posture.GetShownPosition(soldier.Object)).Y;

            // Within a step of the edge, it depends on whether the soldier is entering or leaving the screen.
            if (MathF.Abs(feet) < 30)
                continue;

            Assert.Equal(feet > 0, head.IsMostlyVisible);
            isSeen.Add(head.IsMostlyVisible);
        }

        // Distinct keeps the order of first appearance, so the soldier must have been visible
        // first and hidden later; a run with only one of the two fails.
        Assert.Equal([true, false], isSeen.Distinct());
    }

    [Fact]
    public void Units_on_a_tower_disappear_together_with_it()
    {
        using var player = new HomePlayer(first: "island_02");
        player.Play(1);
        // Only a tower with somebody on it can show whether both disappear together.
        var tower = player.All<OcBuildingTarget>().Find(static one => one.CharactersTower.Count > 0)!;
        var walls = Walls(tower.Object.Get<BuildingView>()!);
        var position = tower.Object.Transform.Position;
        var head = Figure.PartOf(tower.CharactersTower[0].Object, Figure.Head).Get<MeshRenderer>()!;
        var isGone = false;
        for (var behind = 2; behind < 9; behind++)
        {
            player.Put(new Vector2(position.X, position.Z + behind), seconds: 0.5f);
            // Compares only whether each of them is drawn at all, so different degrees of fading
            // are accepted.
            Assert.Equal(walls.Visibility > 0, head.Visibility > 0);
            isGone |= walls.Visibility == 0;
        }

        // At least one of the seven distances must have made the tower vanish, otherwise the
        // comparison was only made with both in view.
        Assert.True(isGone);
    }

    [Fact]
    public void Guards_on_a_castle_fade_out_together_with_it()
    {
        using var player = new HomePlayer(first: "island_02");
        player.Play(1);
        var keep = player.All<CompleteLevelTriggerZone>()[0];
        var walls = Walls(keep);
        var position = keep.Transform.Position;
        // Takes only the guards who belong to this castle, as others on the island needn't fade
        // with it.
        var heads = player.All<WallGuard>().FindAll(guard => guard.Object.GetInParents<CompleteLevelTriggerZone>() == keep)
            .ConvertAll(static guard => Figure.PartOf(guard.Object, Figure.Head).Get<MeshRenderer>()!);
        Assert.NotEmpty(heads);

        // The obstacle would keep the hero from standing this close behind the castle.
        player.RunInFrame(() => keep.NavMeshObstacle!.Enabled = false);
        player.Put(new Vector2(position.X, position.Z + 5), seconds: 3);
        Assert.InRange(walls.Visibility, 0, 0.5f);
        // Unlike units on a tower, the guards must have exactly the same visibility as the walls.
        Assert.All(heads, head => Assert.Equal(walls.Visibility, head.Visibility));
    }

    /// <summary>
    /// Takes the part with the tallest mesh of the current level, measured without the scale of its
    /// transform. Call it after the level has been set, as it reads LevelView at that moment.
    /// </summary>
    private static MeshRenderer Walls(BuildingView house) =>
        house.LevelView.Object.GetAllInChildren<MeshRenderer>().MaxBy(static part => part.Mesh.Bounds.Size.Y)!;

    /// <summary>
    /// Both limits are excluded, so exactly 0.2 or 0.5 doesn't count as transparent.
    /// </summary>
    private static bool IsTransparent(MeshRenderer thing) => thing.Visibility is > 0.2f and < 0.5f;
}
