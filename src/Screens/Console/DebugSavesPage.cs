using Engine.Logging;
using Engine.Net;
using Game.Dao;
using Game.Dto;
using Game.Services.Online;
using ProjectContext;

namespace Game.UiViews.Console;

/// <summary>
/// Copies of saved games: those that developers keep by name, those that players have sent, and those that were kept with
/// each mission. What stands in the field is the name of a new copy, and filters the others.
/// </summary>
public sealed class DebugSavesPage(IFirebaseDataController store, IGameDataController gameDataController,
    IGameDataLoadController gameDataLoadController, ISceneController sceneController) : IConsolePage
{
    private readonly List<(string Id, Action<string> Load)> _saves = [];
    private string _filter = "";

    public string Name => "Saves";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        yield return new("Keep this game", Keep);
        yield return new("Find copies", Find);
        foreach (var (id, load) in _saves)
        {
            if (id.Contains(_filter, StringComparison.OrdinalIgnoreCase))
                yield return new(id, () => load(id));
        }
    }

    private void Keep(string name)
    {
        if (name.Length > 0)
            store.SaveDebug(name, gameDataController.GetCurrentGameDataForSaveOnly(), Tell);
    }

    private void Find(string filter)
    {
        _filter = filter;
        _saves.Clear();
        store.GetIdDebug(ids => Add(ids, id => store.LoadDebug(id, GoOn, Tell)), Tell);
        store.GetIdSupport(ids => Add(ids, id => store.LoadSupport(id, GoOn, Tell)), Tell);
        store.GetIdAutoSave(ids => Add(ids, id => store.LoadAutoSave(id, GoOn, Tell)), Tell);
    }

    private void Add(IEnumerable<string> ids, Action<string> load) =>
        _saves.AddRange(ids.Order(StringComparer.Ordinal).Select(id => (id, load)));

    private void GoOn(GameDataVo record)
    {
        gameDataLoadController.SetCloudSave(record);
        sceneController.LoadGameLevel();
    }

    private static void Tell(HttpAnswer answer) =>
        Log.Info($"[{nameof(DebugSavesPage)}] {answer.Status} {answer.Error}");
}
