namespace Game.Buildings;

/// <summary>Sells the next level of a building while the hero stands in its upgrade zone.</summary>
public interface IUiUpgradeWindow
{
    /// <param name="hasUpgradeBeforeOpen">The window comes back after an upgrade.</param>
    void Open(GameEntity entity, bool hasUpgradeBeforeOpen);

    void Close();
}

/// <summary>The card of a building.</summary>
public interface IUiButtonsUpgradeViewPresenter : IUiUpgradeWindow;

/// <summary>A barracks with its squad.</summary>
public interface IUiBarracksUpgradeViewPresenter : IUiUpgradeWindow;
