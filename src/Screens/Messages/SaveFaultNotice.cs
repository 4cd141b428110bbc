using Dao;
using Game.Online;
using Game.Saves;
using Game.Ui;

namespace Game.UiViews;

/// <summary>
/// Tells the player that his game can't be saved, for as long as that is so, and once that it couldn't be read, or not all of
/// it, or that a newer game than this one has written his copy.
/// </summary>
public sealed class SaveFaultNotice(UiSaveFaultView view, IGameDataDao gameDataDao, ICloudDataController cloud,
    DataFolder folder, ILocalizationProvider localizationProvider, IModalWindowController modalWindows) : ITick
{
    private string? _shown;
    private bool _hasToldOfLoad;
    private bool _hasToldOfCopy;

    public void Tick()
    {
        if (gameDataDao.LoadLoss != LoadLoss.None && !_hasToldOfLoad)
        {
            _hasToldOfLoad = true;
            modalWindows.UiNotificationOk(localizationProvider.Get(
                gameDataDao.LoadLoss == LoadLoss.All ? "ui_load_fault" : "ui_load_loss", folder.Path));
        }

        if (cloud.IsCopyNewer && !_hasToldOfCopy)
        {
            _hasToldOfCopy = true;
            modalWindows.UiNotificationOk(localizationProvider.Get("ui_copy_newer"));
        }

        if (gameDataDao.SaveFault == _shown)
            return;
        _shown = gameDataDao.SaveFault;
        view.Object.Active = _shown is not null;
        if (_shown is not null)
            view.TextFault.Value = localizationProvider.Get("ui_save_fault", _shown);
    }
}
