using Game.Ui;
using Game.World;

namespace Game.UiViews;

/// <summary>Positions views on the screen over points in the level.</summary>
public sealed class WorldToScreenPlacer(IGameCameraProvider gameCameraProvider)
{
    public void Put(UiView view, Vector3 worldPosition) =>
        view.Transform.Position = new Vector3(gameCameraProvider.GetScreenPosition(worldPosition), 0);

    /// <summary>Moves a view upwards from a point in the level.</summary>
    /// <param name="height">Distance that the view rises, in world units.</param>
    public void Rise(UiView view, Vector3 startPosition, float height, float seconds, Action complete) =>
        Rise(view, _ => startPosition, height, seconds, complete);

    /// <param name="getStartPosition">
    /// Returns the starting point, which can move. Gets the progress of the movement, from 0 to 1.
    /// </param>
    public void Rise(UiView view, Func<float, Vector3> getStartPosition, float height, float seconds, Action complete)
    {
        Put(view, getStartPosition(0));
        Change.Value(0f, 1f, seconds, progress => Put(view, getStartPosition(progress) + new Vector3(0, height * progress, 0)))
            .Eased(Ease.OutCubic).OnComplete(complete).EndWith(view);
    }
}
