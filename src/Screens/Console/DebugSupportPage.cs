using Game.Online;
using Game.Ui;

namespace Game.UiViews.Console;

/// <summary>Loads saved games that players have sent to the support. The input field contains their device id.</summary>
public sealed class DebugSupportPage(IFirebaseDataController store, SaveLoader loader,
    IModalWindowController modalWindows)
    : IConsolePage
{
    private IReadOnlyList<SupportSave> _found = [];
    private string _status = "";

    public string Name => "Support";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        yield return new("Search saved games of this device", Find);
        if (_status.Length > 0)
            yield return ConsoleEntry.Fact(_status);
        foreach (var save in _found)
            yield return new(save.Caption, () => store.LoadSupport(save.Id, loader.ApplySave, loader.ShowError));
    }

    private void Find(string deviceId)
    {
        _found = [];
        _status = "";
        if (deviceId.Length == 0)
        {
            modalWindows.UiNotificationOk("Need assign device id");
            return;
        }

        _status = "Loading...";
        store.GetIdSupport(ids =>
        {
            _found =
            [
                .. ids.Select(SupportSave.Read).OfType<SupportSave>()
                    .Where(save => save.Id.Contains(deviceId, StringComparison.OrdinalIgnoreCase))
                    .OrderByDescending(static save => save.Time),
            ];
            _status = $"{(_found.Count > 0 ? "Found" : "Not found")}!\nsaves count :{_found.Count}\nall count : {ids.Count}";
        }, answer =>
        {
            _status = $"Error StatusCode = {answer.Status}";
            loader.ShowError(answer);
        });
    }
}
