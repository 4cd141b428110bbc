/*
 * Plays fights on the raid islands, each test starting on the island that has what it needs: a
 * barrier, a sword in a stone or an armoury. The hero is walked near his target, and clicks or the
 * started battle make him strike. Where the blows themselves aren't the point, TakeDamage is
 * called inside a frame to reach a certain health at once. The tests then look at what the player
 * would notice, such as meshes, health bars, weapons and soldiers.
 */
using Content.Units;
using Game.Battle;
using Game.Controls;
using Game.UiViews;
using Game.Units;

namespace Content.Tests.Play;

public sealed class SiegeTests
{
    /// <summary>The player should see at any moment that there is a fight.</summary>
    [Fact]
    public void A_wall_gives_way_under_the_blows_and_its_defenders_fall_with_it()
    {
        using var player = new HomePlayer(first: "island_03");
        player.StartBattle();
        var wall = player.All<OcBuildingTarget>().Find(Raids.IsBarrier)!;
        var look = wall.Object.GetInChildren<MeshRenderer>()!;
        var guard = wall.Object.GetInChildren<WallGuard>()!;
        var whole = look.Mesh;

        // Stops 9 units in front of the wall, so that the click, and not the walk, has to bring
        // the hero to it.
        player.WalkTo(wall.Transform.Position - new Vector3(0, 0, 9));
        player.Play(1);

        // A click on a defender means the wall.
        player.ClickAt(guard.Transform.Position + Vector3.UnitY);
        player.Play(0.1);
        Assert.Same(wall.Object, player.GetService<ClickToMove>().ChosenObject?.Object);

        // These first blows are the hero's own. The later damage is dealt directly, to get through
        // the stages of decay quickly.
        player.WaitUntil(() => wall.GetHealthSlider < 0.9f, atMost: 60);
        Assert.Equal(1, player.Hero.Animator!.GetFloat(FigureAnimator.OnGuard));

        // From below 0.9 of its health, losing half of the maximum leaves the wall less than 0.4,
        // and by then it must have another mesh.
        player.RunInFrame(() => wall.TakeDamage(wall.MaxHealth / 2, player.Hero));
        player.Play(0.2);
        Assert.NotSame(whole, look.Mesh);

        // As long as a wall stands, it doesn't show 0.
        player.RunInFrame(() => wall.TakeDamage(wall.CurrentHealth - 0.4f, player.Hero));
        Assert.Equal(0.4f, wall.CurrentHealth, 0.01f);
        Assert.Contains(player.All<UiHealthBarIndicatorView>(), static bar => bar.TextHealth.Value == "1");

        player.RunInFrame(() => wall.TakeDamage(wall.CurrentHealth, player.Hero));
        player.Play(0.5);
        // The defender isn't removed together with the wall: he is still there after half a
        // second, while he falls, and gone 4 seconds later.
        Assert.True(guard.Exists());

        player.Play(4);
        Assert.False(guard.Exists());
    }

    /// <summary>It is so long that it could be taken for an object in front of the fight, which would be hidden.</summary>
    [Fact]
    public void The_sword_from_the_stone_stays_visible_in_a_fight()
    {
        using var player = new HomePlayer(first: "island_06");
        player.WalkTo(player.PositionOf("Weapon zone"));
        // Standing in the zone is enough to get the sword, but it takes a while, and the renderer
        // to be checked belongs to the weapon in his hand.
        player.WaitUntil(() => player.Hero.GetCurrentWeaponModelData()?.WeaponData.Id == "SwordCrown", atMost: 20);
        Assert.False(player.Hero.GetCurrentWeaponModelData()!.Object.Get<MeshRenderer>()!.HidesPeople);
    }

    /// <summary>Wooden barriers need an axe, and stone a pickaxe. Without one, the sword has to do.</summary>
    [Theory]
    [InlineData(true, "Axe")]
    [InlineData(false, "Sword")]
    public void The_hero_breaks_a_wooden_barrier_with_his_axe_if_he_has_one(bool hasAxe, string expected)
    {
        using var player = new HomePlayer(first: "island_02");
        if (hasAxe)
            player.RunInFrame(() => player.Equip("Axe_Normal"));
        var wall = player.All<OcBuildingTarget>().Find(Raids.IsBarrier)!;

        player.StartBattle();
        player.WalkTo(wall.Transform.Position - new Vector3(0, 0, 2.2f));
        // First he has to be fighting this very wall, since the weapon depends on the target. Then
        // he has 2 seconds to change it. The start of the id decides, so "Axe" accepts
        // "Axe_Normal", and having no weapon model yet just means waiting on.
        player.WaitUntil(() => player.Hero.IsFighting && player.Hero.AttackedBuilding == wall, atMost: 20);
        player.WaitUntil(() => player.Hero.GetCurrentWeaponModelData()?.WeaponData.Id.StartsWith(expected) == true, atMost: 2);
    }

    [Fact]
    public void The_equipment_in_the_armoury_of_the_raiders_lets_the_camp_train_more_soldiers()
    {
        using var player = new HomePlayer(first: "island_08");
        var camp = player.All<OcProductionCharacter>()[0];
        var before = camp.GetMaxUnits;
        // The armoury is recognised by the buildings that it improves. Single throws if the island
        // has none or several of that kind.
        var armoury = player.All<OcBuildingTarget>().Single(static one => one.LevelUpBuildings.Count > 0);
        // Noted before the blow, so that the hero can be put there later without asking the
        // destroyed building.
        var position = armoury.Transform.Position;

        player.RunInFrame(() => armoury.TakeDamage(armoury.MaxHealth, player.Hero));
        player.Play(0.5);
        Assert.Equal(before + 2, camp.GetMaxUnits);
        // The larger limit must also show on the ground, with one indicator for each soldier that
        // the camp can hold.
        Assert.Equal(before + 2, camp.ProduceZone!.GetSquadFormation()!.CharactersIndicators.Count);
        Assert.True(player.Has("Gain"), "nothing says what it has brought");

        // Puts the hero where the armoury stood, and the wood that it left has to reach him there.
        player.RunInFrame(() => player.Hero.Transform.Position = position);
        player.WaitUntil(() => player["Wood"] == 20, atMost: 5);
    }

    [Fact]
    public void A_click_on_a_wall_makes_the_hero_attack_it_even_before_the_battle()
    {
        using var player = new HomePlayer(first: "island_02");
        var wall = player.All<OcBuildingTarget>().Find(Raids.IsBarrier)!;
        player.WalkTo(wall.Transform.Position - new Vector3(0, 0, 6));
        player.ClickAt(wall.Transform.Position + Vector3.UnitY);
        // StartBattle is never called here, so any loss of health comes from the click alone.
        player.WaitUntil(() => wall.CurrentHealth < wall.MaxHealth, atMost: 5);
    }
}
