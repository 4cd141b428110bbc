using Game.Tables;
using Game.Units;
using R3;

namespace Game.Upgrades;

/// <summary>Base class of technologies that improve a stat of all workers of a type.</summary>
public abstract class AUpgradeWorkersBase(string sequenceType, IUpgradeTechnologiesSequenceController research,
    GameData gameData) : AUpgradeBase(sequenceType, research), IUpgradeWorkersXPlusY
{
    private readonly Subject<UpgradeIdValueReactiveData> _onValueAdd = new();

    public Observable<UpgradeIdValueReactiveData> OnValueAdd => _onValueAdd;

    public float GetValue(string characterId) => Research.GetFloatApplyValueYByX(SequenceType, characterId);

    public override void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects) =>
        _onValueAdd.OnNext(new UpgradeIdValueReactiveData(sequenceData.ValueX, sequenceData.GetFloatParseValueY()));

    /// <summary>Returns the data of the worker, without any upgrades.</summary>
    protected CharacterData? GetWorker(TechnoSequencesData sequenceData) =>
        gameData.GetCharacterDataById(sequenceData.ValueX);
}
