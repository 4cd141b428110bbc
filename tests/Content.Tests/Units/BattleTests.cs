/*
 * Plays short battles in a simulated island world and checks who attacks whom, who moves and who
 * wins. The constructor records the outcome of each finished battle and places the hero at z -12,
 * and enemies mostly stand at lower z values, so the tests choose their distances from there. A
 * test places its units, usually calls StartBattle, lets time pass with Play or Steer and then
 * looks at health, targets or positions. Some tests skip the battle and trigger a single attack
 * through the blackboard and the animation instead.
 */
using Content.Units;
using Game.Units;
using Game.World;

namespace Content.Tests.Units;

public sealed class BattleTests : IDisposable
{
    private readonly UnitWorld _island = new(isIsland: true);
    /// <summary>
    /// Gets one entry per SignalBattleComplete, so its length also tells how often a battle ended.
    /// </summary>
    private readonly List<bool> _results = [];

    public BattleTests()
    {
        _island.Container.Signals.Subscribe<SignalBattleComplete>(result => _results.Add(result.IsWin));
        _island.HeroAt(0, -12);
    }

    public void Dispose() => _island.Dispose();

    /// <summary>
    /// All kinds of soldiers fight all kinds of enemies without the hero. The stronger side wins, whatever its weapons are.
    /// </summary>
    [Theory]
    [InlineData("SoldierMilitia", 4, "EnemyRaider", 2, true)]
    [InlineData("SoldierArcher", 4, "EnemyRaider", 2, true)]
    [InlineData("SoldierKnight", 2, "EnemyBrute", 1, true)]
    [InlineData("SoldierMilitia", 1, "EnemyCaptain", 1, false)]
    [InlineData("SoldierMilitia", 1, "EnemyHunter", 4, false)]
    public void The_stronger_side_wins(string soldier, int soldiers, string enemy, int enemies, bool isWon)
    {
        // Units stand one apart, starting at x -2, so four of them take up -2 to 1. The two lines
        // are 5 apart.
        for (var i = 0; i < soldiers; i++)
            _island.Place(soldier, -2 + i, -14);
        for (var i = 0; i < enemies; i++)
            _island.Place(enemy, -2 + i, -19);

        _island.StartBattle();
        // The hero is kept out of the fight, so the outcome depends on the soldiers alone.
        _island.Hero.SetCanBattle(false);
        _island.Play(60);

        Assert.Equal(isWon, _island.Enemies.Count == 0);
        Assert.Equal(isWon, _island.Soldiers.Count > 0);
        // When the soldiers lose, it is enough that no win was signalled. A defeat needn't be,
        // since the hero may still be standing.
        Assert.Equal(isWon, _results.Contains(true));
    }

    [Fact]
    public void A_squad_waits_for_the_call_then_marches_to_the_enemy_without_its_hero_and_wins()
    {
        // The raider is 20 away from the squad, so the soldiers have to march before they can
        // fight.
        var squad = _island.Squad("SoldierMilitia", 4, 0, -14);
        var raider = _island.Place("EnemyRaider", 0, -34);
        _island.Play(2);
        // Marching would lower z, so staying above -16 means that they haven't set out.
        Assert.All(_island.Soldiers, soldier => Assert.True(soldier.Transform.Position.Z > -16));

        var position = _island.Hero.Transform.Position;
        _island.StartBattle();
        _island.March(squad);
        _island.Play(20);
        Assert.False(raider.Exists());
        Assert.Equal(position, _island.Hero.Transform.Position);
        Assert.Equal(4, _island.Soldiers.Count);
        // Exactly one result and a win: a battle that is reported twice fails here.
        Assert.Equal([true], _results);
    }

    [Fact]
    public void A_soldier_keeps_running_when_a_frame_takes_long()
    {
        // With 20 between them, the soldier is still on his way after the first second.
        var soldier = _island.Place("SoldierMilitia", 0, -14);
        _island.Place("EnemyRaider", 0, -34);

        _island.StartBattle();
        _island.Play(1);
        // The stick is at rest, so this only lets time pass: a single frame of a tenth of a
        // second.
        _island.Steer(0, 0, 0.1, framesPerSecond: 10);
        Assert.InRange(soldier.CurrentNormalizedSpeed, 0.9f, 1);
    }

