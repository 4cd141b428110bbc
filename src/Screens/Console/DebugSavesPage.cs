using AppVersion;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Ui;
using Game.World;

namespace Game.UiViews.Console;

/// <summary>
/// Games to go on with: those that were played for this, those that developers keep by name, and those that were kept with
/// each mission. What stands in the field is the note of a new copy, and words that the others must have.
/// </summary>
public sealed class DebugSavesPage(IFirebaseDataController store, IGameDataController gameDataController, IGameDataDao gameDataDao,
    IMissionsController missions, IPlayerService playerService, SavesHistory history, SaveLoader loader,
    UiDebugAdIndicationViewPresenter indication, ICloudDataController cloud, IAuthenticationController authentication,
    IModalWindowController modalWindows, GameLoop loop)
    : IConsolePage
{
    private const int ShortestNote = 2;

    private readonly Dictionary<SaveInfo, Action> _saves = [];
    private string _filter = "";

    public string Name => "Saves";

    public IEnumerable<ConsoleEntry> GetEntries()
    {
        yield return new("Keep this game", Keep);
        yield return new("Find games", Find);
        foreach (var name in PlayedSaves.Names)
            yield return new(name, () => loader.GoOn(PlayedSaves.Read(name)));
        yield return ConsoleEntry.Switch("Each mission keeps one", indication.HasAutoSave, value => indication.HasAutoSave = value);
        yield return new("Go on with the cloud copy", () => _ = LoadCloudSave());
        yield return new($"Clear the cloud copy (written: {cloud.HasCompleteSaveCloudData})", cloud.ClearCloudSave);
        yield return ConsoleEntry.Fact($"A cloud copy can be written: {gameDataController.ConditionSaveCloudData()}");
        yield return new($"Device {cloud.GetDeviceId()}", () => loop.Module<Clipboard>().Text = cloud.GetDeviceId());
        if (authentication.StorePlayerProfile is { } profile)
            yield return new($"Signed in as {profile.Name} {profile.Id}", () => loop.Module<Clipboard>().Text = profile.Id);
        else
            yield return new("Sign in", authentication.StoreAuthenticate);
        yield return new("Damage the save and quit", () => Quit(gameDataDao.DamageLocalSave));
        yield return new("Remove the save and quit", () => Quit(gameDataDao.Remove));
        var last = history.Names.ToList();
        foreach (var (info, load) in _saves.Where(save => save.Key.Has(_filter)).OrderBy(static save => save.Key, SaveInfo.Comparer)
            .OrderBy(save => (uint)last.IndexOf(save.Key.Text)))
        {
            yield return new(info.Text, () =>
            {
                history.Push(info.Text);
                load();
            });
        }
    }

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
            if (answer.IsOk)
                modalWindows.UiNotificationOk("<color=#00FF00>Congratulations</color>\nthe save was successful");
            else
                loader.ShowError(answer);
        });
    }

    private void Find(string filter)
    {
        _filter = filter;
        _saves.Clear();
        store.GetIdDebug(ids => Add(ids, id => store.LoadDebug(id, loader.GoOn, loader.ShowError)), loader.ShowError);
        store.GetIdAutoSave(ids => Add(ids, id => store.LoadAutoSave(id, loader.GoOn, loader.ShowError)), loader.ShowError);
    }

    private void Add(IEnumerable<string> ids, Action<string> load)
    {
        foreach (var id in ids)
            _saves[new SaveInfo(id)] = () => load(id);
    }

    /// <summary>Leaving the game must not write it again.</summary>
    private void Quit(Action change)
    {
        gameDataController.SetBlockSave(true);
        change();
        loop.Quit();
    }
}
