namespace Game.Upgrades;

/// <summary>What technologies of one kind do, and how that is said.</summary>
public interface ITechnologiesUpgrade
{
    /// <summary>The name of the kind in the tables.</summary>
    string SequenceType { get; }

    /// <summary>The technology may be offered now.</summary>
    bool CanActivate(string sequenceId);

    /// <summary>True if the kind itself knows whether the technology is done; otherwise its levels tell.</summary>
    bool CheckAdditionComplete(string sequenceId, out bool result);

    /// <summary>The description with what the level on offer gives.</summary>
    string GetTemplateValue(TechnoSequencesData sequenceData, string sequenceId, string template);

    /// <summary>
    /// Writes the description, and returns the count that shall run when the level is bought; null if this kind doesn't count.
    /// </summary>
    Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId, string template);

    /// <summary>Makes a level felt that was just learned.</summary>
    /// <param name="disableEffects">Nobody watches: a saved game is being corrected.</param>
    void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects);
}
