using Content.Theme;
using Content.Units;
using Engine.Drawing;

namespace Content.Screens;

/// <summary>The hero presents what he learns about.</summary>
internal sealed class Lesson : HeroAtWork
{
    /// <summary>Of the thing.</summary>
    private const float Size = 1.45f;

    private const float SmileSeconds = 4;

    public void Begin(Picture? thing)
    {
        Show(thing is ModelPicture icon ? Pictures.Model(icon, Size).Put(1.2f, BesideHim, -0.2f, -icon.Yaw) : null);
        Smile(SmileSeconds);
        Animator.SetTrigger(FigureAnimator.Greet);
    }
}
