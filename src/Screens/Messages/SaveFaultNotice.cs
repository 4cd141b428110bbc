using Engine.Composition;
using Game.Dao;
using Libs.OpenUI.Localization;

namespace Game.UiViews;

/// <summary>Tells the player that his game can't be saved, for as long as that is so.</summary>
public sealed class SaveFaultNotice(UiSaveFaultView view, IGameDataDao gameDataDao,
    ILocalizationProvider localizationProvider) : ITick
{
    private string? _shown;

    public void Tick()
    {
        if (gameDataDao.SaveFault == _shown)
            return;
        _shown = gameDataDao.SaveFault;
        view.Object.Active = _shown is not null;
        if (_shown is not null)
            view.TextFault.Value = localizationProvider.Get("ui_save_fault", _shown);
    }
}
