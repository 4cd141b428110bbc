using Content.Sounds;
using Game.Units;
using Zindle.Vfx;

namespace Content.Moments;

/// <summary>
/// A timeline of what happens in a moment: animations, effects, sounds and camera shakes. It ends early if its owner does.
/// <code>
/// new Moment(house)
///     .At(0).Play(scaffold, ObjectClips.Shake).Sound("ScaffoldShakes")
///     .At(0.4).Show(MomentEffects.Burst, position).Quake(0.1f)
///     .In(0.2).Play(roof, ObjectClips.DropIn);
/// </code>
/// </summary>
public sealed class Moment(SceneObject owner)
{
    private readonly SceneObject _owner = owner;
    private readonly Sequence _sequence = new Sequence().EndWith(owner);

    /// <summary>Seconds from the start at which the next actions happen.</summary>
    public double Now { get; private set; }

    public Moment At(double seconds)
    {
        Now = seconds;
        return this;
    }

    /// <summary>Continues this many seconds after the previous actions.</summary>
    public Moment In(double seconds) => At(Now + seconds);

    public Moment Call(Action action)
    {
        _sequence.CallAt(Now, action);
        return this;
    }

    public Moment Play(SceneObject sceneObject, Clip clip) => Call(() => sceneObject.Play(clip));

    /// <summary>Plays the clip and hides the object afterwards.</summary>
    public Moment Dismiss(SceneObject sceneObject, Clip clip) =>
        Call(() => sceneObject.Play(clip, () => sceneObject.Active = false));

    public Moment Show(Template<VfxObject> effect, Vector3 position, float size = 1) =>
        Call(() => effect.Show(position, size));

    public Moment Sound(string name) => Call(() => _owner.PlaySound(name));

    /// <inheritdoc cref="SoundClips.Note"/>
    public Moment Note(string series, int step) => Sound(SoundClips.Note(series, step));

    /// <param name="strength">Initial amplitude of the camera shake, in world units.</param>
    public Moment Quake(float strength, float seconds = 0.3f) => Call(() => _owner.ShakeCamera(strength, seconds));

    /// <summary>Lets people react, one shortly after the other.</summary>
    /// <param name="trigger">One of the <see cref="UnitAnimations"/>.</param>
    public Moment React(IReadOnlyList<SceneObject> people, string trigger, double spacing = 0.06)
    {
        for (var i = 0; i < people.Count; i++)
        {
            var person = people[i];
            _sequence.CallAt(Now + i * spacing, () => person.Get<StateAnimator>()?.SetTrigger(trigger));
        }

        return this;
    }
}
