using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>While it is there, the world behind it is out of focus.</summary>
public sealed class Foreground : SceneComponent
{
    protected override void OnEnabled() => Loop.Module<WorldFocus>().Add();

    protected override void OnDisabled() => Loop.Module<WorldFocus>().Remove();
}
