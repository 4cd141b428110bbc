using Content.Sounds;
using Zindle.Vfx;

namespace Content.Moments;

/// <summary>
/// The score of a moment: what is done, seen, heard and felt, and when. It ends early with its owner.
/// <code>
/// new Moment(house)
///     .At(0).Do(scaffold, Verbs.Shake).Sound("Creak")
///     .At(0.4).Show(MomentEffects.Burst, place).Quake(0.1f)
///     .In(0.2).Do(roof, Verbs.DropIn);
/// </code>
/// </summary>
public sealed class Moment(SceneObject owner)
{
    private readonly SceneObject _owner = owner;
    private readonly Sequence _beats = new Sequence().EndWith(owner);

    /// <summary>Seconds from the start to the beat that is being written.</summary>
    public double Now { get; private set; }

    public Moment At(double seconds)
    {
        Now = seconds;
        return this;
    }

    /// <summary>So many seconds after the beat before.</summary>
    public Moment In(double seconds) => At(Now + seconds);

    public Moment Call(Action act)
    {
        _beats.CallAt(Now, act);
        return this;
    }

    public Moment Do(SceneObject thing, Clip verb) => Call(() => thing.Do(verb));

    /// <summary>The last that is seen of the thing.</summary>
    public Moment Dismiss(SceneObject thing, Clip verb) => Call(() => thing.Do(verb, () => thing.Active = false));

    public Moment Show(Template<VfxObject> effect, Vector3 place, float size = 1) =>
        Call(() => effect.Show(place, size));

    public Moment Sound(string name) => Call(() => _owner.Sound(name));

    /// <inheritdoc cref="SoundEffects.Note"/>
    public Moment Note(string row, int step) => Sound(SoundEffects.Note(row, step));

    /// <param name="strength">Units by which the picture jumps at first.</param>
    public Moment Quake(float strength, float seconds = 0.3f) => Call(() => _owner.Quake(strength, seconds));

    /// <summary>Everybody shows what he thinks of it, one a little after the other.</summary>
    /// <param name="trigger">Of the clips of people: "startle", "marvel", "victory".</param>
    public Moment React(IReadOnlyList<SceneObject> people, string trigger, double spacing = 0.06)
    {
        for (var i = 0; i < people.Count; i++)
        {
            var one = people[i];
            _beats.CallAt(Now + i * spacing, () => one.Get<StateAnimator>()?.SetTrigger(trigger));
        }

        return this;
    }
}
