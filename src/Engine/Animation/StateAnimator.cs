using System.Collections;
using Engine.Cameras;
using Engine.Logging;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>
/// Animates a body. The game sets values and triggers, and the states define which clips they start:
/// <code>
/// new StateAnimator
/// {
///     new AnimatorLayer("Body")
///     {
///         new("idle", Clips.Idle) { Triggers = ["attackStop"] },
///         new("walk", Clips.Walk) { While = Condition.Above("Speed", 0.05f), SpeedBy = "Speed" },
///         new("attack", Clips.Strike),
///         new("death", Clips.Fall) { While = "IsDead" },
///     },
/// }
/// </code>
/// </summary>
public sealed class StateAnimator : SceneComponent, IAnimated, IEnumerable<AnimatorLayer>
{
    private readonly List<AnimatorLayer> _layers = [];
    private readonly Dictionary<string, float> _values = [];
    private readonly List<string> _triggers = [];
    private readonly List<ClipEvent> _dueEvents = [];
    private Rig? _rig;
    private Pose[] _bodyPoses = [];
    private bool _isCulled;

    /// <summary>Raised for each event of a clip, in the frame in which its time is reached.</summary>
    public event Action<ClipEvent>? EventReached;

    public float Speed { get; set; } = 1;

    /// <summary>
    /// Start position of looping clips, from 0 to 1. Different values keep neighbours from moving in step.
    /// </summary>
    public float Phase { get; set; }

    /// <summary>
    /// Radius of the body including its shadow, for culling. Out of view, only time and events advance. 0 turns culling
    /// off.
    /// </summary>
    public float ViewRadius { get; set; }

    /// <summary>Blends from 0, the normal pose, to 1, where left and right are swapped.</summary>
    public float MirrorFraction { get; set; }

    /// <summary>Whether the body is in view, and therefore animated.</summary>
    public bool IsVisible => !_isCulled;

    public void Add(AnimatorLayer layer) => _layers.Add(layer);

    public void SetTrigger(string name) => _triggers.Add(name);

    public void SetBool(string name, bool value) => _values[name] = value ? 1 : 0;

    public void SetFloat(string name, float value) => _values[name] = value;

    public float GetFloat(string name, float defaultValue = 0) => _values.GetValueOrDefault(name, defaultValue);

    /// <summary>Whether any state uses a value or trigger of this name.</summary>
    public bool HasParameter(string name)
    {
        foreach (var layer in _layers)
        {
            foreach (var state in layer)
            {
                if (state.SpeedBy == name || state.While?.Name == name || state.IsStartedBy(name))
                    return true;
            }
        }

        return false;
    }

    /// <summary>
    /// Seconds of the first clip whose name contains the text, in upper or lower case. Logs an error and returns 0 if
    /// there is none.
    /// </summary>
    public float GetAnimationDuration(string text)
    {
        foreach (var layer in _layers)
        {
            foreach (var state in layer)
            {
                if (state.Clip.Name.Contains(text, StringComparison.OrdinalIgnoreCase))
                    return state.Clip.Seconds;
            }
        }

        Log.Error($"{Object.Path} has no clip whose name contains '{text}'");
        return 0;
    }

    /// <summary>Seconds of the clip that a trigger starts, or null if no state uses it.</summary>
    public float? LengthOf(string trigger)
    {
        foreach (var layer in _layers)
        {
            foreach (var state in layer)
            {
                if (state.IsStartedBy(trigger))
                    return state.Clip.Seconds;
            }
        }

        return null;
    }

    public AnimatorLayer? Layer(string name) => _layers.Find(layer => layer.Name == name);

    public IEnumerator<AnimatorLayer> GetEnumerator() => _layers.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void IAnimated.Animate()
    {
        var seconds = Clock.Delta * Speed;
        foreach (var layer in _layers)
        {
            layer.Advance(this, seconds, _dueEvents);
            layer.ChooseState(this, _triggers);
        }

        _triggers.Clear();
        _isCulled = !IsInView();
        if (!_isCulled)
            Show();
        AnimatorRunner.Raise(_dueEvents, EventReached, this);
    }

    protected override void OnEnabled()
    {
        Loop.Module<AnimatorRunner>().Add(this);
        if (_rig is not null)
            return;

        _rig = new Rig(Object);
        foreach (var layer in _layers)
        {
            foreach (var state in layer)
                _rig.Bind(state.Clip);
        }

        _bodyPoses = new Pose[_rig.PartCount];
        _layers.ForEach(layer => layer.AllocatePoses(_rig.PartCount));
    }

    protected override void OnDisabled()
    {
        Loop.Module<AnimatorRunner>().Remove(this);

        // Shows the current pose. Out of view it wasn't updated, so the body would be left in the middle of a step.
        if (_isCulled)
            Show();
        _isCulled = false;
    }

    private bool IsInView() =>
        ViewRadius <= 0 || Loop.Module<MainCamera>().Sees(Transform.Position, ViewRadius);

    private void Show()
    {
        Array.Fill(_bodyPoses, Pose.Rest);
        foreach (var layer in _layers)
            layer.BlendInto(_bodyPoses, _rig!);

        if (MirrorFraction > 0)
            _rig!.Mirror(_bodyPoses, MirrorFraction);
        _rig!.Show(_bodyPoses);
    }
}
