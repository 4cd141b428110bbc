/*
 * Calls OnEvent for each component that the base class finds, in the one update that reaches
 * NormalizedSpawnTime. The animation stops all other updates before the base class runs, so the
 * search for components also happens only then.
 */
namespace Zindle.Animator.Nodes;

/// <summary>Base class for nodes that do something with components, once at a given time of the clip.</summary>
public abstract class AComponentsExecuteEventNode<T> : ComponentsNode<T> where T : class
{
    /// <inheritdoc cref="AExecuteEventNode.NormalizedSpawnTime"/>
    public float NormalizedSpawnTime { get; init; }

    public override IZindleAnimation Create() => new EventAnimation(this);

    protected abstract void OnEvent(Transform root, T component);

    private sealed class EventAnimation(AComponentsExecuteEventNode<T> node) : AComponentsAnimation(node)
    {
        private SpawnTime _spawnTime = new(node.NormalizedSpawnTime);

        /// <summary>
        /// Doesn't call the base method, which would run an update at time 0. It only prepares the
        /// spawn time for a new pass.
        /// </summary>
        public override void OnBegin(Transform root) => _spawnTime.Reset();

        public override void OnUpdate(float time, Transform root)
        {
            if (!_spawnTime.TryReach(time))
                return;

            try
            {
                base.OnUpdate(time, root);
            }
            catch (Exception exception)
            {
                // An exception ends the event for the remaining components, but doesn't reach the
                // caller.
                Log.Exception(exception, root);
            }
        }

        protected override void OnUpdate(float time, Transform root, T component) => node.OnEvent(root, component);
    }
}
