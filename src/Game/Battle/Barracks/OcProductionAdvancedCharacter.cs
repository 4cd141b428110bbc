using Game.Buildings;
using Game.Units;
using R3;

namespace Game.Battle;

/// <summary>A barracks: its level says whom it trains, and how many.</summary>
public class OcProductionAdvancedCharacter : OcProductionBase
{
    private float _startProductionInterval;
    private bool _hasProduceNow;
    private int _productionCount;

    public OcProductionAdvancedCharacter() => AutoProduction = true;

    public IReadOnlyList<ProductionAdvanceCharacterData> ProductionAdvanceCharacterData { get; init; } = [];

    /// <summary>Marks where the squad will stand, with a lock as long as it can't.</summary>
    public SceneObject? LockFormationSceneObject { get; init; }

    /// <summary>None before the barracks stands.</summary>
    public ProductionAdvanceCharacterData? GetCurrentProductionAdvancedCharacterData =>
        ProductionAdvanceCharacterData.OfLevel(Entity.BuildingView.BuildingView.Level);

    /// <summary>None if nothing gets better with the next level.</summary>
    public ProductionAdvanceCharacterData? NextSquad =>
        ProductionAdvanceCharacterData.OfLevel(Entity.BuildingView.BuildingView.Level + 1) is { } next
            && next != GetCurrentProductionAdvancedCharacterData ? next : null;

    public Template<CharacterView>? Character => GetCurrentProductionAdvancedCharacterData?.Character;

    public override int GetMaxUnits => GetCurrentProductionAdvancedCharacterData?.MaxUnits ?? 0;

    public int StarsCount => GetCurrentProductionAdvancedCharacterData?.StarsCount ?? 0;

    public override void Init()
    {
        _startProductionInterval = ProductionInterval;
        if (CanvasProgressBar is { } bar)
            bar.Object.Active = false;
        Entity.AddProductionAdvancedCharacter(this, newQueueProduction: 0, newCanProduce: false,
            newIsInProduceProcess: false, newProductionTimer: 0);
        Get<BuildingView>()?.OnBuild.Subscribe(_ => ProduceNow()).AddTo(Disposable);
    }

    public SquadFormation? GetSquadFormation() => GetCurrentProductionAdvancedCharacterData?.SquadFormation;

    public SquadFormation GetSquadFormationByIndex(int squadIndex) =>
        ProductionAdvanceCharacterData[squadIndex].SquadFormation;

    public int GetSquadFormationIndex(SquadFormation squadFormation) =>
        ProductionAdvanceCharacterData.ToList().FindIndex(row => row.SquadFormation == squadFormation);

    /// <summary>Fills the squad without a wait, one soldier a frame.</summary>
    public void ProduceNow()
    {
        ProductionInterval = 0;
        Entity.ProductionAdvancedCharacter.ProductionTimer = 0;
        _hasProduceNow = true;
    }

    /// <summary>One more is there.</summary>
    public void Produce()
    {
        if (!_hasProduceNow || ++_productionCount < GetMaxUnits)
            return;
        _hasProduceNow = false;
        _productionCount = 0;
        ProductionInterval = _startProductionInterval;
    }
}
