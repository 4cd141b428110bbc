namespace Game.UiViews;

/// <summary>The card of a building whose upgrade zone the hero stands in.</summary>
public interface IUiButtonsUpgradeViewPresenter
{
    /// <param name="hasUpgradeBeforeOpen">The card comes back after an upgrade.</param>
    void Open(GameEntity entity, bool hasUpgradeBeforeOpen);

    void Close();
}
