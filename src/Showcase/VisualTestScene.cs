using Game.Ui;
using Game.World;

namespace Showcase;

/// <summary>
/// Hides the loading screens when an exhibit opens. Some exhibits start the whole game, which only removes them when a level
/// is ready: until then, or for good if another exhibit is opened first, they would cover everything.
/// </summary>
public sealed class VisualTestScene : SceneComponent
{
    protected override void OnStart()
    {
        var stage = Object.Stage;
        foreach (var view in stage.FindAll<UiView>())
        {
            if (view is UiLoadingClouds or UiLoadingView && view.Object.Scene == stage.Persistent)
                view.Hide();
        }
    }
}