    [Fact]
    public void Raiders_stay_at_their_post_until_the_hero_comes_near()
    {
        // The raider is 14 away from the hero. His position must be exactly the same after three
        // seconds, so even a small step fails.
        var raider = _island.Place("EnemyRaider", 0, -26);
        var post = raider.Transform.Position;
        _island.StartBattle();
        _island.Play(3);
        Assert.Equal(post, raider.Transform.Position);

        // The hero walks towards the raider. That he is hurt afterwards shows that the raider has
        // noticed him.
        _island.Steer(0, -1, 1.2);
        _island.Play(1.5);
        Assert.True(_island.Hero.Health.Value < _island.Hero.MaxHealth);
    }

    /// <summary>Of two enemies in range, knights attack the more dangerous one. Others attack the nearest.</summary>
    [Theory]
    [InlineData("SoldierKnight", "EnemyCaptain")]
    [InlineData("SoldierMilitia", "EnemyRaider")]
    public void A_soldier_prefers_the_enemies_that_his_kind_is_good_against(string soldier, string target)
    {
        // From here the raider is about 2.2 away and the captain about 3.2. A target other than
        // the raider therefore can't come from distance alone.
        var unit = _island.Place(soldier, 0, -15);
        _island.Place("EnemyRaider", -1, -17);
        _island.Place("EnemyCaptain", 1, -18);

        _island.StartBattle();
        // The choice is checked early, while both enemies can still be expected to stand.
        _island.Play(0.6);
        Assert.Equal(target, unit.AttackedUnit?.CharacterDataId);
    }

    /// <summary>
    /// The first and last rows put the limit of his sight between 9 and 11. The middle one keeps
    /// the distance of 9 and adds a soldier.
    /// </summary>
    [Theory]
    [InlineData(9, 0, true)]
    [InlineData(9, 1, false)]
    [InlineData(11, 0, false)]
    public void A_duellist_notices_the_hero_from_far_away_only_if_he_is_alone(float distance, int soldiers, bool isNoticed)
    {
        var duellist = _island.Place("EnemyDuellist", 0, -12 - distance);
        // The soldier stands behind the hero as seen by the duellist, 2 further away. He isn't the
        // nearer target, so his presence alone has to make the difference.
        for (var i = 0; i < soldiers; i++)
            _island.Place("SoldierMilitia", 0, -10);
        _island.StartBattle();
        _island.Play(0.8);
        Assert.Equal(isNoticed, duellist.AttackedUnit == _island.Hero);
    }

    /// <summary>
    /// The distance is measured between the two raiders, which puts the limit between 6.5 and 7.6.
    /// The second one is then 8.5 or 9.6 away from the hero.
    /// </summary>
    [Theory]
    [InlineData(6.5f, true)]
    [InlineData(7.6f, false)]
    public void A_raider_who_has_not_seen_the_hero_helps_only_friends_nearby(float distance, bool helps)
    {
        var friend = _island.Place("EnemyRaider", 0, -14);
        var raider = _island.Place("EnemyRaider", 0, -14 - distance);

        _island.StartBattle();
        _island.Play(2);
        // Makes sure that there was a fight to join. A friend who is already dead counts as hurt,
        // and his health is only read while he exists.
        Assert.True(!friend.Exists() || friend.Health.Value < friend.MaxHealth);
        Assert.Equal(helps, raider.AttackedUnit == _island.Hero);
    }

    [Fact]
    public void Soldiers_stand_in_the_order_of_their_kinds_and_move_up_when_one_has_left()
    {
        var squad = _island.Squad("SoldierArcher", 3, 0, -14);
        var characters = _island.Container.Get<ICharactersController>();
        // Empties the three places, so that the slots below hold only the units that join from
        // here on.
        squad.Reset();

        // They join in another order than they are expected to stand in. The fourth finds no free
        // slot and gets the squad itself as his target.
        var archer = Join("SoldierArcher");
        var militia = Join("SoldierMilitia");
        var knight = Join("SoldierKnight");
        var late = Join("SoldierKnight");
        Assert.Equal([militia, knight, archer], squad.CharactersIndicators.Select(static slot => slot.Character));
        Assert.Equal(squad.Transform, PlaceOf(late));

        squad.FreeIndicator(militia);
        // Those behind move up and the last slot becomes empty. The late knight isn't put into it.
        Assert.Equal([knight, archer, null], squad.CharactersIndicators.Select(static slot => slot.Character));
        // The target on the blackboard has to change together with the slot, or the knight would
        // stay at his former place.
        Assert.Equal(squad.CharactersIndicators[0].Indicator, PlaceOf(knight));

        CharacterView Join(string kind) =>
            characters.SpawnCharacterInSquadFormation(kind, new Vector3(0, 0, -14), spendResources: false, squad)!;

        static Transform? PlaceOf(CharacterView unit) => unit.Blackboard.Get<Transform>(BlackBoardNames.SQUAD_TARGET);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(4, false)]
    public void An_attack_that_has_begun_misses_a_hero_who_has_left(float distance, bool isHit)
    {
        var raider = _island.Place("EnemyRaider", 0, -14);
        // The attack is started by hand, without a battle, so its beginning is known exactly.
        raider.Blackboard.Set(BlackBoardNames.TARGET, _island.Hero);
        raider.SetAnimationTrigger("attack");
        // Moved in the same moment, before the blow can land. At a distance of 2 the hero stays
        // where he was, at 4 he is out of reach.
        _island.Hero.Transform.Position = raider.Transform.Position + new Vector3(0, 0, distance);

        // The raider follows him, and his next attack would hit.
        _island.Play(0.6);
        Assert.Equal(isHit, _island.Hero.Health.Value < _island.Hero.MaxHealth);
    }

