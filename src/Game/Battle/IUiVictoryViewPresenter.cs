namespace Game.Battle;

/// <summary>Window with the rewards for a captured island.</summary>
public interface IUiVictoryViewPresenter
{
    void Open();
}
