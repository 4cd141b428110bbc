using Game.Tables;

namespace Game.Upgrades;

/// <summary>The technologies from the tables. The dictionaries have the order in which they are shown.</summary>
public interface ITechnologiesDataProvider
{
    IReadOnlyDictionary<string, TechnoTypesData> GetTechnoTypesData();

    /// <summary>Returns the technologies that each level of the castle unlocks.</summary>
    IReadOnlyDictionary<string, TechnoUnlockOrderData[]> GetTechnoUnlockOrderData();

    /// <summary>Returns how a technology is shown, or null if no level of the castle unlocks it.</summary>
    TechnoUnlockOrderData? GetTechnoUnlockOrderData(string idSequence);

    IReadOnlyDictionary<string, TechnoSequencesData[]> GetTechnoSequencesData();

    /// <summary>Returns the last level if there is no such level.</summary>
    TechnoSequencesData GetTechnoSequencesDataById(string key, int level);
}

public sealed class TechnologiesDataProvider(GameData gameData) : ITechnologiesDataProvider
{
    private readonly TechnoData _data = gameData.GetDataBase<TechnologiesData>().TechnoData;

    public IReadOnlyDictionary<string, TechnoTypesData> GetTechnoTypesData() => _data.TechnoTypesData;

    public IReadOnlyDictionary<string, TechnoUnlockOrderData[]> GetTechnoUnlockOrderData() =>
        _data.TechnoUnlockOrderData;

    public TechnoUnlockOrderData? GetTechnoUnlockOrderData(string idSequence) =>
        _data.TechnoUnlockOrderData.Values.SelectMany(static block => block)
            .FirstOrDefault(entry => entry.Type == idSequence);

    public IReadOnlyDictionary<string, TechnoSequencesData[]> GetTechnoSequencesData() => _data.TechnoSequencesData;

    public TechnoSequencesData GetTechnoSequencesDataById(string key, int level)
    {
        var levels = _data.TechnoSequencesData[key];
        return levels[Math.Min(level, levels.Length - 1)];
    }
}
