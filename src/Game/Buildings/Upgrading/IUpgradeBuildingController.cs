namespace Game.Buildings;

/// <summary>Upgrades buildings whose next level is paid for, and plays the animations.</summary>
public interface IUpgradeBuildingController
{
    void ShowUpgradeFx(GameEntity entity, Action? complete);

    /// <param name="showFxCastleExpandAction">Called when the camera has zoomed out.</param>
    void ShowUpgradeFxCastleExpandCamera(GameEntity entity, Action? complete, Action? showFxCastleExpandAction);
}
