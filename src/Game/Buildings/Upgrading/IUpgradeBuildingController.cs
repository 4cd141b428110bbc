namespace Game.Buildings;

/// <summary>Raises buildings whose next level is paid for, and shows it.</summary>
public interface IUpgradeBuildingController
{
    void ShowUpgradeFx(GameEntity entity, Action? complete);

    /// <param name="showFxCastleExpandAction">Called when the camera is there.</param>
    void ShowUpgradeFxCastleExpandCamera(GameEntity entity, Action? complete, Action? showFxCastleExpandAction);
}
