using Game.Saves;

namespace Game.Online;

/// <summary>Two saved games side by side, of which the player keeps one. It closes only by his choice.</summary>
public interface IUiChooseSaveViewPresenter
{
    void Open(GameDataVo dataCurrent, GameDataVo dataAlternative, Action handlerCurrent, Action handlerAlternative);
}
