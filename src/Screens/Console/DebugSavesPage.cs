/*
 * Brings together the ways to store, find and load a saved game. Loading from any source ends in
 * SaveLoader.ApplySave, and failed requests for stored copies in its ShowError. Searches are
 * asynchronous: SearchCopies empties SavesFilter, the answer fills it, and GetEntries lists its
 * contents last. The entries that damage or remove the local save go through Quit, because saving
 * must be blocked before the file is changed.
 */
using AppVersion;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.UiViews.Console;

/// <summary>
/// Loads and stores saved games: those that come with the game, those that developers have stored by name, and those that
/// are stored automatically with each mission. The input field contains the name of a new copy, or the text to search for.
/// </summary>
public sealed class DebugSavesPage(
    IFirebaseDataController firebaseDataController,
    IGameDataController gameDataController,
    IGameDataDao gameDataDao,
    IMissionsController missionsController,
    IPlayerService playerService,
    SavesFilter savesFilter,
    SaveLoader saveLoader,
    UiDebugAdIndicationViewPresenter debugAdIndication,
    ICloudDataController cloudDataController,
    IAuthenticationController authenticationController,
    IModalWindowController modalWindowController,
    GameLoop loop)
    : IConsolePage
{
    private const int MinNoteLength = 2;

    public string Name => "Saves";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        yield return new("Store a copy", Export);
        yield return new("Search copies", text =>
        {
            // Set before the search, so that the results are filtered by the new text.
            savesFilter.Text = text;
            SearchCopies();
        });
        yield return ConsoleEntry.Switch("Search automatic copies", GameData.IsAutoSaveMissionChangeImportEnable, value =>
        {
            // The flag decides where SearchCopies looks, so it has to change before the new search
            // starts.
            GameData.IsAutoSaveMissionChangeImportEnable = value;
            SearchCopies();
        });

        foreach (var name in BundledSaves.Names)
            yield return new(name, () => saveLoader.ApplySave(BundledSaves.Read(name)));

        // The setting lives in a static member, and the indicator on the screen is updated
        // separately to match it.
        yield return ConsoleEntry.Switch("Store a copy with each mission", GameData.IsAutoSaveMissionChangeEnable, value =>
        {
            GameData.IsAutoSaveMissionChangeEnable = value;
            debugAdIndication.ShowAutoSave(value);
        });

        // The click handler can't await the task, so it is handed to Background.Watch under the
        // name of this page.
        yield return new("Load the cloud copy", () => Background.Watch(nameof(DebugSavesPage), LoadCloudSave()));
        yield return new("Clear the cloud copy", cloudDataController.ClearCloudSave);
        if (cloudDataController.Session is { } session)
            yield return new($"Rename the cloud account {session.Username}", cloudDataController.UpdateAccountUserName);
        if (cloudDataController.HasCompleteSaveCloudData)
            yield return ConsoleEntry.Fact($"Last cloud copy: {cloudDataController.GetLastSaveCloudData?.UtcTime}");
        yield return ConsoleEntry.Fact($"Conditions for a cloud copy are met: {gameDataController.ConditionSaveCloudData()}");

        // Clicking one of these entries copies its value to the clipboard.
        yield return CreateCopyEntry("device id", cloudDataController.GetDeviceId());
        if (authenticationController.StorePlayerProfile is { } profile)
        {
            yield return CreateCopyEntry("id", profile.Id);
            yield return CreateCopyEntry("UserName", profile.Name);
        }
        else
        {
            yield return new("Sign in", authenticationController.StoreAuthenticate);
        }

        // Passed as a method and not called here, so that Quit can block saving first.
        yield return new("Damage the save and quit", () => Quit(gameDataDao.DamageLocalSave));
        yield return new("Remove the save and quit", () => Quit(gameDataDao.Remove));
        // Comes last because the number of results varies; it is empty until a search has been
        // answered.
        foreach (var entry in savesFilter.GetEntries())
            yield return entry;
    }

    private ConsoleEntry CreateCopyEntry(string caption, string value) =>
        new($"{caption} : {value}", () => loop.Module<Clipboard>().Text = value);

    private async Task LoadCloudSave()
    {
        // Without a cloud copy the current game stays as it is, and only a notification appears.
        if (await cloudDataController.LoadCloudData() is { } savedGame)
        {
            // Permission to overwrite is given only once a copy has been loaded, and before it is
            // applied.
            cloudDataController.AllowOverwritingCopy();
            saveLoader.ApplySave(savedGame);
        }
        else
        {
            modalWindowController.UiNotificationOk("Cloud Save not loading");
        }
    }

    private void Export(string note)
    {
        // Checked before anything is sent; a note of one character is refused, one of two is
        // accepted.
        if (note.Length < MinNoteLength)
        {
            modalWindowController.UiNotificationOk("Enter a name with at least two characters first");
            return;
        }

        var mission = missionsController.CurrentMission is { } current ? $" Mission{current.MissionData.Number}" : "";
        // At level 7 in mission 12, the note "boss" gives a name ending in "Lvl7 Mission12 boss".
        // Without a current mission that part is missing. Dots in the version become underscores.
        var name = $"{AppVersionService.Text.Replace('.', '_')} Lvl{playerService.Player.Level.CurrentValue}{mission} {note}";
        // The name and the data are fixed at the click, while the result is reported later, when
        // the answer arrives.
        firebaseDataController.SaveDebug(name, gameDataController.GetCurrentGameDataForSaveOnly(), answer =>
        {
            Log.Info($"Status : {answer.Status}");
            if (answer.IsOk)
                modalWindowController.UiNotificationOk("<color=#00FF00>Congratulations</color>\nthe save was successful");
            else
                saveLoader.ShowError(answer);
        });
    }

    private void SearchCopies()
    {
        // Emptied before the request, so that old results don't remain listed while it runs or
        // after it fails.
        savesFilter.Clear();
        // Both kinds of copies have their own requests, so the ids are stored with the function
        // that loads from the same source. Mixing them would look for an id in the wrong place.
        if (GameData.IsAutoSaveMissionChangeImportEnable)
            firebaseDataController.GetIdAutoSave(ids => savesFilter.Push(ids, LoadAutoSave), saveLoader.ShowError);
        else
            firebaseDataController.GetIdDebug(ids => savesFilter.Push(ids, LoadCopy), saveLoader.ShowError);

        void LoadAutoSave(string id) => firebaseDataController.LoadAutoSave(id, saveLoader.ApplySave, saveLoader.ShowError);

        void LoadCopy(string id) => firebaseDataController.LoadDebug(id, saveLoader.ApplySave, saveLoader.ShowError);
    }

    /// <summary>Blocks saving, since the game would otherwise overwrite the file when it closes.</summary>
    private void Quit(Action changeSave)
    {
        // Has to come before the change. Nothing here lifts the block again, as the game quits
        // right afterwards.
        gameDataController.SetBlockSave(true);
        // Logs which change was chosen. This works because callers pass named methods; a lambda
        // would have no readable name.
        Log.Info(changeSave.Method.Name);
        changeSave();
        loop.Quit();
    }
}
