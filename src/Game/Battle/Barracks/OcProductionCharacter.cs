using Game.Buildings;
using Game.Goods;
using Game.Units;
using R3;

namespace Game.Battle;

/// <summary>Trains single soldiers, who gather in a zone of their own.</summary>
public class OcProductionCharacter : OcProductionBase
{
    private readonly Subject<Unit> _onUpgradeUnits = new();

    /// <summary>What the soldiers have learned so far.</summary>
    public int UpgradeUnitsLevel { get; private set; }

    /// <summary>From now on better soldiers are trained.</summary>
    public Observable<Unit> OnUpgradeUnits => _onUpgradeUnits;

    /// <summary>Found beside the building if it isn't given.</summary>
    public OcProduce? ProduceZone { get; set; }

    /// <summary>Of each soldier, beside what his kind costs everywhere.</summary>
    public CurrencyAmount? Price { get; init; }

    /// <summary>By building level.</summary>
    public IReadOnlyList<int> MaxUnits { get; init; } = [];

    /// <summary>By what they have learned.</summary>
    public IReadOnlyList<Template<CharacterView>> Characters { get; init; } = [];

    public Template<CharacterView> Character =>
        Characters[Level == 0 ? 0 : Math.Min(UpgradeUnitsLevel, Characters.Count - 1)];

    public override int GetMaxUnits => MaxUnits.OfLevel(Level);

    /// <summary>After the next upgrade of the building.</summary>
    public int GetMaxUnitsNext => Level == 0 ? 0 : MaxUnits.OfLevel(Level + 1);

    private int Level => Entity.BuildingView.BuildingView.Level;

    public override void Init()
    {
        ProduceZone ??= Object.Parent?.GetInChildren<OcProduce>();
        if (ProduceZone is null)
        {
            Log.Error("produceZone not set and not find in scene, gameObject = " + Object.Name,
                this);
        }

        Entity.AddProductionCharacter(this, newQueueProduction: 0, newCanProduce: false, newIsInProduceProcess: false,
            newProductionTimer: ProductionInterval);
    }

    public void SetUpgradeUnitsLevel(int value) => UpgradeUnitsLevel = value;

    public void UpgradeUnits()
    {
        UpgradeUnitsLevel++;
        _onUpgradeUnits.OnNext(Unit.Default);
    }
}
