using Game.Tables;

namespace Game.World;

/// <summary>Table of the player's levels, with the experience for each, its reward and what it unlocks.</summary>
public sealed class LevelsData : DataContainerBase
{
    private readonly List<int> _xpLevels = [0];

    public List<LevelsConfigScheme> LevelsConfigData { get; } = [];

    /// <summary>The experience needed to complete each level. The index is the level, and level 0 needs none.</summary>
    public IReadOnlyList<int> XpLevels => _xpLevels;

    public override void ApplyData()
    {
        _xpLevels.Clear();
        _xpLevels.Add(0);
        foreach (var row in LevelsConfigData)
        {
            if (Utilities.TryParseInt(row.XPLevels, out var experience))
                _xpLevels.Add(experience);
        }
    }

    /// <summary>Returns the level for an amount of experience, or 0 if that exceeds all levels together.</summary>
    public int GetLevelByExperience(int experience)
    {
        for (var level = 0; level < _xpLevels.Count; level++)
        {
            if (experience < _xpLevels[level])
                return level;

            experience -= _xpLevels[level];
        }

        return 0;
    }

    /// <summary>Returns the experience that is needed within the level before this one.</summary>
    public int GetExperienceForLevel(int level) => level < 1 ? 0 : _xpLevels[Math.Min(level, _xpLevels.Count) - 1];

    /// <summary>Returns the total experience at which this level begins.</summary>
    public int GetTotalExperienceForLevel(int level) =>
        (int)Math.Min(_xpLevels.Take(level).Sum(static experience => (long)experience), int.MaxValue);

    /// <summary>
    /// Whether there is no next level. The last entry of <see cref="XpLevels"/> is the experience that leads to the last level.
    /// </summary>
    public bool IsLastLevel(int level) => level >= _xpLevels.Count;

    /// <summary>Returns what this level unlocks.</summary>
    public List<LevelsConfigScheme> GetDataLevelUpgradesByLevel(int level) =>
        LevelsConfigData.FindAll(row => row.LevelUpgrades == level);

    public bool HasLevelReward(int level, out CurrencyAmount? amount)
    {
        amount = LevelsConfigData.Where(row => row.Level == level && GameData.GetCurrencyData(row.CurrencyID) is not null)
            .Select(row => GameData.DeserializeCurrencyAmount(row.CurrencyID, row.Amount)).FirstOrDefault();
        return amount is not null;
    }
}

public sealed record LevelsConfigScheme
{
    public int Level { get; init; }

    /// <summary>A string, since rows without a number here don't define a level.</summary>
    public string XPLevels { get; init; } = "";

    [Refers(ReferenceKind.Currency)]
    public string CurrencyID { get; init; } = "";

    public int Amount { get; init; }

    /// <summary>The level that unlocks what the icon and the caption show.</summary>
    public int LevelUpgrades { get; init; }

    [Refers(ReferenceKind.Icon)]
    public string Icon { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string CaptionLoc { get; init; } = "";
}
