using Content.Tests.Play;
using Game.App;
using Game.Entities;
using Game.Missions;
using Game.Tables;
using Game.Trade;
using Game.UiViews;
using Game.Workshops;

namespace Playthrough;

/// <summary>Plays the current mission with the movement stick and clicks, as a person would.</summary>
/// <param name="takesAll">Whether the player also collects all gifts and spends gems on coins.</param>
internal sealed class Adventurer(HomePlayer player, Settler settler, bool takesAll = false)
{
    /// <summary>Seconds between two visits to the upgrade and equipment windows.</summary>
    private const double UpgradeInterval = 5 * 60;

    /// <summary>
    /// Fraction of the coins earned since the last visit that may be spent there. The rest is kept for buildings.
    /// </summary>
    private const double UpgradeFraction = 3 / 8.0;

    private readonly Captain _captain = new(player);
    private readonly UpgradeBuyer _upgradeBuyer = new(player, settler, new WindowOpener(player));
    private readonly EquipmentManager _equipmentManager = new(player, new WindowOpener(player));
    private readonly GiftCollector _giftCollector = new(player, new WindowOpener(player));
    private double _nextUpgradeTime = UpgradeInterval;
    private long _coinsAtLastUpgrade;
    private MissionData? _task;

    public int Level => settler.Level;

    public int Wins => _captain.Wins;

    public int Defeats => _captain.Defeats;

    /// <summary>Number of purchases and victories. Shows whether the player makes progress.</summary>
    public int Steps => settler.Purchases + Wins;

    /// <summary>Descriptions of all errands, in order.</summary>
    public IReadOnlyList<string> Diary => settler.Diary;

    /// <summary>Does one errand for a mission.</summary>
    /// <param name="mission">The current mission, or null between two missions.</param>
    public void Follow(Mission? mission)
    {
        _task = mission?.MissionData;
        if (player.GetService<ISceneController>().IsTravelLevel)
        {
            _captain.Conquer();
            return;
        }

        player.CloseAllMessages();
        var task = mission is { IsComplete: false } ? mission.MissionData : null;

        // Upgrades are only bought during a mission. Between two, they might use up what the next one costs.
        if (task is not null && player.Now > _nextUpgradeTime)
            Improve(task);

        // Some rewards are collected automatically.
        if (!player.Until(() => player.Screen<UiMissionDoneView>() is null, 4))
            player.TakeReward();

        switch (task?.MissionType)
        {
            case null:
                player.Play(1);
                break;
            case MissionTypes.PickupInteractiveObjectX when player.Has(task!.ParamX):
                player.WalkTo(player.PositionOf(task.ParamX) + new Vector3(0, 0, -1.2f));
                player.Play(3);
                break;
            case MissionTypes.GetXResOfTypeY or MissionTypes.GetXResOfTypeYTutorial or MissionTypes.GetXResOfTypeYFromZ:
                Get(task.ParamY);
                break;
            case MissionTypes.SpendXResOfTypeYInZ or MissionTypes.SpendXResOfTypeYInZTutorial:
                Bring(task.ParamY, task.ParamZ);
                break;
            case MissionTypes.GotoIslandX or MissionTypes.AttackXTimes or MissionTypes.WinBattleXTimes:
                Battle();
                break;
            case MissionTypes.UnlockBuildingByDestroyResourceX when player.Arrow is not null:
                FollowArrow();
                break;
            case MissionTypes.OpenXChests:
                _equipmentManager.OpenChests(paysForOne: true);
                settler.Work();
                break;
            case MissionTypes.UpgradeSkillXToLevelY:
                _upgradeBuyer.Train(task.ParamX);
                break;
            case MissionTypes.UpgradeSequenceXToLevelY:
                if (!_upgradeBuyer.Research(task.ParamX))
                    Battle();
                break;
            case MissionTypes.UpgradeEquipmentXTimes or MissionTypes.MergeEquipmentXTimes:
                _equipmentManager.Outfit(savings: player[GameData.REGULAR_COINS] / 2);
                _equipmentManager.Practise();

                // Islands bring what upgrades cost.
                if (mission is EquipmentMission { CanBeDone: false })
                    Battle();
                else
                    Work(errands: 20);
                break;
            default:
                settler.Work(task!.ParamX);
                break;
        }
    }

    private void Get(CurrencyAmount wanted)
    {
        if (player.GetService<IRecipesService>().GetRecipeResourceDataById(wanted.Id) is { } recipe)
            Cook(wanted.Id, recipe);
        else
            settler.Fetch(wanted);
    }

