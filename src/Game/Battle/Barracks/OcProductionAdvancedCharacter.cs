using Game.Buildings;
using Game.Units;
using R3;

namespace Game.Battle;

/// <summary>Marks a barracks with a complete squad. Its level determines the type and number of soldiers.</summary>
public class OcProductionAdvancedCharacter : OcProductionBase
{
    private float _startProductionInterval;
    private bool _isProducingNow;
    private int _productionCount;

    public OcProductionAdvancedCharacter() => AutoProduction = true;

    public IReadOnlyList<ProductionAdvanceCharacterData> ProductionAdvanceCharacterData { get; init; } = [];

    /// <summary>Marks the position of the squad. Only its border is visible until the barracks is built.</summary>
    public SceneObject? LockFormationSceneObject { get; init; }

    /// <summary>Null before the barracks is built.</summary>
    public ProductionAdvanceCharacterData? GetCurrentProductionAdvancedCharacterData =>
        ProductionAdvanceCharacterData.OfLevel(Entity.Building.Level);

    /// <summary>The squad of the next level. Null if it is the same as the current one.</summary>
    public ProductionAdvanceCharacterData? NextSquad
    {
        get
        {
            var squad = ProductionAdvanceCharacterData.OfLevel(Entity.Building.Level + 1);
            return squad == GetCurrentProductionAdvancedCharacterData ? null : squad;
        }
    }

    public override Template<CharacterView>? Character => GetCurrentProductionAdvancedCharacterData?.Character;

    public override float FirstInterval => 0;

    public override int GetMaxUnits => GetCurrentProductionAdvancedCharacterData?.MaxUnits ?? 0;

    public int StarsCount => GetCurrentProductionAdvancedCharacterData?.StarsCount ?? 0;

    public override void Init()
    {
        _startProductionInterval = ProductionInterval;
        CanvasProgressBar?.Object.Active = false;
        Entity.AddProductionAdvancedCharacter(this, newQueueProduction: 0, newCanProduce: false,
            newIsInProduceProcess: false, newProductionTimer: FirstInterval);
        Get<BuildingView>()?.OnBuild.Subscribe(_ => ProduceNow()).AddTo(Disposable);
    }

    public override SquadFormation? GetSquadFormation() => GetCurrentProductionAdvancedCharacterData?.SquadFormation;

    public SquadFormation GetSquadFormationByIndex(int squadIndex) =>
        ProductionAdvanceCharacterData[squadIndex].SquadFormation;

    public int GetSquadFormationIndex(SquadFormation squadFormation) =>
        ProductionAdvanceCharacterData.ToList().FindIndex(row => row.SquadFormation == squadFormation);

    /// <summary>Trains the whole squad without waiting, one soldier per frame.</summary>
    public void ProduceNow()
    {
        ProductionInterval = 0;
        Entity.ProductionAdvancedCharacter.ProductionTimer = 0;
        _isProducingNow = true;
    }

    /// <summary>Called when a soldier has been trained.</summary>
    public void Produce()
    {
        if (!_isProducingNow)
            return;

        _productionCount++;
        if (_productionCount < GetMaxUnits)
            return;

        _isProducingNow = false;
        _productionCount = 0;
        ProductionInterval = _startProductionInterval;
    }
}
