namespace Game.Upgrades;

/// <summary>Effect and description of a type of technologies.</summary>
public interface ITechnologiesUpgrade
{
    /// <summary>Name of the type in the tables.</summary>
    string SequenceType { get; }

    /// <summary>
    /// Whether the technology can be offered now. Types whose level depends on a building also update the level.
    /// </summary>
    bool CanActivate(string sequenceId);

    /// <summary>
    /// Returns true if the type determines itself whether the technology is complete. Otherwise that depends on its levels.
    /// </summary>
    bool CheckAdditionComplete(string sequenceId, out bool result);

    /// <summary>Returns the description, with the value of the offered level.</summary>
    string GetTemplateValue(TechnoSequencesData sequenceData, string sequenceId, string template);

    /// <summary>
    /// Shows the description, and returns the counting animation that is played when the level is bought. Null if this type
    /// has none.
    /// </summary>
    Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId, string template);

    /// <summary>Applies a level that was just learned.</summary>
    /// <param name="disableEffects">Whether a saved game is being corrected, so that there are no visual effects.</param>
    void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects);
}
