namespace Game.Units;

/// <summary>Indicators above units and objects, such as health bars, damage numbers and missing tools.</summary>
public interface IUiCharactersIndicatorViewPresenter
{
    /// <summary>Shows that the hero can't carry any more.</summary>
    void ShowMaxStackIndicator(Transform target);

    void HideMaxStackIndicator();

    /// <summary>Adds a health bar to a building.</summary>
    void AddBuildingIndicator(GameEntity entity);

    void RemoveBuildingIndicator(GameEntity entity);

    /// <summary>Shows or hides the rings that tell when a resource has grown again.</summary>
    void ShowCollectRepairIndicators(bool areVisible);

    void Hide();

    void Show();
}
