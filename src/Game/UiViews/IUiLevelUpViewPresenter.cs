using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>Celebrates each new level of the player.</summary>
public interface IUiLevelUpViewPresenter : IUiPresenter;
