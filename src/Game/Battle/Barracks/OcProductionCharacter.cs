using Game.Buildings;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>Marks a barracks that sends its soldiers to an assembly area one by one.</summary>
public class OcProductionCharacter : OcProductionBase
{
    private readonly Subject<Unit> _onUpgradeUnits = new();

    /// <summary>Upgrade level of the soldiers, which is independent of the building's level.</summary>
    public int UpgradeUnitsLevel { get; private set; }

    /// <summary>Raised when better soldiers can be trained. They then replace the existing ones.</summary>
    public Observable<Unit> OnUpgradeUnits => _onUpgradeUnits;

    /// <summary>If it isn't set, it is searched next to the building.</summary>
    public OcProduce? ProduceZone { get; set; }

    /// <summary>Price per soldier, in addition to the usual price of this kind of soldier.</summary>
    public CurrencyAmount? Price { get; init; }

    /// <summary>Where the hero stands to pay <see cref="Price"/>. Hidden while no soldiers are needed.</summary>
    public TriggerZone? PayZone { get; init; }

    /// <summary>Maximum number of soldiers for each building level.</summary>
    public IReadOnlyList<int> MaxUnits { get; init; } = [];

    /// <summary>The soldiers to train, indexed by <see cref="UpgradeUnitsLevel"/>.</summary>
    public IReadOnlyList<Template<CharacterView>> Characters { get; init; } = [];

    public override Template<CharacterView> Character =>
        Characters[Level == 0 ? 0 : Math.Min(UpgradeUnitsLevel, Characters.Count - 1)];

    /// <summary>Whether the soldiers can be upgraded further.</summary>
    public bool HasNextCharacter => UpgradeUnitsLevel < Characters.Count - 1;

    public override float FirstInterval => ProductionInterval;

    public override int GetMaxUnits => MaxUnits.OfLevel(Level);

    /// <summary>Maximum number of soldiers after the next upgrade of the building.</summary>
    public int GetMaxUnitsNext => Level == 0 ? 0 : MaxUnits.OfLevel(Level + 1);

    private int Level => Entity.Building.Level;

    public override void Init()
    {
        ProduceZone ??= Object.Parent?.GetInChildren<OcProduce>();
        if (ProduceZone is null)
        {
            Log.Error("produceZone not set and not find in scene, gameObject = " + Object.Name,
                this);
        }

        Entity.AddProductionCharacter(this, newQueueProduction: 0, newCanProduce: false, newIsInProduceProcess: false,
            newProductionTimer: FirstInterval);
    }

    public override SquadFormation? GetSquadFormation() => ProduceZone?.GetSquadFormation();

    public void SetUpgradeUnitsLevel(int value) => UpgradeUnitsLevel = value;

    public void UpgradeUnits()
    {
        UpgradeUnitsLevel++;
        _onUpgradeUnits.OnNext(Unit.Default);
    }
}
