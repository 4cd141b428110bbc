namespace Game.Ui;

/// <summary>Shows a window when the player has reached a new level.</summary>
public interface IUiLevelUpViewPresenter : IUiPresenter;
