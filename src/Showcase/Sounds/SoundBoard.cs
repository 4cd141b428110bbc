/*
 * Shows a golden bell and offers a step for each tune and each sound clip. Both audio sources are
 * components of the bell's object, which Build adds to the scene. The tunes share the looping
 * source, so a new one takes the place of the last, while the clips go through the other source
 * and leave the music alone.
 */
using Content.Models;
using Content.Sounds;

namespace Showcase.Sounds;

public sealed class SoundBoard : Exhibit
{
    private static readonly Mesh Bell = new Shape
    {
        Shapes.Lathe(16, (0.62f, 0.2f), (0.66f, 0.28f), (0.5f, 0.5f), (0.4f, 0.95f), (0.24f, 1.2f), (0, 1.26f))
            .Smooth(40).Paint(Palette.Gold.Shade(0.8f), Palette.Gold),
        Shapes.Ball(0.14f).Up(0.16f).Paint(Palette.DarkWood),
        Shapes.Ball(0.12f).Up(1.32f).Paint(Palette.Gold),
    }.ToMesh("Bell");

    private readonly AudioSource _effects = new();
    private readonly AudioSource _music = new() { Loops = true, Volume = 0.6f };

    public override string Group => "Sounds";

    public override void Build(Scene scene)
    {
        Showroom.Furnish(scene, 3, 0.8f);
        scene.Add(new SceneObject("Bell") { Components = { new MeshRenderer(Bell), _effects, _music } });
    }

    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Home tune", () => Play(Music.Home));
        yield return new ExhibitStep("Battle tune", () => Play(Music.Battle));
        yield return new ExhibitStep("Silence", _music.Stop);
        // The loop variable is a new one in each pass, so each step keeps its own clip.
        foreach (var clip in SoundClips.All)
            yield return new ExhibitStep(clip.Name, () => _effects.PlayOneShot(clip), 0.2f);
    }

    private void Play(SoundClip clip)
    {
        _music.Clip = clip;
        _music.Play();
    }
}
