using Content.Sounds;
using Engine.Audio;
using Engine.Scenes;

namespace Showcase.Sounds;

public sealed class SoundBoard : Exhibit
{
    private readonly AudioSource _effects = new();
    private readonly AudioSource _music = new() { Loops = true, Volume = 0.6f };

    public override string Group => "Sounds";

    public override void Build(Scene scene) =>
        scene.Add(new SceneObject("Sources") { Components = { _effects, _music } });

    public override IEnumerable<ExhibitStep> Steps()
    {
        yield return new ExhibitStep("Home tune", () => Play(Music.Home));
        yield return new ExhibitStep("Battle tune", () => Play(Music.Battle));
        yield return new ExhibitStep("Silence", _music.Stop);
        foreach (var clip in SoundEffects.All)
            yield return new ExhibitStep(clip.Name, () => _effects.PlayOneShot(clip), 0.2f);
    }

    private void Play(SoundClip clip)
    {
        _music.Clip = clip;
        _music.Play();
    }
}
