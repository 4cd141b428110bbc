using System.Numerics;
using Game.Harvest;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class HeroHarvestTests
{
    [Fact]
    public void The_hero_fishes_from_the_beach_until_he_walks_on()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.Thing("PickupFishingRod") - Vector3.UnitZ);
        player.Press<UiCharItemReceivedInfoView>(static gift => gift.ButtonClose, atMost: 8);
        var shoal = player.All<InteractiveObject>().Where(static one => one.Object.Name == "Shoal")
            .MinBy(one => Vector3.Distance(one.Transform.Position, player.Hero.Transform.Position))!;
        player.WalkTo(shoal.Transform.Position + new Vector3(0, 0, 3));
        player.WaitUntil(() => player["Fish"] >= 4, atMost: 15);

        player.WaitUntil(() => shoal.InteractiveObjectExtendProcess!.HasActiveProcess, atMost: 15);
        player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, 4));
        Assert.False(shoal.InteractiveObjectExtendProcess!.HasActiveProcess);
    }

    [Fact]
    public void Who_has_no_tool_for_it_reads_which_one_he_needs()
    {
        using var player = new HomePlayer();
        var rock = player.All<InteractiveObject>().Where(static one => one.Object.Name == "Rock")
            .MinBy(one => Vector3.Distance(one.Transform.Position, player.Hero.Transform.Position))!;
        player.WalkTo(rock.Transform.Position - Vector3.UnitZ);
        player.Read("Pickaxe", atMost: 4);
        Assert.Equal(rock.Health, rock.CurrentHealth);
    }

    [Fact]
    public void A_rock_keeps_nobody_with_an_axe_from_the_tree_behind_it()
    {
        using var player = new HomePlayer();
        player.WalkTo(player.Thing("PickupAxe") - Vector3.UnitZ);
        player.Press<UiCharItemReceivedInfoView>(static gift => gift.ButtonClose, atMost: 8);
        var tree = player.All<InteractiveObject>().Where(static one => one.CollectedCurrency?.Id == "Wood" && one.CanCollect)
            .MinBy(one => Vector3.Distance(one.Transform.Position, player.Hero.Transform.Position))!;
        player.WalkTo(tree.Transform.Position - Vector3.UnitZ * 1.5f);
        var rock = player.All<InteractiveObject>().First(static one => one is { Object.Name: "Rock", CanCollect: true });
        rock.Transform.Position = player.Hero.Transform.Position + Vector3.UnitX * 0.2f;
        player.WaitUntil(() => player["Wood"] > 0, atMost: 8);
    }

    [Fact]
    public void Where_a_quarryman_lives_rocks_grow_again_with_gold_in_them_now_and_then()
    {
        using var player = new HomePlayer();
        var rock = player.All<InteractiveObject>().First(static one => one.InteractiveObjectVariable is not null);
        rock.RepairTime = 0.1f;
        Assert.False(FindsGold(), "nobody has told him where to look");

        player.Building("BuildingQuarryHut").LevelUp();
        Assert.True(FindsGold(), "there is no gold");
        var coins = player["RegularCoins"];
        player.Happen(Mine);
        player.Play(3);
        Assert.Equal(coins + 20, player["RegularCoins"]);

        bool FindsGold()
        {
            for (var i = 0; i < 60 && !rock.IsInteractiveObjectVariableActive; i++)
            {
                player.Happen(Mine);
                player.Play(0.2);
            }

            return rock.IsInteractiveObjectVariableActive;
        }

        void Mine() => rock.ApplyDamage(rock.Health, player.Hero, isBaseTarget: true);
    }
}
