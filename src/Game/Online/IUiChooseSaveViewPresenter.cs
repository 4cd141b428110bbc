using Game.Saves;

namespace Game.Online;

/// <summary>
/// Shows two saved games side by side and lets the player choose which one to keep. There is no other way to close it.
/// </summary>
public interface IUiChooseSaveViewPresenter
{
    void Open(GameDataVo dataCurrent, GameDataVo dataAlternative, Action handlerCurrent, Action handlerAlternative);
}
