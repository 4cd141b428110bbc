using System.Globalization;
using Content.Tests.Play;
using Engine.Desktop;
using Game.App;
using Game.Battle;
using Game.Equipment;
using Game.Saves;
using Game.Tables;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Playthrough;

/// <summary>
/// Trains an army at home, sails to an island and fights as a person does: beside the soldiers, and out of reach while the
/// hero is badly wounded.
/// </summary>
internal static class BattleSimulation
{
    private const double MaxBattleSeconds = 8 * 60;
    private const double ScreenshotInterval = 1.5;

    /// <summary>Time until the result window has shown all rewards.</summary>
    private const double ResultSeconds = 5;

    /// <summary>
    /// Decisions without movement after which the hero tries another position: there is nothing left to attack from where he
    /// stands.
    /// </summary>
    private const int MaxIdleDecisions = 12;

    /// <summary>The hero retreats below this fraction of his health.</summary>
    private const float RetreatHealth = 0.35f;

    /// <summary>He returns to the fight above this one.</summary>
    private const float ReturnHealth = 0.9f;

    /// <summary>Level of each equipped item.</summary>
    private const int ItemLevel = 10;

    private static readonly string[] HelpZones = ["Recruit zone", "Weapon zone", "Soldier zone"];
    private static readonly string[] TutorialSteps = ["Lesson_battle", "Lesson_barrier", "Lesson_attack", "Lesson_capture"];

    /// <param name="islands">Island numbers from 1 to 40. "6x8" stands for eight battles on the sixth island.</param>
    /// <param name="pictures">Folder for screenshots of the battles, or null.</param>
    /// <param name="isIdle">Whether the hero stays on the beach. Shows what the soldiers can win without the player.</param>
    /// <param name="isEarly">Whether the player is only as strong as expected for the previous island.</param>
    /// <returns>Whether every battle was won, or lost by an idle hero.</returns>
    public static bool FightAll(IEnumerable<string> islands, string? pictures = null, bool isIdle = false,
        bool isEarly = false)
    {
        var isAsExpected = true;
        foreach (var words in islands.Select(static island => island.Split('x')))
        {
            var numbers = words.Select(static word => int.Parse(word, CultureInfo.InvariantCulture)).ToList();
            var island = numbers[0];
            var runs = numbers.Count > 1 ? numbers[1] : 1;
            var strength = Strength.Expected[Math.Max(0, island - (isEarly ? 2 : 1))];
            var results = new List<BattleResult>();
            for (var run = 1; run <= runs; run++)
            {
                var folder = pictures is null ? null : Path.Combine(pictures, $"{island:00}-{run}");
                var result = SailAndFight(island - 1, new PlayerVariation(run), folder, isIdle, strength);
                results.Add(result);

                // Of several battles, only the lost ones are printed.
                if (runs == 1 || !result.IsWon)
                    Console.WriteLine($"{island,2} {result}");
            }

            isAsExpected &= results.TrueForAll(result => result.IsWon != isIdle);
            if (runs > 1)
                Console.WriteLine($"{island,2} {BattleResult.Summarize(results)}");
        }

        return isAsExpected;
    }

    /// <summary>
    /// Prints how strong a player has to be for each of these islands. <see cref="IslandsScheme.ArmyPower"/> should lie
    /// between the lowest expected strength that wins most battles there and the next lower one.
    /// </summary>
    public static bool Weigh(IEnumerable<string> islands)
    {
        foreach (var island in islands.Select(static word => int.Parse(word, CultureInfo.InvariantCulture)))
        {
            // A binary search in the list of expected strengths.
            var tooWeak = -1;
            var strongEnough = island - 1;
            while (strongEnough - tooWeak > 1)
            {
                var middle = (tooWeak + strongEnough + 1) / 2;
                if (WinsMostly(island - 1, Strength.Expected[middle]))
                    strongEnough = middle;
                else
                    tooWeak = middle;
            }

            var winningPower = GetArmyPower(Strength.Expected[strongEnough]);
            var losingPower = tooWeak < 0 ? 0 : GetArmyPower(Strength.Expected[tooWeak]);
            Console.WriteLine($"{island,2} is won with an army power of {winningPower:0} and lost with {losingPower:0}");
        }

        return true;
    }

