/*
 * Builds one smoke object per call, with a child emitter for each mark of the mesh named
 * Parts.Smoke; all share the ChimneySmoke settings.
 */
using Content.Models;

namespace Content.Effects;

/// <summary>Smoke from the chimneys of a building.</summary>
public static class Hearth
{
    /// <summary>
    /// At 3.2 particles a second that live 2.2 to 3.1 seconds, a chimney has about 7 to 10 at once.
    /// </summary>
    private static readonly ParticleEffect ChimneySmoke = new()
    {
        Rate = 3.2f,
        Angle = 12,
        Speed = (0.6f, 0.85f),
        Gravity = -0.12f,
        Life = (2.2f, 3.1f),
        Size = (0.34f, 0.5f),
        Growth = 3,
        Colors = [Color.Hex("#FBF8FF").WithAlpha(0.55f), Color.Hex("#E9E3F2").WithAlpha(0.5f)],
        FadeIn = 0.1f,
        FadeOut = 0.55f,
        Softness = 0.55f,
        NeedsVisibleSource = true,
    };

    /// <summary>The smoke of all chimneys. The object is empty if there are none.</summary>
    public static SceneObject Of(Mesh building)
    {
        var smoke = new SceneObject("Smoke");
        foreach (var (name, position) in building.Marks)
        {
            if (name != Parts.Smoke)
                continue;

            // The mark's position becomes a local one, so the returned object has to share the
            // building's origin.
            smoke.Add(new SceneObject("Chimney")
            {
                Transform = { LocalPosition = position },
                Components = { new ParticleEmitter(ChimneySmoke) },
            });
        }

        return smoke;
    }
}
