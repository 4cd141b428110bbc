using Content.Models;
using Content.Theme;
using Content.Units;

namespace Content.Screens;

/// <summary>The hero presents what he learns about.</summary>
internal sealed class Lesson : HeroAtWork
{
    /// <summary>Of the thing.</summary>
    private const float Size = 1.45f;

    private const float SmileSeconds = 4;

    public void Begin(Picture? thing)
    {
        var icon = thing as ModelPicture;
        // On its own a tool would hang in the air.
        var tool = icon?.Subject.GetInChildren<MeshRenderer>()?.Mesh is { } mesh && mesh == Gear.Axe[0] ? mesh : null;
        Hold(tool);
        Show(icon is null || tool is not null ? null : Pictures.Model(icon, Size).Put(1.2f, BesideHim, -0.2f, -icon.Yaw));
        Smile(SmileSeconds);
        Animator.SetTrigger(FigureAnimator.Greet);
    }
}