    /// <summary>Fights until two battles are won or lost, and returns whether they were won.</summary>
    private static bool WinsMostly(int index, Strength strength)
    {
        var lead = 0;
        for (var run = 1; Math.Abs(lead) < 2 && run <= 3; run++)
        {
            var result = SailAndFight(index, new PlayerVariation(run), null, isIdle: false, strength);
            lead += result.IsWon ? 1 : -1;
        }

        return lead > 0;
    }

    /// <summary>Returns the army power, as the map shows it.</summary>
    private static float GetArmyPower(Strength strength)
    {
        using var player = new HomePlayer();
        Train(player, strength);
        SetHeroStats(player, strength);
        return player.GetService<UiBattleActivateMapViewPresenter>().ArmyPower;
    }

    /// <param name="index">Zero-based index in the order of islands.</param>
    private static BattleResult SailAndFight(int index, PlayerVariation variation, string? pictures, bool isIdle,
        Strength strength)
    {
        var loop = new GameLoop(DesktopProgram.VirtualStart);
        variation.Shuffle(loop.Random);
        using var film = pictures is null ? null : new Film(loop, pictures, ScreenshotInterval);
        using var player = new HomePlayer(loop);
        Train(player, strength);

        // Camps on the islands cost coins.
        player.Give(GameData.REGULAR_COINS, 5000);
        player.RunInFrame(() =>
        {
            player.GetService<ArmyTransfer>().Write();
            var record = player.GetService<IGameDataController>().CurrentGameData;
            record.LastLevelIndex = index;

            // Only the first island has tutorials.
            if (index > 0)
                record.LevelVo.TutorialStepsCompleted.AddRange(TutorialSteps);
            var travel = player.GetService<ISceneController>();
            travel.SetCurrentLevelIndex(index);
            travel.LoadTravelLevel(index);
        });
        player.WaitUntil(() => player.Has("Battle zone"), 30);
        film?.Begin();
        player.Play(8);

        var visibility = new FightVisibility(player, loop);
        var transparency = new TransparencyWatch(loop);
        var result = Fight(player, strength, variation, isIdle) with { Visibility = visibility.Result };
        Console.WriteLine($"{index + 1,2} {transparency}");
        Console.WriteLine($"{index + 1,2} objects that hide the hero or his opponent, {visibility.Occluders}");
        if (film is not null)
            player.Play(ResultSeconds);
        return result;
    }

    /// <summary>Builds the barracks and equips the hero, then waits until all soldiers are trained.</summary>
    public static void Train(HomePlayer player, Strength strength)
    {
        Build(player, "BuildingBarracks1", strength.Militia);
        Build(player, "BuildingBarracks2", strength.Archers);
        Build(player, "BuildingBarracks3", strength.Knights);
        Build(player, "BuildingBallista", strength.Ballista);
        player.RunInFrame(() => Equip(player.GetService<IInventoryItemsProvider>(), strength.Items ?? []));

        var army = new Army(player);
        var trained = 0;
        while (trained < army.Trained)
        {
            trained = army.Trained;
            player.Play(20);
        }
    }

    private static void Equip(IInventoryItemsProvider inventory, IReadOnlyList<string> ids)
    {
        foreach (var id in ids)
        {
            var item = inventory.CreateItem(id, save: true);
            item.Level = ItemLevel;
            inventory.Equip(item.Guid);
        }
    }

    private static void Build(HomePlayer player, string building, int level)
    {
        if (player.Building(building).Level < level)
            player.RunInFrame(() => player.Building(building).LevelUp(level));
        player.Play(2);
    }

