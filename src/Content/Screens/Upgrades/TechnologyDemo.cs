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

        // The hero holds the axe in his hand, since it would float in the air otherwise.
        var mesh = icon?.Subject.GetInChildren<MeshRenderer>()?.Mesh;
        var isAxe = mesh is not null && mesh == Gear.Axe[0];
        Hold(isAxe ? mesh : null);
        if (icon is null || isAxe)
            Show(null);
        else
            Show(Pictures.Model(icon, Size).Put(1.2f, GroundBesideHero, -0.2f, -icon.Yaw));

        Smile(SmileSeconds);
        Animator.SetTrigger(FigureAnimator.Greet);
    }
}
