/*
 * Fills an Assets registry with what the game looks up by path. Begin starts this on another
 * thread, and AddTo, called before the assets are needed, waits for that work or does it itself.
 * Both go through AddOnce, which adds definitions, save migrations and tables, then factories for
 * the game data and texts. MakeGameData runs when the game data is requested: it gathers
 * registered assets, loads the shipped tables and checks their references.
 */
using AppVersion;
using Content.Definitions;
using Content.Effects;
using Content.Models;
using Content.Screens;
using Content.Sounds;
using Content.Units;
using Core;
using Game.Balancing;
using Game.Battle;
using Game.Buffs;
using Game.Buildings;
using Game.Daily;
using Game.Effects;
using Game.Equipment;
using Game.Goods;
using Game.Harvest;
using Game.Missions;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.Trade;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;
using Game.World;

namespace Content;

/// <summary>Registers the definitions, tables, icons and texts under the asset paths that the game uses.</summary>
public static class GameContent
{
    /// <summary>
    /// The registry and its task are kept together, so that AddTo can tell whether the work
    /// concerns the registry it was given. Null until Begin is called, and not cleared when the
    /// task ends.
    /// </summary>
    private static (Assets Assets, Task Adding)? s_running;

    /// <summary>
    /// Registers everything on another thread and reads the tables there. This takes about as long as opening the window.
    /// </summary>
    public static void Begin(Assets assets)
    {
        // LongRunning asks for a thread of its own, so that this work doesn't occupy one of the
        // thread pool. The default scheduler keeps it off the scheduler of the caller.
        var adding = Task.Factory.StartNew(() => AddOnce(assets), CancellationToken.None,
            TaskCreationOptions.LongRunning, TaskScheduler.Default);
        // Only the registration is kept here. AddTo therefore doesn't wait for the tables, which
        // are read in the continuation below.
        s_running = (assets, adding);

        // Errors in the tables are reported when the game uses them.
        adding.ContinueWith(_ => assets.Get<GameData>(GameData.AssetPath), CancellationToken.None,
            TaskContinuationOptions.OnlyOnRanToCompletion, TaskScheduler.Default);
    }

    /// <summary>Registers everything that isn't registered yet, and waits if <see cref="Begin"/> is still running.</summary>
    public static void AddTo(Assets assets)
    {
        // On a finished task this returns at once. If registration failed, GetResult throws the
        // original exception here, not an AggregateException.
        if (s_running is { } running && running.Assets == assets)
            running.Adding.GetAwaiter().GetResult();
        else
            AddOnce(assets);
    }

    private static void AddOnce(Assets assets)
    {
        // The path of the game data, added below, marks a registry as filled. If something else
        // added a GameData first, everything after this line would be skipped.
        if (assets.Paths<GameData>().Any())
            return;

        AddDefinitions(assets);
        SaveMigrations.AddTo(assets);
        AddTables(assets);
        assets.Add(nameof(BundleVersionHolder), () => new BundleVersionHolder(AppVersionService.Text));
        // Added as a factory, since building the game data reads every table and looks up other
        // assets, which have to be registered by then.
        assets.Add(GameData.AssetPath, () => MakeGameData(assets));

        assets.Add(TextFiles.LanguagesFolder + "Info", TextFiles.Languages);
        foreach (var language in TextFiles.Languages)
            assets.Add(TextFiles.LanguagesFolder + language, () => TextFiles.ReadTexts(language));
    }

    private static void AddDefinitions(Assets assets)
    {
        Icons.AddTo(assets);
        ScreenTemplates.AddTo(assets);
        MapScreens.AddParts(assets);
        MapPictures.AddTo(assets);

        // The order matters: later lists refer to earlier ones.
        new SoundList(assets).AddToAssets();
        new CurrencyList(assets).AddToAssets();
        new BuildingList(assets).AddToAssets();
        new BuildingUpgradeList(assets).AddToAssets();
        new WeaponList(assets).AddToAssets();
        new HeroUpgradeList(assets).AddToAssets();
        new UnitList(assets).AddToAssets();
        new UnitTemplates(assets).AddToAssets();
        new SkillList(assets).AddToAssets();

        assets.Add("Game/Buff/IncreaseObjectDamage", new BuffVisualData
        {
            Name = "IncreaseObjectDamage",
            VfxInfos = [.. new[] { BuffEffects.Surge, BuffEffects.Strength }
                .Select(static name => new BuffVfxInfo(name, EVfxContainerPoint.Root, AlignWithParent: false))],
            Type = EBuffType.IncreaseObjectDamage,
            ShowUiIcon = true,
            IconSettings = new(Icons.Tool(Gear.Axe)),
            HiddenInBattle = true,
        });
    }

