using Content.Models;
using Content.Theme;
using Content.Units;

namespace Content.Screens;

/// <summary>The hero presents a technology.</summary>
internal sealed class TechnologyDemo : HeroDemo
{
    /// <summary>Size of the object, in world units.</summary>
    private const float Size = 1.45f;

    private const float SmileSeconds = 4;

    public void Begin(Picture? picture)
    {
        var icon = picture as ModelPicture;

        // The hero holds tools in his hand, since they would float in the air otherwise.
        var mesh = icon?.Subject.GetInChildren<MeshRenderer>()?.Mesh;
        var tool = mesh is not null && mesh == Gear.Axe[0] ? mesh : null;
        Hold(tool);
        Show(icon is null || tool is not null ? null : Pictures.Model(icon, Size).Put(1.2f, BesideHim, -0.2f, -icon.Yaw));
        Smile(SmileSeconds);
        Animator.SetTrigger(FigureAnimator.Greet);
    }
}
