namespace Zindle.Animator.Nodes;

/// <summary>Base class for nodes that are active only in a part of the clip.</summary>
public abstract class ATimeRangeNode : Node
{
    public Range TimeRange { get; init; } = (0, 1);

    protected abstract class ATimeRangeAnimation(ATimeRangeNode node) : IZindleAnimation
    {
        /// <summary>Time of the last update, from 0 to 1 in the range. It isn't reset when the clip starts again.</summary>
        private float _finalTime;

        public abstract void Initialize(Transform root);

        public void OnBegin(Transform root) => OnUpdate(0, root);

        public void OnUpdate(float time, Transform root)
        {
            var (from, to) = node.TimeRange;

            // The first update after the range still counts, so that the value reaches its end.
            if (time < from || (_finalTime >= 1 && time > to))
                return;

            _finalTime = to > from ? (time - from) / (to - from) : 1;
            UpdateInternal(_finalTime);
        }

        /// <param name="time">From 0 at the start of the range to 1, or slightly more, at its end.</param>
        protected abstract void UpdateInternal(float time);
    }
}
