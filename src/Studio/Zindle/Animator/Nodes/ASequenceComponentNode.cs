namespace Zindle.Animator.Nodes;

/// <summary>Gives one component after the other its turn, evenly spread over the clip.</summary>
public abstract class ASequenceComponentNode<T> : AChildComponentNode<T> where T : class
{
    // Steps that meet a turn exactly may fall short of it by a rounding.
    private const float Tolerance = 0.0001f;

    /// <summary>Seconds between two components, in a clip that takes its duration from its nodes.</summary>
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
            _durationS = node.ExecuteDelay * Math.Max(components.Length - 1, Tolerance);
            _executeDelayNorm = _durationS > 0 ? node.ExecuteDelay / _durationS : 0;
        }

        protected override float GetDuration(Transform root, ReadOnlySpan<T> components) => _durationS;

        protected override void OnUpdate(float time, Transform root, ReadOnlySpan<T> components)
        {
            // Without a delay all have their turn at once.
            var reached = _executeDelayNorm > 0
                ? (int)MathF.Floor((time + Tolerance) / _executeDelayNorm)
                : components.Length - 1;
            for (var i = _previousExecutedIndex + 1; i <= reached && i < components.Length; i++)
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

            _previousExecutedIndex = Math.Max(_previousExecutedIndex, reached);
        }
    }
}
