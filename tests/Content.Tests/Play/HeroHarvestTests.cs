/*
 * Checks how the hero gathers goods by himself: fishing, felling and mining, the tools and levels
 * he needs, and the messages he gets. Each test opens its own HomePlayer, on a named island where
 * it needs one, and gives the hero a tool by Equip or by walking to a pickup. It then brings hero
 * and resource together, by walking or by setting a Transform, and lets time pass. Results are
 * read from the health of the InteractiveObject, from its running process or from the player's
 * goods.
 */
using Content.Units;
using Game.Equipment;
using Game.Goods;
using Game.Harvest;
using Game.Tables;
using Game.UiViews;
using Game.Units;

namespace Content.Tests.Play;

public sealed class HeroHarvestTests
{
    [Fact]
    public void The_hero_fishes_from_the_beach_until_he_walks_on()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.PositionOf("PickupFishingRod") - Vector3.UnitZ);
        // The rod comes with a window, which has to be closed before the hero can go on.
        player.Press<UiCharItemReceivedInfoView>(static gift => gift.ButtonClose, atMost: 8);
        var shoal = player.All<InteractiveObject>().Where(static one => one.Object.Name == "Shoal")
            .MinBy(one => player.DistanceTo(one.Transform.Position))!;

        player.WalkTo(shoal.Transform.Position + new Vector3(0, 0, 3));
        player.WaitUntil(() => player["Fish"] >= 4, atMost: 15);

        // He has to leave in the middle of a catch, so the test waits until a process is running.
        player.WaitUntil(() => shoal.InteractiveObjectExtendProcess!.HasActiveProcess, atMost: 15);
        player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, 4));
        Assert.False(shoal.InteractiveObjectExtendProcess!.HasActiveProcess);

        // The villager who fishes there was quicker, and continues when the hero has turned away.
        player.WalkTo(shoal.Transform.Position + new Vector3(0, 0, 3));
        player.WaitUntil(() => player.Hero.IsHarvesting, atMost: 5);
        Assert.False(shoal.InteractiveObjectExtendProcess!.HasActiveProcess);

        // The flag is set by hand and not by the hero's own fishing. Walking away must leave it
        // standing, whereas above it ended the catch that was his.
        player.RunInFrame(() => shoal.InteractiveObjectExtendProcess!.SetHasActiveProcess(true));
        player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, 4));
        Assert.True(shoal.InteractiveObjectExtendProcess!.HasActiveProcess);
    }

    [Fact]
    public void Archers_beyond_the_water_keep_the_hero_from_fishing_as_long_as_they_hit_him()
    {
        using var player = new HomePlayer(first: "island_13");
        player.RunInFrame(() => player.Equip("FishingRod_Normal"));
        player.StartBattle();
        player.WalkTo(new Vector3(-2, 0, -9.4f));
        player.WaitUntil(IsFishing, atMost: 4);

        var archer = player.Raiders.Find(static unit => unit.CharacterDataId == "EnemyHunter")!;
        // The archer is put about 5.2 from the hero, on the other side of the water.
        player.RunInFrame(() => archer.Transform.Position = new Vector3(-3, 0.7f, -4.3f));
        player.WaitUntil(() => player.Hero.Health.Value < player.Hero.MaxHealth, atMost: 5);
        player.Play(1);
        // Eight looks half a second apart cover four seconds, so a short return to fishing between
        // two hits is likely to be noticed.
        for (var i = 0; i < 8; i++)
        {
            player.Play(0.5);
            Assert.False(IsFishing());
        }

        var toArcher = archer.Transform.Position - player.Hero.Transform.Position;
        // He must also face the archer, within 10 degrees, and not the water.
        Assert.InRange(Turning.Angle(player.Hero.Transform.Forward, toArcher), 0, 10);

        player.RunInFrame(() => archer.TakeDamage(1e6f));
        player.WaitUntil(IsFishing, atMost: 8);

        // This asks the whole island and not just the hero's shoal. Objects without an extend
        // process don't match the pattern and count as not fished.
        bool IsFishing() => player.All<InteractiveObject>()
            .Exists(static one => one.InteractiveObjectExtendProcess is { HasActiveProcess: true });
    }

    /// <summary>Angles around the tree in degrees, counted from the side of the camera.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    public void The_face_of_the_hero_is_visible_while_he_fells_a_tree_from_any_side(float side)
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Equip("Axe_Normal"));
        var tree = player.All<InteractiveObject>().First(static one => one.Object.Name == "Pine");
        tree.Transform.Position = player.Hero.Transform.Position + new Vector3(0, 0, -6);
        // This is taken after the tree has been moved, since the angles are counted from the line
        // between tree and camera.
        var toPlayer = Eye() - tree.Transform.Position;

        // The direction to the camera is flattened, turned around the upright axis and cut to 1.6.
        // At 0 the hero stands between tree and camera, at 180 behind the tree.
        player.WalkTo(tree.Transform.Position + 1.6f * Vector3.Normalize(Vector3.Transform(toPlayer with { Y = 0 },
            Quaternion.CreateFromAxisAngle(Vector3.UnitY, side * MathF.PI / 180))));
        player.Play(1.5);
        var head = Figure.PartOf(player.Hero.Object, Figure.Head).Transform;
        var turns = new List<float>();
        var covered = 0;
        // Up to 30 samples, a tenth of a second apart, are taken while he works. The loop ends
        // early if he stops, which is why more than 10 are demanded below.
        for (var i = 0; i < 30 && player.Hero.IsHarvesting; i++)
        {
            player.Play(0.1);
            turns.Add(Turning.Angle(head.Forward, Eye() - head.Position));
            var hand = Figure.PartOf(player.Hero.Object, Figure.Hand).Transform.Position;
            // A hand nearer to the camera than the head counts as held before the face.
            covered += Vector3.Distance(hand, Eye()) < Vector3.Distance(head.Position, Eye()) ? 1 : 0;
        }

        Assert.True(turns.Count > 10, "he does nothing");
        Assert.InRange(turns.Average(), 0, 70);
        // The division drops the remainder: of 30 samples a quarter is 7, so at most 6 may be
        // covered.
        Assert.True(covered < turns.Count / 4, $"{covered} of {turns.Count} times he held his axe before his face");

        Vector3 Eye() => player.View.Position;
    }

    [Theory]
    [InlineData("Sword")]
    // Found in a stone on the island.
    [InlineData("SwordCrown")]
    public void The_hero_draws_his_sword_again_when_he_meets_an_enemy_after_felling_a_tree(string sword)
    {
        using var player = new HomePlayer(first: "island_01");
        player.RunInFrame(() => player.Equip("Axe_Normal"));
        player.RunInFrame(() => player.Hero.SetDefaultWeapon(player.GetService<GameData>().GetWeaponData(sword)!));
        player.Harvest("Wood", 1);
        // He must hold the axe at this point, or finding the sword in his hand later would show no
        // change.
        Assert.Equal("Axe", player.Hero.Get<CcWeaponSelector>()!.CurrentWeapon?.WeaponData.Id);

        var people = player.GetService<ICharactersController>();
        player.RunInFrame(() => people.Enemies[0].Transform.Position = player.Hero.Transform.Position - Vector3.UnitZ);
        // The enemy is placed one step away first and activated afterwards, so the meeting happens
        // at once.
        player.RunInFrame(people.ActivateAllEnemies);
        player.WaitUntil(() => player.Hero.Get<CcWeaponSelector>()!.CurrentWeapon?.WeaponData.Id == sword, atMost: 3);
    }

    [Fact]
    public void Changing_the_sword_does_not_keep_the_hero_from_felling_a_tree()
    {
        using var player = new HomePlayer();
        GiveSword("Sword");
        player.RunInFrame(() => player.Equip("Axe_Normal"));
        var tree = player.FindResource("Wood");
        tree.Transform.Position = player.Hero.Transform.Position + Vector3.UnitX * 1.5f;
        // The sword is changed while his attack timer is blocked, that is, in the middle of his
        // work on the tree. Wood must come in all the same.
        player.WaitUntil(() => player.Hero.IsBlockAttackTimer, atMost: 3);
        GiveSword("SwordCrown");
        player.WaitUntil(() => player["Wood"] > 0, atMost: 8);

        void GiveSword(string sword) =>
            player.RunInFrame(() => player.Hero.SetDefaultWeapon(player.GetService<GameData>().GetWeaponData(sword)!));
    }

    [Fact]
    public void A_hero_whose_player_is_away_strikes_no_stump_but_waits_until_the_tree_grows_back()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Equip("Axe_Normal"));
        var tree = player.FindResource("Wood");
        // With so much health an ordinary stroke leaves the tree standing but marks it, which the
        // last wait relies on.
        tree.Health = 1e6f;
        tree.RepairTime = 5;

        // The tree is already a stump when it is put beside him, so he meets it without having
        // worked on it.
        Fell();
        tree.Transform.Position = player.Hero.Transform.Position + Vector3.UnitX * 1.5f;

        // More than two minutes without any input stand for the absent player. The tree grows back
        // meanwhile, so it is felled once more afterwards.
        player.Play(130);
        Fell();
        player.Play(3);
        // Three seconds are less than the repair time of 5, so the stump is still there and his
        // hands must be at rest.
        Assert.Equal("free", player.Hero.Animator!.Layer(FigureAnimator.Hands)!.Current!.Name);

        // A stump has no health and a tree just grown back has all of it. A value in between
        // proves that he has struck the new tree.
        player.WaitUntil(() => tree.CurrentHealth is > 0 and < 1e6f, atMost: 5);

        void Fell() => player.RunInFrame(() => tree.ApplyDamage(1e6f, player.Hero, isBaseTarget: true));
    }

    [Fact]
    public void A_hero_without_the_right_tool_is_told_which_one_he_needs()
    {
        using var player = new HomePlayer();
        var rock = player.All<InteractiveObject>().Where(static one => one.Object.Name == "Rock")
            .MinBy(one => player.DistanceTo(one.Transform.Position))!;
        player.WalkTo(rock.Transform.Position - Vector3.UnitZ);
        player.Read("Pickaxe", atMost: 4);
        Assert.Equal(rock.Health, rock.CurrentHealth);

        // The pickaxe is created among his items but not put on, so the advice must change from
        // naming the tool to telling him to wear it.
        player.RunInFrame(() => player.GetService<IInventoryItemsProvider>().CreateItem("Pickaxe_Normal", save: true));
        player.Read("Put on: Pickaxe", atMost: 4);
    }

    [Fact]
    public void A_large_rock_tells_beginners_the_level_that_they_need()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Equip("Pickaxe_Normal"));
        // The rock is chosen by its required level, and the expected text is built from the same
        // value, so the test holds if that level changes.
        var rock = player.All<InteractiveObject>().Find(static one => one.RequiresPlayerLevel > 0)!;

        player.WalkTo(rock.Transform.Position - 2.2f * Vector3.UnitZ);
        player.Read($"Level {rock.RequiresPlayerLevel}", atMost: 4);
        Assert.Equal(rock.Health, rock.CurrentHealth);

        // The experience lifts him over the required level. Messages that this brings up are
        // closed before he is sent to the rock again.
        player.Give("Xp", 1000);
        player.CloseAllMessages();
        player.WalkTo(rock.Transform.Position - 2.2f * Vector3.UnitZ);
        player.WaitUntil(() => rock.CurrentHealth < rock.Health, atMost: 5);
    }

    [Fact]
    public void A_hero_who_can_carry_no_more_wool_is_told_that_the_rest_waits_for_him()
    {
        using var player = new HomePlayer();
        // A hundred is meant to exceed what he can carry, as the message appears only for a rest
        // that doesn't fit.
        var wool = new CurrencyAmount(player.GetService<GameData>().GetCurrencyData("Wool"), 100);
        player.RunInFrame(() => player.Hero.DropLootInStackWithVisualClamp(wool, player.Hero.Transform.Position));
        player.Read("Wool: you can't carry any more. What falls to the ground waits for you there.", atMost: 5);
    }

    [Fact]
    public void A_hero_with_an_axe_fells_a_tree_although_a_rock_is_nearer()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.PositionOf("PickupAxe") - Vector3.UnitZ);
        player.Press<UiCharItemReceivedInfoView>(static gift => gift.ButtonClose, atMost: 8);
        var tree = player.All<InteractiveObject>().Where(static one => one.CollectedCurrency?.Id == "Wood" && one.CanCollect)
            .MinBy(one => player.DistanceTo(one.Transform.Position))!;

        player.WalkTo(tree.Transform.Position - Vector3.UnitZ * 1.5f);
        var rock = player.All<InteractiveObject>().First(static one => one is { Object.Name: "Rock", CanCollect: true });
        // The rock lies 0.2 from the hero and the tree 1.5. As he has an axe and no pickaxe was
        // given to him, the distance alone must not decide.
        rock.Transform.Position = player.Hero.Transform.Position + Vector3.UnitX * 0.2f;
        player.WaitUntil(() => player["Wood"] > 0, atMost: 8);
    }

    [Fact]
    public void A_click_on_a_rock_gives_stone_although_a_tree_is_nearer()
    {
        using var player = new HomePlayer();
        // He wears both tools, so it is the click and not a missing axe that makes him pass by the
        // tree.
        foreach (var tool in (string[])["Axe_Normal", "Pickaxe_Normal"])
            player.RunInFrame(() => player.Equip(tool));
        var position = player.Hero.Transform.Position;
        // Both things are moved to the same side of the hero, the tree at 3.2 and the rock behind
        // it at 5.3.
        var rock = Put("Stone", 5.3f);
        Put("Wood", 3.2f);

        player.ClickAt(rock.Transform.Position + Vector3.UnitY * 0.5f);
        player.WaitUntil(() => player["Stone"] > 0, atMost: 8);
        Assert.Equal(0, player["Wood"]);

        InteractiveObject Put(string good, float aside)
        {
            var thing = player.All<InteractiveObject>().First(one => one.CanCollect && one.CollectedCurrency?.Id == good);
            thing.Transform.Position = position + Vector3.UnitX * aside;
            return thing;
        }
    }

    [Fact]
    public void The_number_above_a_tree_is_the_wood_that_the_player_gets()
    {
        using var player = new HomePlayer();
        var shown = 0L;
        // Gains of other goods, such as experience, add 0, so the sum can be compared with the
        // wood alone.
        player.GetService<SignalBus>().Subscribe<SignalShowItemIndicator>(gain => shown += gain.Id == "Wood" ? gain.Amount : 0);
        var tree = player.FindResource("Wood");
        // One blow with the tree's full health fells it at once, and the three seconds after it
        // let the wood reach the player.
        player.RunInFrame(() => tree.ApplyDamage(tree.Health, player.Hero, isBaseTarget: true));
        player.Play(3);
        // The range rules out that both numbers agree merely because they are 0.
        Assert.InRange(shown, 2, 20);
        Assert.Equal(player["Wood"], shown);
    }

    [Fact]
    public void Where_a_quarryman_lives_rocks_grow_again_with_gold_in_them_now_and_then()
    {
        using var player = new HomePlayer();
        var rock = player.All<InteractiveObject>().First(static one => one.InteractiveObjectVariable is not null);
        // The repair time is shorter than the 0.2 seconds between two blows below, so the rock has
        // grown again before the next one.
        rock.RepairTime = 0.1f;
        // Without the quarry hut all 60 blows, about twelve seconds of play, must go by without
        // gold.
        Assert.False(FindsGold(), "nobody has told him where to look");

        player.Building("BuildingQuarryHut").LevelUp();
        Assert.True(FindsGold(), "there is no gold");

        var coins = player["RegularCoins"];
        player.RunInFrame(Mine);
        player.Play(3);
        // The rock with gold in it was left unbroken by the search, so this one blow must bring
        // exactly 100 coins.
        Assert.Equal(coins + 100, player["RegularCoins"]);

        bool FindsGold()
        {
            // The condition is checked before each blow, so the loop stops as soon as gold shows
            // and doesn't mine it.
            for (var i = 0; i < 60 && !rock.IsInteractiveObjectVariableActive; i++)
            {
                player.RunInFrame(Mine);
                player.Play(0.2);
            }

            return rock.IsInteractiveObjectVariableActive;
        }

        void Mine() => rock.ApplyDamage(rock.Health, player.Hero, isBaseTarget: true);
    }
}
