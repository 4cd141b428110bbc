using System.Globalization;
using Content.Tests.Play;
using Engine.Desktop;
using Game.Battle;
using Game.Equipment;
using Game.Saves;
using Game.UiViews;
using Game.Units;
using Game.Upgrades;
using Game.World;

namespace Playthrough;

/// <summary>How strong a player is when he sets out for an island.</summary>
/// <param name="Militia">Level of their barracks, as the next two.</param>
/// <param name="Harm">With all that he wears, as his health.</param>
/// <param name="Things">What he wears: his soldiers are stronger for it too, and blows hurt him less.</param>
/// <param name="Ballista">1 once he has built it.</param>
internal sealed record Strength(int Militia, int Archers, int Knights, float Harm, float Health,
    IReadOnlyList<string>? Things = null, int Ballista = 1);

/// <summary>
/// Trains an army at home, sails and fights as a person does: beside his soldiers, and out of reach while he is badly hurt.
/// </summary>
internal static class Conqueror
{
    private const double Patience = 8 * 60;
    private const double SecondsBetweenPictures = 1.5;

    /// <summary>Until all that he has won is shown.</summary>
    private const double SecondsOfResult = 5;

    private const float InfirmaryNear = 9;

    /// <summary>Looks around after which he has nothing more to strike at where he stands.</summary>
    private const int LongestRest = 12;

    private static readonly string[] Helpers = ["Recruit zone", "Weapon zone"];

    private static readonly string[] Lessons = ["Lesson_battle", "Lesson_barrier", "Lesson_attack", "Lesson_capture"];

    /// <summary>Shares of his health at which he runs away and comes back.</summary>
    private const float Hurt = 0.35f, Healed = 0.9f;

    /// <summary>Of all that he wears.</summary>
    private const int LevelOfThings = 10;

    private static readonly string[] Few = ["Helmet_Epic", "Boots_Epic"], Epic = Suit("Epic"),
        Legendary = Suit("Legendary"), Royal = Suit("Royal");

