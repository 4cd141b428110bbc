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
    IFirebaseDataController store,
    IGameDataController gameDataController,
    IGameDataDao gameDataDao,
    IMissionsController missions,
    IPlayerService playerService,
    SavesFilter filter,
    SaveLoader loader,
    UiDebugAdIndicationViewPresenter indication,
    ICloudDataController cloud,
    IAuthenticationController authentication,
    IModalWindowController modalWindows,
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
            filter.Text = text;
            SearchCopies();
        });
        yield return ConsoleEntry.Switch("Search automatic copies", GameData.IsAutoSaveMissionChangeImportEnable, value =>
        {
            GameData.IsAutoSaveMissionChangeImportEnable = value;
            SearchCopies();
        });

        foreach (var name in BundledSaves.Names)
            yield return new(name, () => loader.ApplySave(BundledSaves.Read(name)));

        yield return ConsoleEntry.Switch("Store a copy with each mission", GameData.IsAutoSaveMissionChangeEnable, value =>
        {
            GameData.IsAutoSaveMissionChangeEnable = value;
            indication.ShowAutoSave(value);
        });

        yield return new("Load the cloud copy", () => Background.Watch(nameof(DebugSavesPage), LoadCloudSave()));
        yield return new("Clear the cloud copy", cloud.ClearCloudSave);
        if (cloud.Session is { } session)
            yield return new($"Rename the cloud account {session.Username}", cloud.UpdateAccountUserName);
        if (cloud.HasCompleteSaveCloudData)
            yield return ConsoleEntry.Fact($"Last cloud copy: {cloud.GetLastSaveCloudData?.UtcTime}");
        yield return ConsoleEntry.Fact($"Conditions for a cloud copy are met: {gameDataController.ConditionSaveCloudData()}");

        yield return CopyEntry("device id", cloud.GetDeviceId());
        if (authentication.StorePlayerProfile is { } profile)
        {
            yield return CopyEntry("id", profile.Id);
            yield return CopyEntry("UserName", profile.Name);
        }
        else
        {
            yield return new("Sign in", authentication.StoreAuthenticate);
        }

        yield return new("Damage the save and quit", () => Quit(gameDataDao.DamageLocalSave));
        yield return new("Remove the save and quit", () => Quit(gameDataDao.Remove));
        foreach (var entry in filter.GetEntries())
            yield return entry;
    }

    private ConsoleEntry CopyEntry(string what, string value) =>
        new($"{what} : {value}", () => loop.Module<Clipboard>().Text = value);

    private async Task LoadCloudSave()
    {
        if (await cloud.LoadCloudData() is { } record)
        {
            cloud.AllowOverwritingCopy();
            loader.ApplySave(record);
        }
        else
        {
            modalWindows.UiNotificationOk("Cloud Save not loading");
        }
    }

    private void Export(string note)
    {
        if (note.Length < MinNoteLength)
        {
            modalWindows.UiNotificationOk("Enter a name with at least two characters first");
            return;
        }

        var mission = missions.CurrentMission is { } current ? $" Mission{current.MissionData.Number}" : "";
        var name = $"{AppVersionService.Text.Replace('.', '_')} Lvl{playerService.Player.Level.CurrentValue}{mission} {note}";
        store.SaveDebug(name, gameDataController.GetCurrentGameDataForSaveOnly(), answer =>
        {
            Log.Info($"Status : {answer.Status}");
            if (answer.IsOk)
                modalWindows.UiNotificationOk("<color=#00FF00>Congratulations</color>\nthe save was successful");
            else
                loader.ShowError(answer);
        });
    }

    private void SearchCopies()
    {
        filter.Clear();
        if (GameData.IsAutoSaveMissionChangeImportEnable)
        {
            store.GetIdAutoSave(ids => filter.Push(ids, id => store.LoadAutoSave(id, loader.ApplySave, loader.ShowError)),
                loader.ShowError);
        }
        else
        {
            store.GetIdDebug(ids => filter.Push(ids, id => store.LoadDebug(id, loader.ApplySave, loader.ShowError)),
                loader.ShowError);
        }
    }

    /// <summary>Blocks saving, since the game would otherwise overwrite the file when it closes.</summary>
    private void Quit(Action change)
    {
        gameDataController.SetBlockSave(true);
        Log.Info(change.Method.Name);
        change();
        loop.Quit();
    }
}