    [Fact]
    public void Enemies_whose_behaviour_is_paused_can_be_killed()
    {
        var raider = _island.Place("EnemyRaider", 0, -20);
        _island.Play(1);
        var units = _island.Container.Get<CharactersController>();
        // Paused before the order to kill, so the death can't depend on the raider's own
        // behaviour. The second that follows gives the world time to remove him.
        units.PauseAi(raider, isActing: false);
        units.KillAllEnemies();
        _island.Play(1);
        Assert.Empty(_island.Enemies);
    }

    [Fact]
    public void Archers_who_shoot_several_arrows_at_once_cause_damage_with_one_of_them()
    {
        var archer = _island.Place("SoldierArcher5", 0, -14);
        var brute = _island.Place("EnemyBrute", 0, -18);
        archer.Blackboard.Set(BlackBoardNames.TARGET, brute);
        archer.SetAnimationTrigger("attack");
        _island.Play(2);
        // The loss has to equal the damage of one arrow. If two of them counted, it would be twice
        // that.
        Assert.Equal(archer.DamageCharacters, brute.MaxHealth - brute.Health.Value);
    }

    /// <summary>
    /// An enemy 3 away is fought and one 7 away is left alone. In both cases the hero must end
    /// within 2 of where he started, so he doesn't run after anyone.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(7, false)]
    public void Without_input_the_hero_attacks_only_enemies_beside_him(float distance, bool fights)
    {
        var raider = _island.Place("EnemyRaider", 0, -12 - distance);
        _island.StartBattle();
        _island.Play(5);
        Assert.Equal(fights, !raider.Exists() || raider.Health.Value < raider.MaxHealth);
        Assert.InRange(Vector3.Distance(_island.Hero.Transform.Position, new Vector3(0, 0, -12)), 0, 2);
    }

    /// <summary>The archer is the farther of the two, so the hero doesn't aim at him.</summary>
    [Fact]
    public void The_hero_does_not_let_an_archer_shoot_him_only_because_an_idle_raider_stands_nearer()
    {
        // The raider is 7 away, a distance at which the hero ignores a lone enemy in the test
        // above. The archer is about 7.3 away. The raider can therefore only be hurt because the
        // archer gives the hero a reason to fight.
        var raider = _island.Place("EnemyRaider", 0, -19);
        _island.Place("EnemyHunter", 2, -19);
        _island.StartBattle();
        _island.Play(8);
        Assert.True(!raider.Exists() || raider.Health.Value < raider.MaxHealth);
    }

    [Fact]
    public void The_hero_turns_his_face_to_the_camera_although_the_enemy_stood_on_his_far_side()
    {
        var hero = _island.Hero;
        var brute = _island.Place("EnemyBrute", 0, -17);
        // The camera stands here, on the +z side of the hero, while the brute is on the -z side.
        // Facing the enemy would mean turning the back to the camera.
        var player = new Vector3(0, 4, 0);
        hero.Loop.Module<MainCamera>().Show(player, Rotations.Euler(0, 180, 0), 40);

        _island.StartBattle();
        _island.Play(4);

        // Shows that the hero did fight, otherwise the direction of his face would prove nothing.
        Assert.True(brute.Health.Value < brute.MaxHealth);

        var head = Figure.PartOf(hero.Object, Figure.Head).Transform;
        Assert.InRange(Turning.Angle(head.Forward, player - head.Position), 0, 60);
    }
}
