/*
 * Deactivates the given objects when this component is enabled and activates them when it is
 * disabled.
 */
using Engine.Scenes;

namespace Content.Theme;

/// <summary>While it is there, the others aren't.</summary>
internal sealed class InPlaceOf(params SceneObject[] others) : SceneComponent
{
    protected override void OnEnabled() => Show(false);

    /// <summary>
    /// Also activates those that were inactive beforehand.
    /// </summary>
    protected override void OnDisabled() => Show(true);

    private void Show(bool value)
    {
        foreach (var other in others)
        {
            if (other.Exists())
                other.Active = value;
        }
    }
}