    /// <summary>Fights the battle on the current island with a hero of the given strength.</summary>
    public static BattleResult Fight(HomePlayer player, Strength strength, PlayerVariation variation, bool isIdle = false)
    {
        var ballistaUser = new BallistaUser(player);
        if (!isIdle)
            FetchHelp(player);

        // Picking up a weapon recalculates the hero's damage, so it is set afterwards.
        var hero = SetHeroStats(player, strength);
        if (!isIdle && ballistaUser.CanFire)
            ballistaUser.Fire();

        player.StartBattle();
        var losses = new BattleLosses(player, strength.Health);
        var landing = player.Hero.Transform.Position;
        var isRetreating = false;
        var lastPosition = landing;
        var idleDecisions = 0;
        while (losses.Seconds < MaxBattleSeconds && player.Shown<UiBattleResultBase>() is null)
        {
            // Walking may bring the hero to the ballista.
            if (ballistaUser.IsAiming)
                ballistaUser.Shoot();

            CloseOffers(player);
            if (!player.HasHero)
            {
                player.Play(1);
                continue;
            }

            if (player.Hero != hero)
            {
                losses.HeroDefeats++;
                hero = SetHeroStats(player, strength);
            }

            losses.Update(hero);
            isRetreating = hero.Health.Value / hero.MaxHealth < (isRetreating ? ReturnHealth : RetreatHealth);
            if (isRetreating && ballistaUser.CanFire)
                ballistaUser.Fire();

            var staysOnBeach = isRetreating || isIdle && !IsCastleOpen(player);
            var goal = staysOnBeach ? landing : BattleGoal.Choose(player);
            var position = hero.Transform.Position;

            // Counts decisions without movement: between two paths of equal length the hero would turn back and forth forever.
            idleDecisions = position == lastPosition ? idleDecisions + 1 : 0;
            lastPosition = position;

            // A wounded hero who has reached the beach stands still until he has healed.
            if (!isRetreating || Vector3.Distance(position, landing) > Approach.ArmsLength)
            {
                var isStuck = idleDecisions > MaxIdleDecisions;
                player.WalkTo(isStuck ? variation.MoveAside(position, 3) : variation.MoveAside(goal, 0.8f), atMost: 1);
            }

            player.Play(variation.GetPause());
        }

        return losses.GetResult(ballistaUser.Hits);
    }

    /// <summary>Recruits the islanders, pays for soldiers and fetches the weapon, unless enemies block the path.</summary>
    private static void FetchHelp(HomePlayer player)
    {
        foreach (var help in HelpZones.Where(player.Has))
        {
            if (!player.CanReach(player.PositionOf(help)))
                continue;

            player.WalkTo(player.PositionOf(help));
            player.Until(() => !player.Has(help), 20);
            CloseOffers(player);
        }
    }

    /// <summary>Closes the windows of paid offers that the hero passes. Free ones need no click.</summary>
    private static void CloseOffers(HomePlayer player)
    {
        if (player.Shown<UiRewardBase>() is { } window && player.CanPress(window.ButtonClose))
            player.Press<UiRewardBase>(static offer => offer.ButtonClose, atMost: 5);
        if (player.Shown<UiUnitUpgradeView>() is not null)
            player.Press<UiUnitUpgradeView>(static lessons => lessons.ButtonClose, atMost: 5);
    }

    /// <summary>Whether only the castle is left, which the hero has to capture himself.</summary>
    private static bool IsCastleOpen(HomePlayer player) => player.Has("Capture zone");

    /// <summary>Sets the hero's damage and health. Needed after each respawn.</summary>
    private static CharacterView SetHeroStats(HomePlayer player, Strength strength)
    {
        var hero = player.Hero;
        var inventory = player.GetService<IInventoryItemsProvider>();
        SetStat(EUpgradeSequenceType.Damage, strength.Damage);
        SetStat(EUpgradeSequenceType.Health, strength.Health);
        return hero;

        // Equipment bonuses are added to the value that is set here.
        void SetStat(EUpgradeSequenceType type, float total) => hero.SetUpgradeSequenceType(type,
            total / inventory.GetInventoryItemsStatModifier(type.ToString()) - hero.GetInventoryItemsStat(type));
    }
}
