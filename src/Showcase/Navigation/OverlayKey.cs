/*
 * Toggles the overlay once per press, because only the change from up to down counts, not holding
 * the key.
 */
namespace Showcase.Navigation;

/// <summary>Shows and hides the overlay with F3.</summary>
internal sealed class OverlayKey(SceneObject overlay) : SceneComponent
{
    private bool _wasDown;

    protected override void OnUpdate()
    {
        var isDown = Loop.Module<InputDevices>().Now.KeysDown.Contains(Key.F3);
        if (isDown && !_wasDown)
            overlay.Active = !overlay.Active;
        _wasDown = isDown;
    }
}
