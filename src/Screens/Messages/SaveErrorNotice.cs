using Dao;
using Game.Saves;
using Game.Ui;

namespace Game.UiViews;

/// <summary>
/// Tells the player that the game can't be saved, for as long as that is the case. It also tells once if the saved game
/// couldn't be read completely, or if a newer version of the game has written the cloud copy.
/// </summary>
public sealed class SaveErrorNotice(
    UiSaveErrorView view,
    IGameDataDao gameDataDao,
    ICloudDataController cloudDataController,
    DataFolder dataFolder,
    ILocalizationProvider localizationProvider,
    IModalWindowController modalWindowController) : ITick
{
    private string? _shownError;
    private bool _hasReportedLoad;
    private bool _hasReportedCopy;

    public void Tick()
    {
        if (gameDataDao.LoadLoss != LoadLoss.None && !_hasReportedLoad)
        {
            _hasReportedLoad = true;
            var messageKey = gameDataDao.LoadLoss == LoadLoss.All ? "ui_load_fault" : "ui_load_loss";
            modalWindowController.UiNotificationOk(localizationProvider.Get(messageKey, dataFolder.Path));
        }

        if (cloudDataController.IsCopyNewer && !_hasReportedCopy)
        {
            _hasReportedCopy = true;
            modalWindowController.UiNotificationOk(localizationProvider.Get("ui_copy_newer"));
        }

        if (gameDataDao.SaveErrorMessage == _shownError)
            return;

        _shownError = gameDataDao.SaveErrorMessage;
        view.Object.Active = _shownError is not null;
        if (_shownError is not null)
            view.TextError.Value = localizationProvider.Get("ui_save_fault", _shownError);
    }
}