    /// <summary>In the order of islands: as who plays the whole game comes to them.</summary>
    public static readonly IReadOnlyList<Strength> Expected =
    [
        new(1, 0, 0, 19, 180, Ballista: 0), new(2, 0, 0, 20, 180, Ballista: 0), new(3, 0, 0, 27, 305, Ballista: 0),
        new(3, 0, 0, 34, 390, Ballista: 0), new(3, 1, 0, 45, 400, Ballista: 0), new(3, 1, 0, 54, 475, Ballista: 0),
        new(4, 2, 0, 68, 550, Ballista: 0), new(5, 2, 0, 87, 800, Few), new(5, 2, 0, 88, 890, Few),
        new(5, 3, 0, 88, 1060, Few), new(5, 3, 1, 122, 1350, Epic), new(5, 3, 1, 122, 1420, Epic),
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

    /// <param name="islands">From 1 to 40, as in the table. "6x8" is the sixth, eight times.</param>
    /// <param name="pictures">The folder for pictures of the battles, if anybody wants to see them.</param>
    /// <param name="isIdle">The hero stays on the beach: whatever is won then needs no player.</param>
    /// <param name="isEarly">He is no stronger than for the island before.</param>
    /// <returns>He won them all.</returns>
    public static bool TakeAll(IEnumerable<string> islands, string? pictures = null, bool isIdle = false,
        bool isEarly = false)
    {
        var isAllWon = true;
        foreach (var words in islands.Select(static island => island.Split('x')))
        {
            var numbers = words.Select(static word => int.Parse(word, CultureInfo.InvariantCulture)).ToList();
            var (island, runs) = (numbers[0], numbers.Count > 1 ? numbers[1] : 1);
            var results = new List<BattleResult>();
            for (var run = 1; run <= runs; run++)
            {
                var result = Take(island - 1, new Whims(run),
                    pictures is null ? null : Path.Combine(pictures, $"{island:00}-{run}"), isIdle,
                    Expected[Math.Max(0, island - (isEarly ? 2 : 1))]);
                results.Add(result);
                // Of many only those are worth a look that went wrong.
                if (runs == 1 || !result.IsWon)
                    Console.WriteLine($"{island,2} {result}");
            }

            isAllWon &= results.TrueForAll(static result => result.IsWon);
            if (runs > 1)
                Console.WriteLine($"{island,2} {BattleResult.Sum(results)}");
        }

        return isAllWon;
    }

    /// <summary>
    /// Prints how strong somebody has to be for each of these islands: <see cref="IslandsScheme.ArmyPower"/> lies between
    /// whoever wins most of his battles there and the next weaker one, as players were some islands before.
    /// </summary>
    public static bool Weigh(IEnumerable<string> islands)
    {
        foreach (var island in islands.Select(static word => int.Parse(word, CultureInfo.InvariantCulture)))
        {
            var (lost, won) = (-1, island - 1);
            while (won - lost > 1)
            {
                var between = (lost + won + 1) / 2;
                if (IsWonMostly(island - 1, Expected[between]))
                    won = between;
                else
                    lost = between;
            }

            var (enough, tooLittle) = (PowerOf(Expected[won]), lost < 0 ? 0 : PowerOf(Expected[lost]));
            Console.WriteLine($"{island,2} is won with {enough:0}, lost with {tooLittle:0}");
        }

        return true;
    }

    private static bool IsWonMostly(int index, Strength strength)
    {
        var balance = 0;
        for (var run = 1; Math.Abs(balance) < 2 && run <= 3; run++)
            balance += Take(index, new Whims(run), null, isIdle: false, strength).IsWon ? 1 : -1;
        return balance > 0;
    }

    /// <summary>As the map counts it.</summary>
    private static float PowerOf(Strength strength)
    {
        using var player = new HomePlayer();
        Train(player, strength);
        Arm(player, strength);
        return player.Ask<UiBattleActivateMapViewPresenter>().ArmyPower;
    }

    /// <param name="index">The island's place in the order.</param>
    private static BattleResult Take(int index, Whims whims, string? pictures, bool isIdle, Strength strength)
    {
        var loop = new GameLoop(DesktopProgram.VirtualStart);
        whims.Shuffle(loop.Random);
        using var film = pictures is null ? null : new Film(loop, pictures, SecondsBetweenPictures);
        using var player = new HomePlayer(loop);
        Train(player, strength);
        // Camps on the islands take coins.
        player.Give("RegularCoins", 5000);
        player.Happen(() =>
        {
            player.Ask<ArmyTransfer>().Write();
            var record = player.Ask<IGameDataController>().CurrentGameData;
            record.LastLevelIndex = index;
            // Only on his first island a player is told what to do.
            if (index > 0)
                record.LevelVo.TutorialStepsCompleted.AddRange(Lessons);
            var travel = player.Ask<ISceneController>();
            travel.SetCurrentLevelIndex(index);
            travel.LoadTravelLevel(index);
        });
        player.WaitUntil(() => player.Has("Battle zone"), 30);
        film?.Begin();
        player.Play(8);
        var onlooker = new Onlooker(player, loop);
        var comings = new Comings(loop);
        var result = Fight(player, strength, whims, isIdle) with { Seen = onlooker.Seen };
        Console.WriteLine($"{index + 1,2} {comings}");
        Console.WriteLine($"{index + 1,2} hidden by, {onlooker.Covers}");
        if (film is not null)
            player.Play(SecondsOfResult);
        return result;
    }

    /// <summary>Until the ranks are full.</summary>
    public static void Train(HomePlayer player, Strength strength)
    {
        Train(player, "BuildingBarracks1", strength.Militia);
        Train(player, "BuildingBarracks2", strength.Archers);
        Train(player, "BuildingBarracks3", strength.Knights);
        Train(player, "BuildingBallista", strength.Ballista);
        player.Happen(() => Dress(player.Ask<IInventoryItemsProvider>(), strength.Things ?? []));
        var (army, trained) = (new Army(player), 0);
        while (trained < army.Trained)
        {
            trained = army.Trained;
            player.Play(20);
        }
    }

    private static string[] Suit(string rarity) =>
        [$"Sword_{rarity}", $"Helmet_{rarity}", $"Armor_{rarity}", $"Boots_{rarity}"];

    private static void Dress(IInventoryItemsProvider inventory, IReadOnlyList<string> things)
    {
        foreach (var thing in things.Select(id => inventory.CreateItem(id, save: true)))
        {
            thing.Level = LevelOfThings;
            inventory.Equip(thing.Guid);
        }
    }

    private static void Train(HomePlayer player, string building, int level)
    {
        if (player.Building(building).Level < level)
            player.Happen(() => player.Building(building).LevelUp(level));
        player.Play(2);
    }

    /// <summary>On the beach, with the strength that a hero has by then.</summary>
    public static BattleResult Fight(HomePlayer player, Strength strength, Whims whims, bool isIdle = false)
    {
        var gunner = new Gunner(player);
        if (!isIdle)
            Prepare(player);
        // A new sword reminds him of his true strength.
        var hero = Arm(player, strength);
        if (!isIdle && gunner.CanFire)
            gunner.Fire();
        player.StartBattle();
        var toll = new Toll(player, strength.Health);
        var landing = player.Hero.Transform.Position;
        var (isHurt, lastPlace, rest) = (false, landing, 0);
        while (toll.Seconds < Patience && player.Shown<UiBattleResultBase>() is null)
        {
            // On his way he comes upon the ballista.
            if (gunner.IsAiming)
                gunner.Shoot();
            PassBy(player);
            if (!player.HasHero)
            {
                player.Play(1);
                continue;
            }

            if (player.Hero != hero)
            {
                toll.Falls++;
                hero = Arm(player, strength);
            }

            toll.Look(hero);
            isHurt = hero.Health.Value / hero.MaxHealth < (isHurt ? Healed : Hurt);
            if (isHurt && gunner.CanFire)
                gunner.Fire();
            var (goal, place) = (isHurt || isIdle && !IsTaken(player) ? landing : Goal(player), hero.Transform.Position);
            // Between two ways of the same length he would turn back and forth for ever.
            rest = place == lastPlace ? rest + 1 : 0;
            // Whoever waits to be well again stands still.
            if (!isHurt || Vector3.Distance(place, landing) > Approach.ArmsLength)
                player.WalkTo(rest > LongestRest ? whims.Beside(place, 3) : whims.Beside(goal, 0.8f), atMost: 1);
            lastPlace = place;
            player.Play(whims.Pause());
        }

        return toll.End(gunner.Hits);
    }

    /// <summary>Fetches the islanders and the sword, where no raider stands before them.</summary>
    private static void Prepare(HomePlayer player)
    {
        foreach (var help in Helpers.Where(player.Has))
        {
            if (!player.CanReach(player.Thing(help)))
                continue;
            player.WalkTo(player.Thing(help));
            player.Until(() => !player.Has(help), 6);
            PassBy(player);
        }
    }

    /// <summary>What somebody sells on the way. Past what is free he just walks.</summary>
    private static void PassBy(HomePlayer player)
    {
        if (player.Shown<UiRewardBase>() is { } find && player.CanPress(find.ButtonClose))
            player.Press<UiRewardBase>(static offer => offer.ButtonClose, atMost: 5);
        if (player.Shown<UiUnitUpgradeView>() is not null)
            player.Press<UiUnitUpgradeView>(static lessons => lessons.ButtonClose, atMost: 5);
    }

    /// <summary>Only the castle is left, and that falls to him alone.</summary>
    private static bool IsTaken(HomePlayer player) => player.Has("Capture zone");

    /// <summary>With each life anew.</summary>
    private static CharacterView Arm(HomePlayer player, Strength strength)
    {
        var (hero, inventory) = (player.Hero, player.Ask<IInventoryItemsProvider>());
        Raise(EUpgradeSequenceType.Damage, strength.Harm);
        Raise(EUpgradeSequenceType.Health, strength.Health);
        return hero;

        // What he wears is added to what he has learned.
        void Raise(EUpgradeSequenceType type, float whole) => hero.SetUpgradeSequenceType(type,
            whole / inventory.GetInventoryItemsStatModifier(type.ToString()) - hero.GetInventoryItemsStat(type));
    }

    /// <summary>Whoever is near comes first, unless he would only get up again.</summary>
    private static Vector3 Goal(HomePlayer player)
    {
        var place = player.Hero.Transform.Position;
        if (player.All<OcSquadRepair>().Find(one => one.Object.IsActiveInHierarchy
            && Vector3.Distance(one.Transform.Position, place) < InfirmaryNear) is { } infirmary)
            return player.Beside(infirmary.Transform.Position);
        if (Errand(player) is { } errand)
            return errand;
        var foes = Foes(player).Select(static unit => unit.Transform.Position)
            .OrderBy(foe => Vector3.Distance(foe, place)).ToList();
        return foes.Count > 0 && Vector3.Distance(foes[0], place) < 8 && player.CanReach(foes[0]) ? foes[0]
            : player.Arrow is { } arrow ? player.Beside(arrow) : foes.FirstOrDefault(player.CanReach, place);
    }

    /// <summary>What only he can do: turn a winch behind a wall, once nothing bars the way to it.</summary>
    public static Vector3? Errand(HomePlayer player)
    {
        // Who has won takes the castle. Near to it there is no arrow any more.
        if (player.All<CompleteLevelTriggerZone>().Find(static gate => gate.TriggerZone?.Object.IsActiveInHierarchy == true)
            is { TriggerZone: { } castle })
            return castle.Transform.Position;
        if (player.All<Winch>().Find(static one => one.TriggerZone.Object.IsActiveInHierarchy)
            is not { TriggerZone.Transform.Position: var winch })
            return null;
        return player.CanReach(winch, within: 0.5f) ? winch : player.All<OcBuildingTarget>()
            .Where(static one => one.Object.Name.Contains("barrier") && !one.IsNonDestructible)
            .OrderBy(one => Vector3.Distance(one.Transform.Position, winch))
            .Select(one => player.Beside(one.Transform.Position)).Where(place => player.CanReach(place, within: 0.5f))
            .Cast<Vector3?>().FirstOrDefault();
    }

    /// <summary>Those who wait for their infirmary can't be seen.</summary>
    private static IEnumerable<CharacterView> Foes(HomePlayer player) => player.All<CharacterView>()
        .Where(static unit => unit is { HasInit: true, IsEnemy: true, Object.Active: true });
}
