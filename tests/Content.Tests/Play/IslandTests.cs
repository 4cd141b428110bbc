/*
 * Plays battles on enemy islands from landing to victory or defeat, and checks that the islands
 * are built so that this is possible. Some tests run on the scene of every island, others on one
 * that has the needed gate, winch or tent. HomePlayer opens the scene, walks the hero, fells
 * buildings and raiders at once and lets time pass; the services and screens of the game then show
 * the outcome. Checks on the layout collect the offending places into a text and compare it with
 * an empty one, so a failure names them.
 */
using Content.Islands;
using Content.Units;
using Game.Battle;
using Game.Effects;
using Game.Goods;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

public sealed class IslandTests
{
    public static IEnumerable<object[]> Scenes => Island.All().Select(static island => new object[] { island.Scene });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_battle_begins_where_the_player_agrees_or_at_once_if_the_tables_say_so(bool isAtOnce)
    {
        using var player = new HomePlayer();
        // The setting is changed before sailing, so it is in force when the hero comes to the
        // battle zone.
        player.GetService<GameData>().combatStartByTriggerZone = isAtOnce;
        player.Sail();

        // The arrow leads to a better weapon first.
        player.WalkTo(player.Arrow!.Value);
        player.Play(3);
        player.WalkTo(player.Arrow!.Value);
        player.Play(3);
        // Just one of the two must hold: either the battle already runs, or the player is being
        // asked.
        Assert.Equal(isAtOnce, player.GetService<ICharactersController>().HasBattleBegun);
        Assert.Equal(!isAtOnce, player.Screen<UiBattleActivateView>() is not null);

        player.StartBattle();
        player.Play(1);
        Assert.Null(player.Screen<UiBattleActivateView>());
        // If the player had to agree, the zone outlasts the start of the battle, and the steps
        // below use it again.
        Assert.Equal(!isAtOnce, player.Has("Battle zone"));
        if (isAtOnce)
            return;

        // He returns before it can be used again.
        var zone = player.PositionOf("Battle zone");
        player.WalkTo(zone - new Vector3(3, 0, 0));
        player.WalkTo(zone);
        player.WaitForScreen<UiBattleActivateView>(atMost: 5);
    }

    [Fact]
    public void Wood_that_was_still_on_its_way_at_home_arrives_but_is_not_loot_of_the_battle()
    {
        using var player = new HomePlayer();
        // The transaction is made right before departure, so the 7 pieces of wood are still under
        // way when the level changes. They must be added to the store but not to the loot.
        player.Sail(first: () => player.GetService<ICurrencyController>().AddTransaction(
            new CurrencyAmount(player.GetService<GameData>().GetCurrencyData("Wood"), 7)));
        Assert.Equal(7, player["Wood"]);
        Assert.Empty(player.GetService<IProgressBattleController>().GetCollectedResources());
    }

    [Fact]
    public void The_castaway_and_the_sword_before_the_tower_can_be_fetched_before_the_battle()
    {
        using var player = new HomePlayer(first: "island_02");
        player.WalkTo(player.PositionOf("Castaways' zone"));
        player.Play(1);

        player.WalkTo(player.PositionOf("Weapon zone"));
        // The time is long enough for the sword to be taken, which shows in its zone being gone.
        // The battle must not have begun by that.
        player.Play(6);
        Assert.False(player.Has("Weapon zone"));
        Assert.False(player.GetService<ICharactersController>().HasBattleBegun);
    }

    [Fact]
    public void Treasure_near_the_beach_can_be_reached_at_once()
    {
        using var player = new HomePlayer(first: "island_11");
        Assert.Contains(player.All<CollectableObject>(), chest => player.CanReach(chest.Transform.Position));
    }

    /// <summary>On the second island, the castle is behind the gate of the winch.</summary>
    [Theory]
    [InlineData("island_17", "Capture zone")]
    [InlineData("island_20", "Winch zone")]
    public void After_the_victory_the_arrow_only_leads_to_a_winch_that_the_hero_still_needs(string scene, string goal)
    {
        using var player = new HomePlayer(first: scene);
        player.StartBattle();
        player.FellRaiders();
        // Barriers that can't be destroyed are left standing, so the winch still matters where it
        // opens the way to the castle.
        player.Fell<OcBuildingTarget>(static one => !one.IsNonDestructible);
        player.Play(1);
        Assert.Equal(goal, player.Loop.Module<ArrowPriority>().Visible!.Goal!.Object.Name);
    }

