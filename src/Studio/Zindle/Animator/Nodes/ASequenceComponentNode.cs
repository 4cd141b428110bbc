namespace Zindle.Animator.Nodes;

/// <summary>Base class for nodes that do something with one component after the other, evenly spread over the clip.</summary>
public abstract class ASequenceComponentNode<T> : AChildComponentNode<T> where T : class
{
    /// <summary>Compensates for rounding errors, which could delay a component until the next update.</summary>
    private const float Tolerance = 0.0001f;

    /// <summary>Seconds between two components, for clips with <see cref="ZindleAnimationClip.DynamicDuration"/>.</summary>
    public float ExecuteDelay { get; init; }

    public override IZindleAnimation Create() => new SequenceAnimation(this);

    protected abstract void OnTurn(Transform root, T component);

    private sealed class SequenceAnimation(ASequenceComponentNode<T> node) : AChildComponentAnimation(node)
    {
        private float _durationS;
        private float _executeDelayNorm;
        private int _previousExecutedIndex;

        protected override void OnBegin(Transform root, ReadOnlySpan<T> components)
        {
            _previousExecutedIndex = -1;

            // Even with a single component, the duration must be above 0, or the clip would be skipped.
            _durationS = node.ExecuteDelay * Math.Max(components.Length - 1, Tolerance);
            _executeDelayNorm = _durationS > 0 ? node.ExecuteDelay / _durationS : 0;
        }

        protected override float GetDuration(Transform root, ReadOnlySpan<T> components) => _durationS;

        protected override void OnUpdate(float time, Transform root, ReadOnlySpan<T> components)
        {
            // Without a delay, it is the turn of all components at once.
            var lastIndex = _executeDelayNorm > 0
                ? (int)MathF.Floor((time + Tolerance) / _executeDelayNorm)
                : components.Length - 1;
            for (var i = _previousExecutedIndex + 1; i <= lastIndex && i < components.Length; i++)
            {
                try
                {
                    if (components[i] is not SceneComponent component || component.Exists())
                        node.OnTurn(root, components[i]);
                }
                catch (Exception exception)
                {
                    Log.Error($"[{node.GetType().Name}] Error: {exception}", root);
                }
            }

            _previousExecutedIndex = Math.Max(_previousExecutedIndex, lastIndex);
        }
    }
}
