namespace Game.Ui;

/// <summary>Celebrates each new level of the player.</summary>
public interface IUiLevelUpViewPresenter : IUiPresenter;