    [Fact]
    public void A_player_without_soldiers_always_sees_the_arrow_and_the_time_that_is_left()
    {
        using var player = new HomePlayer(first: "island_01");
        player.GetService<GameData>().defeatTravelDelayTime = 75;

        player.StartBattle();
        // The signal is fired directly, as if the last soldier had just fallen; this starts the
        // countdown from 75.
        player.GetService<SignalBus>().Fire<SignalPlayersSoldiersOver>();
        player.Play(2);
        Assert.False(player.Loop.Module<ArrowPriority>().Bounds.IsEmpty, "no arrow");

        var heading = player.All<UiLevelNumberView>()[0];
        Assert.True(heading.DefeatTimerRoot.Active);
        // 75 less the 2 seconds played.
        Assert.Equal("73", heading.TextDefeatTimer.Value);

        player.RunInFrame(() => player.Hero.TakeDamage(5000));
        player.Play(12);
        Assert.True(player.HasHero);
        // 73 less 12 gives 61: the countdown neither stops nor starts anew when the hero falls and
        // comes back.
        Assert.Equal("61", heading.TextDefeatTimer.Value);

        player.WalkTo(player.Hero.Transform.Position + new Vector3(0, 0, 5));
        player.Play(25);
        // At most 36 seconds are left here, 61 less 25 and less the walk, so the battle still goes
        // on. The 42 seconds below cover this rest and the opening of the screen.
        Assert.False(player.GetService<IBattleController>().IsBattleComplete);

        player.WaitForScreen<UiDefeatView>(atMost: 42);
    }

    [Fact]
    public void A_defeated_hero_who_had_no_soldiers_is_not_told_that_he_has_lost_them()
    {
        using var player = new HomePlayer(first: "island_01");
        player.Play(3);
        player.RunInFrame(() => player.Hero.TakeDamage(5000));
        var heading = player.All<UiLevelNumberView>()[0];
        Assert.True(heading.DefeatTimerRoot.Active);
        Assert.StartsWith("You will be back", heading.TextNotice.Value);
    }

