using Game.Ui;
using Game.World;

namespace Game.UiViews;

/// <summary>Puts things on the screen where something of the world is seen.</summary>
public sealed class ScreenPlaces(IGameCameraProvider camera)
{
    public void Put(UiView view, Vector3 worldPosition) =>
        view.Transform.Position = new Vector3(camera.GetScreenPosition(worldPosition), 0);

    /// <summary>Lets a view rise in the world, and fade at the end of its way.</summary>
    public void Rise(UiView view, Vector3 from, float height, float seconds, Action complete) =>
        Rise(view, _ => from, height, seconds, complete);

    /// <param name="from">The place below it, which may wander; gets the part of the way that is over.</param>
    public void Rise(UiView view, Func<float, Vector3> from, float height, float seconds, Action complete)
    {
        Put(view, from(0));
        Change.Value(0f, 1f, seconds, progress => Put(view, from(progress) + new Vector3(0, height * progress, 0)))
            .Eased(Ease.OutCubic).OnComplete(complete).EndWith(view);
    }
}
