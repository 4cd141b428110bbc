using AppVersion;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.UiViews.Console;

/// <summary>
/// Games to go on with: those that were played for this, those that developers keep by name, and those that were kept with
/// each mission. What stands in the field is the note of a new copy, or what the names of those to be found contain.
/// </summary>
public sealed class DebugSavesPage(IFirebaseDataController store, IGameDataController gameDataController, IGameDataDao gameDataDao,
    IMissionsController missions, IPlayerService playerService, SavesFilter filter, SaveLoader loader,
    UiDebugAdIndicationViewPresenter indication, ICloudDataController cloud, IAuthenticationController authentication,
    IModalWindowController modalWindows, GameLoop loop)
    : IConsolePage
{
    private const int ShortestNote = 2;

    public string Name => "Saves";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        yield return new("Keep this game", Keep);
        yield return new("Find games", text =>
        {
            filter.Text = text;
            Find();
        });
        yield return ConsoleEntry.Switch("Find those of missions", GameData.IsAutoSaveMissionChangeImportEnable, value =>
        {
            GameData.IsAutoSaveMissionChangeImportEnable = value;
            Find();
        });
        foreach (var name in PlayedSaves.Names)
            yield return new(name, () => loader.GoOn(PlayedSaves.Read(name)));
        yield return ConsoleEntry.Switch("Each mission keeps one", indication.HasAutoSave, value => indication.HasAutoSave = value);
        yield return new("Go on with the cloud copy", () => _ = LoadCloudSave());
        yield return new("Clear the cloud copy", cloud.ClearCloudSave);
        if (cloud.HasCompleteSaveCloudData)
            yield return ConsoleEntry.Fact($"The cloud copy is of {cloud.GetLastSaveCloudData?.UtcTime}");
        yield return ConsoleEntry.Fact($"A cloud copy can be written: {gameDataController.ConditionSaveCloudData()}");
        yield return Copied("device id", cloud.GetDeviceId());
        if (authentication.StorePlayerProfile is { } profile)
        {
            yield return Copied("id", profile.Id);
            yield return Copied("UserName", profile.Name);
        }
        else
            yield return new("Sign in", authentication.StoreAuthenticate);
        yield return new("Damage the save and quit", () => Quit(gameDataDao.DamageLocalSave));
        yield return new("Remove the save and quit", () => Quit(gameDataDao.Remove));
        foreach (var entry in filter.GetEntries())
            yield return entry;
    }

    private ConsoleEntry Copied(string what, string value) =>
        new($"{what} : {value}", () => loop.Module<Clipboard>().Text = value);

    private async Task LoadCloudSave()
    {
        if (await cloud.LoadCloudData() is { } record)
        {
            cloud.ReplaceCopy();
            loader.GoOn(record);
        }
        else
            modalWindows.UiNotificationOk("Cloud Save not loading");
    }

    private void Keep(string note)
    {
        if (note.Length < ShortestNote)
        {
            modalWindows.UiNotificationOk("Write a note into the field first");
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

    private void Find()
    {
        filter.Clear();
        if (GameData.IsAutoSaveMissionChangeImportEnable)
            store.GetIdAutoSave(ids => filter.Push(ids, id => store.LoadAutoSave(id, loader.GoOn, loader.ShowError)), loader.ShowError);
        else
            store.GetIdDebug(ids => filter.Push(ids, id => store.LoadDebug(id, loader.GoOn, loader.ShowError)), loader.ShowError);
    }

    /// <summary>Leaving the game must not write it again.</summary>
    private void Quit(Action change)
    {
        gameDataController.SetBlockSave(true);
        change();
        loop.Quit();
    }
}