    [Fact]
    public void The_loot_of_a_tent_that_is_destroyed_while_the_hero_is_defeated_waits_for_him()
    {
        using var player = new HomePlayer(first: "island_05");
        var tent = player.All<OcBuildingTarget>().Find(static one => one.Object.Name.Contains("tent"))!;
        var position = tent.Transform.Position;
        // The hero falls first, so nobody is there to take the loot when the tent is destroyed.
        // Its position was read before that.
        player.Fell<CharacterView>(static unit => unit.IsMainPlayer);
        player.Fell<OcBuildingTarget>(one => one == tent);
        player.WaitUntil(() => player.HasHero, atMost: 15);
        player.RunInFrame(() => player.Hero.Transform.Position = position);

        player.WalkTo(position - new Vector3(0, 0, 2));
        player.WaitUntil(() => player["RegularCoins"] >= tent.AddCurrencyOnDestroy[0].Amount, atMost: 5);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void At_the_closed_gate_the_hero_is_told_what_keeps_it_shut_and_no_standard_bearer_joins_him(bool withSoldiers)
    {
        using var player = new HomePlayer(first: "island_01");
        var gate = player.All<CompleteLevelTriggerZone>()[0].TriggerZone!.Transform.Position;
        if (withSoldiers)
            player.StartBattle();
        player.Fell<OcBuildingTarget>(Raids.IsBarrier);
        // In one frame the enemies die and the hero is set before the gate, so he is there as soon
        // as the raiders are gone.
        player.RunInFrame(() =>
        {
            player.GetService<ICharactersController>().KillAllEnemies();
            player.Hero.Transform.Position = gate;
        });
        player.Play(1);

        var heading = player.All<UiLevelNumberView>()[0];
        Assert.StartsWith("The gate stays shut", heading.TextNotice.Value);
        Assert.True(player.Arrow is not null, "Nothing leads to what is left");

        player.Play(4);
        // Five seconds have passed since he came to the gate. The notice is shown under
        // DefeatTimerRoot, so its being active means here that the advice can still be read, not
        // that time runs out.
        Assert.True(heading.DefeatTimerRoot.Active, "The advice went before he did");
        Assert.All(player.All<StandardBearer>(), bearer =>
            Assert.True(Vector3.Distance(bearer.Transform.Position, gate) > 14, "He is taken for a soldier"));

        player.WalkTo(gate - new Vector3(0, 0, 6));
        player.Play(1);
        // Walking 6 units away from the gate is enough to end the advice within a second.
        Assert.False(heading.DefeatTimerRoot.Active);
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public void An_island_is_landed_on_fought_for_and_taken(string scene)
    {
        using var player = new HomePlayer(first: scene);
        var island = Island.All().First(island => island.Scene == scene);
        // The goal is 0.8 before the gate's own position.
        var gate = new Vector3(island.Gate.X, 0, island.Gate.Y - 0.8f);

        // Each child of a squad's object is the place of one man. A place is lost if the hero
        // can't get within 0.5 of it, as a raider standing there could not be reached either.
        var lost = player.All<SquadFormation>().SelectMany(static squad => squad.Object.Children)
            .Select(static rank => rank.Transform.Position).Where(rank => !player.CanReach(rank, within: 0.5f))
                .Distinct();
        Assert.Equal("", string.Join("; ", lost.Select(static rank => $"{rank.X:0.0}, {rank.Z:0.0}")));

        player.WalkTo(new Vector3(island.Muster.X, 0, island.Muster.Y));
        Assert.True(player.Until(() => player.Shown<UiBattleActivateView>() is not null, 4),
            $"Nobody offers the battle at {player.Hero.Transform.Position}");

        player.Play(1.5);
        // The question has been open for 1.5 seconds without an answer. Until it is answered, the
        // battle must not begin and no raider may have a target.
        Assert.False(player.GetService<ICharactersController>().HasBattleBegun, "Somebody fights before the horn");
        Assert.All(player.GetService<ICharactersController>().Enemies, static raider =>
            Assert.Null(raider.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET)));
        Assert.All(player.All<StandardBearer>(), bearer => Assert.True(
            Vector2.Distance(new(bearer.Transform.Position.X, bearer.Transform.Position.Z), island.Muster) > 2,
            "He stands in the battle zone"));

        // The button itself is pressed instead of calling StartBattle, so the way a player begins
        // the battle is tested too.
        player.Shown<UiBattleActivateView>()!.ButtonBattleActivateBattle.OnClick(null!);
        player.Play(0.5);

        // Without any guards, the later check that all of them have fallen would pass without
        // testing anything.
        Assert.NotEmpty(player.All<WallGuard>());

        player.Fell<OcBuildingTarget>();
        player.Play(0.5);
        // With all building targets down, the way to the gate must be open while the raiders still
        // stand.
        Assert.True(player.CanReach(gate), "The way stays closed");

        player.FellRaiders();
        player.WaitUntil(() => player.GetService<ICharactersController>().IsVictoryCheered, atMost: 2);
        Assert.DoesNotContain(player.All<WallGuard>(), static guard => !guard.HasFallen);

        player.WalkTo(gate, 60);
        player.Play(1);
        // The standard bearers must have followed him, but keep at least 0.5 away so that they
        // don't stand inside him.
        Assert.All(player.All<StandardBearer>(), bearer =>
            Assert.InRange(player.DistanceTo(bearer.Transform.Position), 0.5f, 5));
        Assert.True(player.Until(() => player.Shown<UiVictoryView>() is not null, 10),
            $"No victory; the hero is at {player.Hero.Transform.Position}");
        Assert.All(player.GetService<ICharactersController>().Players, man =>
            Assert.True(player.DistanceTo(man.Transform.Position) < 15, "He isn't in the picture"));
        // By the time of the victory screen no chest may be left behind, wherever it lay on the
        // island.
        Assert.Empty(player.All<CollectableObject>());
    }

    [Fact]
    public void Behind_a_fallen_wall_the_clouds_are_gone_and_the_standards_are_ours()
    {
        using var player = new HomePlayer(first: "island_03");
        Assert.Equal(4, Count("Cloud"));
        Assert.Equal(2, Count("Gate standard"));
        Assert.Equal(8, Count("Brazier"));

        player.Fell<OcBuildingTarget>(Raids.IsBarrier);
        player.Play(4);
        Assert.Equal(0, Count("Cloud"));
        // The number of standards stays the same while the clouds vanish and two meshes of
        // braziers go.
        Assert.Equal(2, Count("Gate standard"));
        Assert.Equal(6, Count("Brazier"));
        Assert.All(player.All<PlayAnimationBehavior>(), static ours => Assert.True(ours.Object.IsActiveInHierarchy));

        // This counts active meshes, not things: a mesh belongs to a name if its own object or its
        // parent has it, so one standard made of two parts counts as 2. Meshes of inactive objects
        // are left out.
        int Count(string name) => player.All<MeshRenderer>()
            .Count(look => look.Object.IsActiveInHierarchy && (look.Object.Name == name || look.Object.Parent?.Name == name));
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public void Everything_that_helps_the_hero_can_be_reached(string scene)
    {
        using var player = new HomePlayer(first: scene);
        player.RunInFrame(() => player.Building("BuildingBallista").SetLevel(1));
        player.Play(1);
        var zones = player.All<AvoidedArea>().FindAll(static area => area.Get<TriggerZone>() is not null);
        // A place in a squad is bad if the hero can't get within 0.5 of it, or if it lies inside
        // the radius of an avoided area that is also a trigger zone.
        var crowded = player.All<SquadFormation>().SelectMany(static squad => squad.Object.Children)
            .Select(static rank => rank.Transform.Position).Where(rank => !player.CanReach(rank, within: 0.5f)
                || zones.Exists(zone => Vector3.Distance(rank, zone.Transform.Position) < zone.Radius));
        Assert.Equal("", string.Join("; ", crowded));

        // This range is used for towers that carry archers but have no attack of their own.
        var archer =
            player.GetService<GameData>().GetCharactersTemplateById("EnemyTowerArcher")!.Sample.CharacterData!.AttackDistance;
        // Pairs each active zone that the hero can reach now with each armed tower and keeps those
        // within the tower's range on the ground. The query only runs in the Join below, so that
        // has to come before the buildings are felled; later, the standing towers would be
        // missing.
        var shotAt = from zone in player.All<TriggerZone>()
                     where zone.Object.IsActiveInHierarchy && player.CanReach(zone.Transform.Position)
                     from tower in player.All<OcBuildingTarget>()
                     where tower.CharactersTower.Count > 0 || tower.Object.Get<OcBuildingAttack>() is not null
                     where CharactersHelper.FlatDistance(tower.Transform.Position, zone.Transform.Position)
                         < (tower.Object.Get<OcBuildingAttack>()?.AttackDistance ?? archer)
                     select $"{zone.Object.Name} {zone.Transform.Position} from {tower.Transform.Position}";
        Assert.Equal("", string.Join("; ", shotAt));

        player.Fell<OcBuildingTarget>();
        player.Play(1);
        // Each thing is paired with the distance from which it can be used: 1 for a zone, 4 for a
        // shoal and 2.2 for other interactive objects. The buildings have been felled before, so
        // what lies behind them counts as reachable.
        var targets = player.All<TriggerZone>().Where(static zone => zone.Object.IsActiveInHierarchy)
            .Select(static zone => (zone.Object, Reach: 1f))
            .Concat(player.All<InteractiveObject>()
                .Select(static thing => (thing.Object, Reach: thing.Object.Name == "Shoal" ? 4f : 2.2f)));
        // Only chests whose names mark them as such are added, with a reach of 1.4; other
        // collectable objects are not checked.
        targets = targets.Concat(player.All<CollectableObject>()
            .Where(static chest => chest.Object.Name.EndsWith("_prize") || chest.Object.Name.Contains("_chest_"))
            .Select(static chest => (chest.Object, Reach: 1.4f)));
        var lost = targets.Where(target => !player.CanReach(target.Object.Transform.Position, target.Reach))
            .Select(static target => $"{target.Object.Name} {target.Object.Transform.Position}").ToList();
        Assert.True(lost.Count == 0, string.Join("; ", lost));
    }

    /// <summary>
    /// The winch behind the wall can't be reached before the battle. Later the hero gets there alone, and opens the wall for
    /// his soldiers. The player is told so until then. With very many frames per second, the hero's steps are so short that
    /// small corners could stop him.
    /// </summary>
    [Theory]
    [InlineData("island_17")]
    [InlineData("island_18")]
    [InlineData("island_20")]
    [InlineData("island_21")]
    [InlineData("island_22")]
    [InlineData("island_23")]
    [InlineData("island_23", 240)]
    public void The_hero_can_get_behind_the_wall_and_open_it(string scene, int? framesPerSecond = null)
    {
        using var player = new HomePlayer(first: scene);
        // Without a value from the test data, the player keeps its own frame rate.
        player.FramesPerSecond = framesPerSecond ?? player.FramesPerSecond;
        var winch = player.PositionOf("Winch zone");
        Assert.False(player.CanReach(winch), "The way round is open before the battle");

        player.Fell<OcBuildingTarget>(static one => Raids.IsBarrier(one) && !one.IsNonDestructible);
        player.Play(0.5);
        // Some barrier must survive the felling. Otherwise the final check for none would hold
        // before the winch was turned.
        Assert.NotEmpty(Barriers());

        player.StartBattle();
        // The battle is running and nobody has felled the raiders, so he needs this health to
        // survive the way to the winch.
        player.Hero.SetUpgradeSequenceType(EUpgradeSequenceType.Health, 1e6f);
        player.WalkTo(winch, 3);
        // With atMost at 0, the notice must already be there after the first walk, before he has
        // turned the winch.
        player.Read("Your soldiers can't get to the castle. Find the winch and turn it!", atMost: 0);
        player.WalkTo(winch, 60);
        Assert.True(player.Until(() => Barriers().Count == 0, 4), $"The wall still stands; {player.Situation}");

        // The list is built anew at each call, so the wait above notices when the wall goes.
        List<OcBuildingTarget> Barriers() => player.All<OcBuildingTarget>().FindAll(Raids.IsBarrier);
    }
}
