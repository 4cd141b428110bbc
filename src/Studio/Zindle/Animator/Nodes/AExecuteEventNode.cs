namespace Zindle.Animator.Nodes;

/// <summary>Base class for nodes that do something once at a given time of the clip.</summary>
public abstract class AExecuteEventNode : Node
{
    /// <summary>Time of the event, from 0 to 1, after easing.</summary>
    public float NormalizedSpawnTime { get; init; }

    public abstract class AEventAnimation(AExecuteEventNode node) : IZindleAnimation
    {
        private SpawnTime _spawnTime = new(node.NormalizedSpawnTime);

        public virtual void Initialize(Transform root)
        {
        }

        public virtual void OnBegin(Transform root) => _spawnTime.Reset();

        public void OnUpdate(float time, Transform root)
        {
            if (!_spawnTime.TryReach(time))
                return;

            try
            {
                OnEvent(root);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, root);
            }
        }

        protected abstract void OnEvent(Transform root);
    }
}