    private static void AddTables(Assets assets)
    {
        Add(new AdsData());
        Add(new BallistaData());
        Add(new BuffsData());
        Add(new BuildingsData());
        Add(new CharactersData());
        Add(new CharUpgradeData());
        Add(new ConvertersData());
        Add(new CurrenciesData());
        Add(new DailyMissionsData());
        Add(new DailyRewardsData());
        Add(new HousesData());
        Add(new IapData());
        Add(new InteractiveObjectsData());
        Add(new IslandsData());
        Add(new ItemsData());
        Add(new LevelsData());
        Add(new LootCollectionsData());
        Add(new MapData());
        Add(new MarketsData());
        Add(new MissionsData());
        Add(new OffersData());
        Add(new RecipesData());
        Add(new ResDisposeData());
        Add(new RwChestsData());
        Add(new RwUiOfferData());
        Add(new SkinsData());
        Add(SoundList.MakeTable(assets));
        Add(new TechnologiesData());
        Add(new UpgradeSequenceData());

        // The path ends in the name of the type that the compiler infers, so `new AdsData()` is
        // stored under "AdsData". Renaming a table class changes its path, and an argument
        // declared as the base class would be stored under the name of that class.
        void Add<T>(T table) where T : DataContainerBase => assets.Add(GameData.PATH_CONFIGS_DATA + typeof(T).Name, table);
    }

    /// <summary>
    /// Needs the definitions to be registered, because it fetches the base currency, three
    /// buildings and the hero's view by path.
    /// </summary>
    private static GameData MakeGameData(Assets assets)
    {
        var gameData = new GameData(assets)
        {
            BaseCurrency = CurrencyList.Get(assets, GameData.REGULAR_COINS),
            AnalyticsBuildingsForLevelComplete =
                [Building("Castle"), Building("BuildingStall1"), Building("BuildingBarracks1")],
            LeaderSquadFormations = [LeaderSquadFormation.Template],
            PlayerMainCharacterViewDefault = assets.Get<Template<CharacterView>>(UnitTemplates.Folder + "HeroWarden"),
            MainTheme = new MusicTrackData { Name = "Home", Clip = Music.Home, VolumePercent = 48 },
            BattleTheme = new MusicTrackData { Name = "Battle", Clip = Music.Battle, VolumePercent = 42 },
            PoolItems =
            [
                (WorldEffects.ChopWood, 3), (WorldEffects.ChopStone, 3), (WorldEffects.BreakStone, 1), (WorldEffects.Splash, 2),
                (BattleEffects.LastBlow, 6),
            ],
            VfxBase = BuffEffects.All,
            RarityData = Grades.All,
            SlotItemData =
            [
                new("Weapon", 1), new("Helmet", 2), new("Armor", 3), new("Boots", 4),
                new("Axe", 5), new("Pickaxe", 6), new("Scissors", 7), new("FishingRod", 8),
            ],
            VfxTemplateCharacterUpgrade = BattleEffects.Empowered,
            BacklightCollectedResourcesMaterial = Surfaces.Collectable,
            HireRecruitsMaterial = Surfaces.Collectable,
        };

        // The order counts: references can be checked only once the tables are loaded. The check
        // adds to the same collection of errors, so one call logs them all, and the game data is
        // returned even if there are some.
        var errors = TableLoader.LoadShipped(gameData, TextFiles.ReadTable);
        ReferenceCheck.Run(gameData, new KnownNames(gameData, assets), errors);
        errors.WriteToLog();
        return gameData;

        BuildingData Building(string id) => assets.Get<BuildingData>("Game/Buildings/" + id);
    }
}