    private void Get(string good)
    {
        if (player.GetService<IRecipesService>().GetRecipeResourceDataById(good) is { } recipe)
            Cook(good, recipe);
        else if (settler.CanGet(good))
            settler.Fetch(new CurrencyAmount(player.GetService<GameData>().GetCurrencyData(good), player[good] + 5));
        else if (player.Arrow is not null)
            FollowArrow();
        else
            settler.Work();
    }

    /// <summary>Starts the recipe or collects the done product. Does other errands meanwhile.</summary>
    private void Cook(string id, RecipeResourceData recipe)
    {
        var recipes = player.GetService<IRecipesService>();
        var kitchen = player.All<OcResourceRecipes>().Select(static role => role.Entity)
            .First(entity => recipes.FindRecipe(entity, id) is not null).Building;
        var isFree = recipes.GetActiveCraft(kitchen.Entity) is null;
        if (isFree && recipe.InResources.FirstOrDefault(part => player[part.Id] < part.Amount) is { } missing)
        {
            Get(missing);
            return;
        }

        // A kitchen that is being upgraded can't cook.
        if (kitchen.HasUpgradeProcess)
        {
            Work(errands: 8);
            return;
        }

        // A level-up message may interrupt the walk.
        if (!player.WalkTo(HomePlayer.Zone(kitchen, "Recipes")))
        {
            player.CloseAllMessages();
            return;
        }

        player.Press<UiCraftProgressView>(static sign => sign.ButtonCraft, atMost: 5);
        player.WaitForScreen<UiCraftView>();
        player.Play(1);
        var dishes = player.Screen<UiCraftView>()!.CollectionItemCraft.GetItems();
        if (dishes.FirstOrDefault(item => player.CanPress(item.ButtonClaim)) is { } done)
            player.Press<UiCraftView>(_ => done.ButtonClaim, atMost: 5);
        if (dishes.FirstOrDefault(item => item.RecipeId == id && player.CanPress(item.ButtonCraft)) is { } dish)
            player.Press<UiCraftView>(_ => dish.ButtonCraft, atMost: 5);
        player.Play(2);
        player.CloseAllMessages();

        Work(errands: 8);
    }

    private void FollowArrow()
    {
        if (player.Arrow is { } position)
            player.WalkTo(position);
        player.Play(4);
    }

    private void Bring(string good, string building)
    {
        var currency = player.GetService<GameData>().GetCurrencyData(good);
        var shop = player.Building(building).Object.GetAllInChildren<ObjectComponent>()
            .OfType<ICurrencyGroupDataProvider>().First();
        if (player[good] == 0)
        {
            settler.Fetch(new CurrencyAmount(currency, 10));
        }
        else if (shop.Stock[good].IsFull)
        {
            // The customers who are waiting want something else first.
            settler.Sell();
        }
        else
        {
            player.DeliverTo(shop.CollectTriggerZone!.Transform.Position);
            player.Play(3);
        }
    }

    /// <summary>Buys upgrades and equipment.</summary>
    private void Improve(MissionData? task = null)
    {
        if (takesAll)
            _giftCollector.TakeAll();

        // While the mission asks for a hero skill level, coins are saved for that skill alone.
        var fraction = task is { MissionType: MissionTypes.UpgradeSkillXToLevelY } ? 0 : UpgradeFraction;
        var savings = 0.0;
        if (settler.HasPlans || fraction == 0)
        {
            var earned = Math.Max(0, player[GameData.REGULAR_COINS] - _coinsAtLastUpgrade);
            savings = player[GameData.REGULAR_COINS] - fraction * earned;
        }

        _upgradeBuyer.Improve(savings, task is { MissionType: MissionTypes.UpgradeSequenceXToLevelY } ? task.ParamX : null);
        _equipmentManager.Outfit(savings);
        _coinsAtLastUpgrade = player[GameData.REGULAR_COINS];
        _nextUpgradeTime = player.Now + UpgradeInterval;
    }

    private void Battle()
    {
        Improve();
        if (_captain.Sail())
            return;

        // A richer home island pays for a stronger hero and army.
        Work(errands: 20);
    }

    /// <summary>Does errands until the number is reached or the mission has changed.</summary>
    private void Work(int errands)
    {
        for (var i = 0; i < errands && player.GetService<IMissionsController>().CurrentMission?.MissionData == _task; i++)
            settler.Work();
    }
}
