namespace Zindle.Animator.Nodes;

/// <summary>Takes a part of the clip's time only.</summary>
public abstract class ATimeRangeNode : Node
{
    public Range TimeRange { get; init; } = (0, 1);

    protected abstract class ATimeRangeAnimation(ATimeRangeNode node) : IZindleAnimation
    {
        private float _finalTime;

        public abstract void Initialize(Transform root);

        public void OnBegin(Transform root) => OnUpdate(0, root);

        public void OnUpdate(float time, Transform root)
        {
            var (from, to) = node.TimeRange;
            // The first step behind the range still counts: it brings the value to its end.
            if (time < from || (_finalTime >= 1 && time > to))
                return;
            _finalTime = to > from ? (time - from) / (to - from) : 1;
            UpdateInternal(_finalTime);
        }

        /// <param name="time">0 at the start of the range; a little above 1 at its end.</param>
        protected abstract void UpdateInternal(float time);
    }
}
