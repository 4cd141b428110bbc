/*
 * Searches the support saves by device id and turns each hit into a button that loads it. Search
 * asks the data controller for the ids, and its callbacks later fill the list and the status text.
 * Nothing redraws the page directly: the new state appears when GetEntries is called next.
 */
using Game.Online;
using Game.Ui;

namespace Game.UiViews.Console;

/// <summary>Loads saved games that players have sent to the support. The input field contains their device id.</summary>
public sealed class DebugSupportPage(IFirebaseDataController firebaseDataController, SaveLoader saveLoader,
    IModalWindowController modalWindowController)
    : IConsolePage
{
    private IReadOnlyList<SupportSave> _foundSaves = [];
    private string _status = "";

    public string Name => "Support";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        yield return new("Search saved games of this device", Search);
        if (_status.Length > 0)
            yield return ConsoleEntry.Fact(_status);
        foreach (var save in _foundSaves)
            yield return new(save.Caption, () => Load(save));
    }

    private void Load(SupportSave save) =>
        firebaseDataController.LoadSupport(save.Id, saveLoader.ApplySave, saveLoader.ShowError);

    private void Search(string deviceId)
    {
        _foundSaves = [];
        _status = "";
        // An empty text is contained in every id, so without this check the search would list all
        // saves.
        if (deviceId.Length == 0)
        {
            modalWindowController.UiNotificationOk("Need assign device id");
            return;
        }

        _status = "Loading...";
        firebaseDataController.GetIdSupport(ids =>
        {
            // Read returns null for ids of another format, and OfType drops these. The newest save
            // comes first.
            _foundSaves =
            [
                .. ids.Select(SupportSave.Read).OfType<SupportSave>()
                    .Where(save => save.Id.Contains(deviceId, StringComparison.OrdinalIgnoreCase))
                    .OrderByDescending(static save => save.Time),
            ];
            var result = _foundSaves.Count > 0 ? "Found" : "Not found";
            // The second count covers all received ids, including those that couldn't be read or
            // belong to other devices.
            _status = $"{result}!\nsaves count :{_foundSaves.Count}\nall count : {ids.Count}";
        }, answer =>
        {
            _status = $"Error StatusCode = {answer.Status}";
            saveLoader.ShowError(answer);
        });
    }
}
