namespace Game.Battle;

/// <summary>Shows what a won island has brought.</summary>
public interface IUiVictoryViewPresenter
{
    void Open();
}
