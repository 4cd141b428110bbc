/*
 * Adds up the learned levels into a speed bonus that can be read at any time, and announces the
 * increase when a level is applied.
 */
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Upgrades;

/// <summary>Increases the hero's speed.</summary>
[Kind("Characterspeed_plus_X", ReferenceKind.CommaNumber)]
public sealed class UpgradeCharacterSpeedPlusX(string sequenceType, IUpgradeTechnologiesSequenceController research,
    ICharactersController charactersController)
    : AUpgradeBase(sequenceType, research), IUpgradeCharacterSpeedPlusX
{
    private readonly Subject<float> _onValueAdd = new();

    public Observable<float> OnValueAdd => _onValueAdd;

    public float GetValue() => Research.GetApplyValueXBySequenceType(SequenceType);

    /// <summary>
    /// The percentage needs the hero's own speed as its base, so the template stays unfilled while
    /// there is no hero.
    /// </summary>
    public override string GetTemplateValue(TechnoSequencesData sequenceData, string sequenceId, string template) =>
        charactersController.PlayerMain is { } hero
            ? FillPercent(template, sequenceId, hero.Kind.SpeedMove, GetValue(), sequenceData.GetFloatParseValueX())
            : template;

    /// <summary>
    /// Sends this level's increase, not the total that GetValue returns.
    /// </summary>
    public override void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects) =>
        _onValueAdd.OnNext(sequenceData.GetFloatParseValueX());
}
