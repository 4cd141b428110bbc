using System.Globalization;
using Content.Tests.Play;
using Engine.Desktop;
using Game.App;
using Game.Battle;
using Game.Equipment;
using Game.Saves;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Playthrough;

/// <summary>Strength of a player who sails to an island.</summary>
/// <param name="Militia">Level of the militia's barracks. The next two are the same for archers and knights.</param>
/// <param name="Harm">Damage of the hero, including his equipment, as is his health.</param>
/// <param name="Things">
/// Ids of the equipped items. They also strengthen the soldiers, and reduce the damage that the hero takes.
/// </param>
/// <param name="Ballista">1 if the ballista is built, otherwise 0.</param>
internal sealed record Strength(
    int Militia,
    int Archers,
    int Knights,
    float Harm,
    float Health,
    IReadOnlyList<string>? Things = null,
    int Ballista = 1);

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

    private const float InfirmaryRange = 9;

    /// <summary>
    /// Decisions without movement after which the hero tries another position: there is nothing left to attack from where he
    /// stands.
    /// </summary>
    private const int MaxIdleDecisions = 12;

    private static readonly string[] HelpZones = ["Recruit zone", "Weapon zone", "Soldier zone"];

    private static readonly string[] TutorialSteps = ["Lesson_battle", "Lesson_barrier", "Lesson_attack", "Lesson_capture"];

    /// <summary>Fractions of the hero's health at which he retreats and returns.</summary>
    private const float RetreatHealth = 0.35f, ReturnHealth = 0.9f;

    /// <summary>Level of each equipped item.</summary>
    private const int ItemLevel = 10;

    private static readonly string[] EpicPair = ["Helmet_Epic", "Boots_Epic"], Epic = FullSet("Epic"),
        Legendary = FullSet("Legendary"), Royal = FullSet("Royal");

    /// <summary>Strength expected for each island, in order, from playthroughs of the whole game.</summary>
    public static readonly IReadOnlyList<Strength> Expected =
    [
        new(1, 0, 0, 19, 180, Ballista: 0), new(2, 0, 0, 20, 180, Ballista: 0), new(3, 0, 0, 27, 305, Ballista: 0),
        new(3, 0, 0, 34, 390, Ballista: 0), new(3, 1, 0, 45, 400, Ballista: 0), new(3, 1, 0, 54, 475, Ballista: 0),
        new(4, 2, 0, 68, 550, Ballista: 0), new(5, 2, 0, 87, 800, EpicPair), new(5, 2, 0, 88, 890, EpicPair),
        new(5, 3, 0, 88, 1060, EpicPair), new(5, 3, 1, 122, 1350, Epic), new(5, 3, 1, 122, 1420, Epic),
        new(5, 4, 1, 136, 1470, Epic), new(5, 4, 2, 138, 1520, Epic), new(5, 4, 2, 184, 1720, Epic),
        new(5, 4, 2, 192, 1720, Legendary), new(5, 4, 3, 196, 2030, Legendary), new(5, 5, 3, 196, 2070, Legendary),
        new(5, 5, 3, 211, 2830, Legendary), new(5, 5, 4, 262, 3080, Legendary), new(5, 5, 4, 262, 3080, Legendary),
        new(5, 5, 4, 263, 3110, Legendary), new(5, 5, 4, 264, 3330, Legendary), new(5, 5, 4, 264, 3700, Legendary),
        new(5, 5, 4, 264, 3810, Legendary), new(5, 5, 4, 316, 3920, Legendary), new(5, 5, 4, 378, 3990, Legendary),
        new(5, 5, 4, 384, 4030, Legendary), new(5, 5, 4, 386, 4060, Legendary), new(5, 5, 4, 391, 4100, Legendary),
        new(5, 5, 4, 394, 4520, Royal), new(5, 5, 4, 398, 4800, Royal), new(5, 5, 4, 398, 5140, Royal),
        new(5, 5, 4, 398, 5350, Royal), new(5, 5, 4, 398, 5370, Royal), new(5, 5, 4, 448, 5460, Royal),
        new(5, 5, 4, 448, 5460, Royal), new(5, 5, 4, 448, 5460, Royal), new(5, 5, 4, 448, 5460, Royal),
        new(5, 5, 4, 448, 5460, Royal),
    ];

    /// <param name="islands">Island numbers from 1 to 40. "6x8" stands for eight battles on the sixth island.</param>
    /// <param name="pictures">Folder for screenshots of the battles, or null.</param>
    /// <param name="isIdle">Whether the hero stays on the beach. Shows what the soldiers can win without the player.</param>
    /// <param name="isEarly">Whether the player is only as strong as expected for the previous island.</param>
    /// <returns>Whether every battle was won, or lost by an idle hero.</returns>
    public static bool TakeAll(IEnumerable<string> islands, string? pictures = null, bool isIdle = false,
        bool isEarly = false)
    {
        var isAsExpected = true;
        foreach (var words in islands.Select(static island => island.Split('x')))
        {
            var numbers = words.Select(static word => int.Parse(word, CultureInfo.InvariantCulture)).ToList();
            var island = numbers[0];
            var runs = numbers.Count > 1 ? numbers[1] : 1;
            var results = new List<BattleResult>();
            for (var run = 1; run <= runs; run++)
            {
                var result = Take(island - 1, new PlayerVariation(run),
                    pictures is null ? null : Path.Combine(pictures, $"{island:00}-{run}"), isIdle,
                    Expected[Math.Max(0, island - (isEarly ? 2 : 1))]);
                results.Add(result);

                // Of several battles, only the lost ones are printed.
                if (runs == 1 || !result.IsWon)
                    Console.WriteLine($"{island,2} {result}");
            }

            isAsExpected &= results.TrueForAll(result => result.IsWon != isIdle);
            if (runs > 1)
                Console.WriteLine($"{island,2} {BattleResult.Sum(results)}");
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
            var lost = -1;
            var won = island - 1;
            while (won - lost > 1)
            {
                var between = (lost + won + 1) / 2;
                if (IsWonMostly(island - 1, Expected[between]))
                    won = between;
                else
                    lost = between;
            }

            var enough = PowerOf(Expected[won]);
            var tooLittle = lost < 0 ? 0 : PowerOf(Expected[lost]);
            Console.WriteLine($"{island,2} is won with an army power of {enough:0} and lost with {tooLittle:0}");
        }

        return true;
    }

    private static bool IsWonMostly(int index, Strength strength)
    {
        var balance = 0;
        for (var run = 1; Math.Abs(balance) < 2 && run <= 3; run++)
            balance += Take(index, new PlayerVariation(run), null, isIdle: false, strength).IsWon ? 1 : -1;
        return balance > 0;
    }

    /// <summary>Army power, as the map shows it.</summary>
    private static float PowerOf(Strength strength)
    {
        using var player = new HomePlayer();
        Train(player, strength);
        Arm(player, strength);
        return player.GetService<UiBattleActivateMapViewPresenter>().ArmyPower;
    }

    /// <param name="index">Zero-based index in the order of islands.</param>
    private static BattleResult Take(int index, PlayerVariation whims, string? pictures, bool isIdle, Strength strength)
    {
        var loop = new GameLoop(DesktopProgram.VirtualStart);
        whims.Shuffle(loop.Random);
        using var film = pictures is null ? null : new Film(loop, pictures, ScreenshotInterval);
        using var player = new HomePlayer(loop);
        Train(player, strength);

        // Camps on the islands cost coins.
        player.Give("RegularCoins", 5000);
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
        var comings = new TransparencyWatch(loop);
        var result = Fight(player, strength, whims, isIdle) with { Visibility = visibility.Result };
        Console.WriteLine($"{index + 1,2} {comings}");
        Console.WriteLine($"{index + 1,2} objects that hide the hero or his opponent, {visibility.Occluders}");
        if (film is not null)
            player.Play(ResultSeconds);
        return result;
    }

    /// <summary>Builds the barracks and equips the hero, then waits until all soldiers are trained.</summary>
    public static void Train(HomePlayer player, Strength strength)
    {
        Train(player, "BuildingBarracks1", strength.Militia);
        Train(player, "BuildingBarracks2", strength.Archers);
        Train(player, "BuildingBarracks3", strength.Knights);
        Train(player, "BuildingBallista", strength.Ballista);
        player.RunInFrame(() => Dress(player.GetService<IInventoryItemsProvider>(), strength.Things ?? []));
        var army = new Army(player);
        var trained = 0;
        while (trained < army.Trained)
        {
            trained = army.Trained;
            player.Play(20);
        }
    }

    private static string[] FullSet(string rarity) =>
        [$"Sword_{rarity}", $"Helmet_{rarity}", $"Armor_{rarity}", $"Boots_{rarity}"];

    private static void Dress(IInventoryItemsProvider inventory, IReadOnlyList<string> things)
    {
        foreach (var thing in things.Select(id => inventory.CreateItem(id, save: true)))
        {
            thing.Level = ItemLevel;
            inventory.Equip(thing.Guid);
        }
    }

    private static void Train(HomePlayer player, string building, int level)
    {
        if (player.Building(building).Level < level)
            player.RunInFrame(() => player.Building(building).LevelUp(level));
        player.Play(2);
    }

    /// <summary>Fights the battle on the current island with a hero of the given strength.</summary>
    public static BattleResult Fight(HomePlayer player, Strength strength, PlayerVariation whims, bool isIdle = false)
    {
        var gunner = new BallistaUser(player);
        if (!isIdle)
            Prepare(player);

        // Picking up a weapon recalculates the hero's damage, so it is set afterwards.
        var hero = Arm(player, strength);
        if (!isIdle && gunner.CanFire)
            gunner.Fire();
        player.StartBattle();
        var losses = new BattleLosses(player, strength.Health);
        var landing = player.Hero.Transform.Position;
        var isHurt = false;
        var lastPlace = landing;
        var idleDecisions = 0;
        while (losses.Seconds < MaxBattleSeconds && player.Shown<UiBattleResultBase>() is null)
        {
            // Walking may bring the hero to the ballista.
            if (gunner.IsAiming)
                gunner.Shoot();
            CloseOffers(player);
            if (!player.HasHero)
            {
                player.Play(1);
                continue;
            }

            if (player.Hero != hero)
            {
                losses.HeroDefeats++;
                hero = Arm(player, strength);
            }

            losses.Update(hero);
            isHurt = hero.Health.Value / hero.MaxHealth < (isHurt ? ReturnHealth : RetreatHealth);
            if (isHurt && gunner.CanFire)
                gunner.Fire();
            var goal = isHurt || isIdle && !IsTaken(player) ? landing : Goal(player);
            var place = hero.Transform.Position;

            // Counts decisions without movement: between two paths of equal length the hero would turn back and forth forever.
            idleDecisions = place == lastPlace ? idleDecisions + 1 : 0;

            // A wounded hero who has reached the beach stands still until he has healed.
            if (!isHurt || Vector3.Distance(place, landing) > Approach.ArmsLength)
                player.WalkTo(idleDecisions > MaxIdleDecisions ? whims.Beside(place, 3) : whims.Beside(goal, 0.8f), atMost: 1);
            lastPlace = place;
            player.Play(whims.Pause());
        }

        return losses.End(gunner.Hits);
    }

    /// <summary>Recruits the islanders, pays for soldiers and fetches the weapon, unless enemies block the path.</summary>
    private static void Prepare(HomePlayer player)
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
        if (player.Shown<UiRewardBase>() is { } find && player.CanPress(find.ButtonClose))
            player.Press<UiRewardBase>(static offer => offer.ButtonClose, atMost: 5);
        if (player.Shown<UiUnitUpgradeView>() is not null)
            player.Press<UiUnitUpgradeView>(static lessons => lessons.ButtonClose, atMost: 5);
    }

    /// <summary>Whether only the castle is left, which the hero has to capture himself.</summary>
    private static bool IsTaken(HomePlayer player) => player.Has("Capture zone");

    /// <summary>Sets the hero's damage and health. Needed after each respawn.</summary>
    private static CharacterView Arm(HomePlayer player, Strength strength)
    {
        var hero = player.Hero;
        var inventory = player.GetService<IInventoryItemsProvider>();
        Raise(EUpgradeSequenceType.Damage, strength.Harm);
        Raise(EUpgradeSequenceType.Health, strength.Health);
        return hero;

        // Equipment bonuses are added to the value that is set here.
        void Raise(EUpgradeSequenceType type, float whole) => hero.SetUpgradeSequenceType(type,
            whole / inventory.GetInventoryItemsStatModifier(type.ToString()) - hero.GetInventoryItemsStat(type));
    }

    /// <summary>Position to go to next. Enemies nearby come first, unless an infirmary nearby would heal them again.</summary>
    private static Vector3 Goal(HomePlayer player)
    {
        var place = player.Hero.Transform.Position;
        if (player.All<OcSquadRepair>().Find(one => one.Object.IsActiveInHierarchy
            && Vector3.Distance(one.Transform.Position, place) < InfirmaryRange) is { } infirmary)
        {
            return player.Beside(infirmary.Transform.Position);
        }

        if (Errand(player) is { } errand)
            return errand;

        var foes = Foes(player).Select(static unit => unit.Transform.Position)
            .OrderBy(foe => Vector3.Distance(foe, place)).ToList();
        return foes.Count > 0 && Vector3.Distance(foes[0], place) < 8 && player.CanReach(foes[0]) ? foes[0]
            : player.Arrow is { } arrow ? player.Beside(arrow) : foes.FirstOrDefault(player.CanReach, place);
    }

    /// <summary>
    /// Position of a task that only the hero can do: capturing the castle, or turning a winch behind a wall once its path is
    /// free.
    /// </summary>
    public static Vector3? Errand(HomePlayer player)
    {
        // The arrow disappears close to the castle.
        if (player.All<CompleteLevelTriggerZone>().Find(static gate => gate.TriggerZone?.Object.IsActiveInHierarchy == true)
            is { TriggerZone: { } castle })
        {
            return castle.Transform.Position;
        }

        if (player.All<Winch>().Find(static one => one.TriggerZone.Object.IsActiveInHierarchy)
            is not { TriggerZone.Transform.Position: var winch })
        {
            return null;
        }

        return player.CanReach(winch, within: 0.5f) ? winch : player.All<OcBuildingTarget>()
            .Where(static one => one.Object.Name.Contains("barrier") && !one.IsNonDestructible)
            .OrderBy(one => Vector3.Distance(one.Transform.Position, winch))
            .Select(one => player.Beside(one.Transform.Position)).Where(place => player.CanReach(place, within: 0.5f))
            .Cast<Vector3?>().FirstOrDefault();
    }

    /// <summary>All visible enemies. Those waiting in their infirmary are inactive.</summary>
    private static IEnumerable<CharacterView> Foes(HomePlayer player) => player.All<CharacterView>()
        .Where(static unit => unit is { HasInit: true, IsEnemy: true, Object.Active: true });
}
