using System.Collections;

namespace Engine.Animation;

/// <summary>
/// A list of states, one of which plays at a time. The first one is the default. Later states have priority: the last
/// one whose condition holds plays, and it also interrupts triggered states before it. Triggering the default state
/// ends a triggered one.
/// </summary>
public sealed class AnimatorLayer(string name, float weight = 1) : IEnumerable
{
    private readonly List<AnimatorState> _states = [];
    private Pose[] _poses = [];
    private Pose[] _previousPoses = [];
    private ClipRun _run;
    private int _currentIndex = -1;
    private bool _isTriggered;
    private float _blendedSeconds;

    public string Name { get; } = name;

    /// <summary>
    /// How strongly the layer overrides those before it, from 0 to 1. Only affects parts that its clips move.
    /// </summary>
    public float Weight { get; set; } = weight;

    public AnimatorState? Current => _currentIndex < 0 ? null : _states[_currentIndex];

    public void Add(AnimatorState state) => _states.Add(state);

    public List<AnimatorState>.Enumerator GetEnumerator() => _states.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Allocates all memory in advance: otherwise a crowd that comes into view would do it during the game.
    /// </summary>
    internal void AllocatePoses(int parts)
    {
        _poses = new Pose[parts];
        _previousPoses = new Pose[parts];
        Array.Fill(_previousPoses, Pose.Rest);
    }

    internal void ChooseState(StateAnimator animator, List<string> triggers)
    {
        var wantedIndex = FindStateByCondition(animator);
        foreach (var trigger in triggers)
        {
            var triggeredIndex = FindStateStartedBy(trigger);
            if (triggeredIndex == 0)
            {
                _isTriggered = false;
            }
            else if (triggeredIndex > wantedIndex)
            {
                Start(triggeredIndex, animator.Phase);
                _isTriggered = true;
                return;
            }
        }

        // A triggered state plays to its end, unless the condition of a later one holds.
        if (_isTriggered && wantedIndex < _currentIndex && (!_run.HasEnded || _states[_currentIndex].HoldsLastPose))
            return;

        _isTriggered = false;
        if (wantedIndex != _currentIndex && _states.Count > 0)
            Start(wantedIndex, animator.Phase);
    }

    internal void Advance(StateAnimator animator, float seconds, List<ClipEvent> dueEvents)
    {
        if (_currentIndex < 0)
            return;

        var speed = _states[_currentIndex].SpeedBy is { } valueName ? animator.GetFloat(valueName, 1) : 1;
        _run.Advance(seconds * speed, dueEvents);
        _blendedSeconds += seconds;
    }

    /// <summary>Blends the pose of this layer into that of the layers before it.</summary>
    internal void BlendInto(Pose[] bodyPoses, Rig rig)
    {
        if (_currentIndex < 0 || Weight <= 0)
            return;

        rig.Sample(_run.Clip!, _run.Time, _poses);
        var blendSeconds = _states[_currentIndex].Blend;
        var fraction = blendSeconds > 0 ? Math.Min(1, _blendedSeconds / blendSeconds) : 1;
        for (var i = 0; i < bodyPoses.Length; i++)
        {
            if (fraction < 1)
                _poses[i] = Pose.Blend(_previousPoses[i], _poses[i], fraction);
            if (_poses[i].Weight > 0)
                bodyPoses[i] = Pose.Lerp(bodyPoses[i], _poses[i], _poses[i].Weight * Weight);
        }
    }

    /// <returns>Index of the last state whose condition holds, or of the default state.</returns>
    private int FindStateByCondition(StateAnimator animator)
    {
        for (var i = _states.Count - 1; i > 0; i--)
        {
            if (_states[i].While is { } condition && condition.Holds(animator))
                return i;
        }

        return 0;
    }

    private int FindStateStartedBy(string trigger)
    {
        for (var i = 0; i < _states.Count; i++)
        {
            if (_states[i].IsStartedBy(trigger))
                return i;
        }

        return -1;
    }

    private void Start(int index, float phase)
    {
        // The blend starts from the pose that was shown last, so interrupting a blend makes no jump.
        (_previousPoses, _poses) = (_poses, _previousPoses);

        // The very first state has no pose to blend from.
        _blendedSeconds = _currentIndex < 0 ? float.PositiveInfinity : 0;
        _currentIndex = index;
        _run = new ClipRun(_states[index].Clip, phase);
    }
}
