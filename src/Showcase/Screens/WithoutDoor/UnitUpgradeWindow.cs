/*
 * Shows the soldier upgrade window over two barracks and a weaponsmith that upgrades the soldiers
 * of both. Soldiers turns a list of ids into character templates, and Soldier makes the character
 * for each, with stats that grow with its place in the list. The steps press the first upgrade
 * button, close the window and show it again.
 */
using Engine.Composition;
using Engine.Scenes;
using Game.Controllers.Upgrades;
using Game.Models.Buildings;
using Game.Models.Character;
using Game.Models.Currency;
using Game.ObjectComponents.Buildings;
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>Soldiers who can learn more, and some who know everything.</summary>
public sealed class UnitUpgradeWindow : WindowWithoutDoor<UiUnitUpgradeView, UiUnitUpgradeViewPresenter>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Train", () => View.CollectionUnitUpgrade.GetItems()[0].ButtonUpgrade.Click()),
        new("Close", () => View.ButtonClose.Click()),
        new("Open", () => Presenter.ShowWithAnimation()),
    ];

    protected override void Bind(Container services) => services.Bind<UpgradeSequenceController>();

    protected override IEnumerable<BuildingView> Buildings()
    {
        var militia = Soldiers("SoldierMilitia", "SoldierMilitia2", "SoldierMilitia3");
        var masters = Soldiers("SoldierMilitia4", "SoldierMilitia5");
        // Kinds are counted from 0, so 1 stands for the second and last of the two master kinds,
        // and no better kind follows in their list.
        masters.SetUpgradeUnitsLevel(1);
        yield return Building("BuildingBarracks1", 1, militia);
        yield return Building("BuildingBarracks2", 1, masters);
        yield return Building("BuildingWeaponsmith", 1, new OcUnitUpgrade { ProductionCharacters = [militia, masters] });
    }

    /// <summary>
    /// The order of the ids matters: the index of each becomes its level, from 0 upwards.
    /// </summary>
    private OcProductionCharacter Soldiers(params string[] kinds) => new()
    {
        ProduceZone = new OcProduce { SquadFormationRoot = new SceneObject("Squads") },
        Characters = [.. kinds.Select((id, level) => new Template<CharacterView>(id, () => Soldier(id, level)))],
    };

    /// <summary>
    /// For levels 0, 1 and 2 this gives health 120, 160 and 200, damage 14, 20 and 26, and upgrade
    /// prices of 800, 1400 and 2000 coins.
    /// </summary>
    private SceneObject Soldier(string id, int level)
    {
        // An id missing from the game data is allowed; that soldier merely has no icon.
        var known = GameData.GetCharacterDataById(id);
        var kind = new CharacterData
        {
            Name = id,
            MakeIcon = () => known?.Icon,
            MaxHealth = 120 + 40 * level,
            DamageCharacters = 14 + 6 * level,
            PriceUpgrade = new CurrencyAmount(GameData.GetCurrencyData("RegularCoins"), 800 + 600 * level),
        };
        return new SceneObject(id) { Components = { new CharacterView { CharacterData = kind } } };
    }
}
