using Game.Tables;

namespace Game.Upgrades;

/// <summary>The technologies as the tables have them. The order of the maps is the order on the screen.</summary>
public interface ITechnologiesDataProvider
{
    IReadOnlyDictionary<string, TechnoTypesData> GetTechnoTypesData();

    /// <summary>What each level of the castle opens.</summary>
    IReadOnlyDictionary<string, TechnoUnlockOrderData[]> GetTechnoUnlockOrderData();

    /// <summary>How this technology is shown; null if no level of the castle opens it.</summary>
    TechnoUnlockOrderData? GetTechnoUnlockOrderData(string idSequence);

    IReadOnlyDictionary<string, TechnoSequencesData[]> GetTechnoSequencesData();

    /// <summary>The last level for those beyond it.</summary>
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
