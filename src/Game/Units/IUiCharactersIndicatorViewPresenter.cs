namespace Game.Units;

/// <summary>What floats over units and things: health, damage, and what is missing.</summary>
public interface IUiCharactersIndicatorViewPresenter
{
    /// <summary>The hero's back is full.</summary>
    void ShowMaxStackIndicator(Transform target);

    void HideMaxStackIndicator();

    /// <summary>Shows how much of it still stands.</summary>
    void AddBuildingIndicator(GameEntity entity);

    void RemoveBuildingIndicator(GameEntity entity);

    /// <summary>The rings that show when something has grown again.</summary>
    void ShowCollectRepairIndicators(bool value);

    void Hide();

    void Show();
}
