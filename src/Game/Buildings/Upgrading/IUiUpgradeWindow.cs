namespace Game.Buildings;

/// <summary>A window that sells the next level of a building. It is open while the hero stands in the upgrade zone.</summary>
public interface IUiUpgradeWindow
{
    /// <param name="hasUpgradeBeforeOpen">Whether the window is opened again after an upgrade.</param>
    void Open(GameEntity entity, bool hasUpgradeBeforeOpen);

    void Close();
}

/// <summary>The upgrade window of all buildings but barracks.</summary>
public interface IUiButtonsUpgradeViewPresenter : IUiUpgradeWindow;

/// <summary>The upgrade window of barracks, which also shows the squad.</summary>
public interface IUiBarracksUpgradeViewPresenter : IUiUpgradeWindow;
