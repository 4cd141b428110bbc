using Game.Guide;
using Game.World;

namespace Game.Missions;

/// <summary>The arrow of a mission. It points to one place at a time.</summary>
internal sealed class MissionArrow(ITargetIndicatorsController targetIndicators) : IDisposable
{
    private TargetIndicatorBase? _arrow;
    private TargetIndicatorBase? _highlightedArrow;
    private IDisposable? _customArrow;
    private float _additionalHeight;

    /// <summary>The place to which the arrow points.</summary>
    public Transform? Target { get; private set; }

    public Transform? Transform => _arrow.Exists() ? _arrow.Transform : null;

    /// <summary>Moves the arrow to this place.</summary>
    /// <param name="root">Null removes the arrow.</param>
    /// <param name="yOffset">Height of the arrow above the place. Only the large arrow of the tutorial uses it.</param>
    /// <param name="createCustom">Creates a custom arrow, for targets that aren't in the level.</param>
    public void Point(MissionArrowType type, Transform? root, float yOffset, Func<Transform, IDisposable> createCustom)
    {
        if (root == Target && (_arrow.Exists() || _customArrow is not null))
            return;

        Remove();
        if (!root.Exists())
            return;

        Target = root;
        if (type is MissionArrowType.Tutorial or MissionArrowType.Common)
            _arrow = targetIndicators.CreateIndicatorByArrowType(type, root, yOffset);
        else if (type == MissionArrowType.Custom)
            _customArrow = createCustom(root);
    }

    public void Show(bool isVisible)
    {
        if (_arrow.Exists())
            _arrow.Show(isVisible);
    }

    /// <summary>
    /// Gives priority to an arrow to this place, while the camera shows it. The arrow is temporary if the mission's own one
    /// points elsewhere.
    /// </summary>
    public void HighlightTarget(Transform target)
    {
        EndHighlight();
        _highlightedArrow = _arrow.Exists() && (target == Target || target == _arrow.Transform)
            ? _arrow
            : targetIndicators.CreateIndicatorCommon(target);
        _highlightedArrow.IsShown = true;
    }

    public void EndHighlight()
    {
        if (_highlightedArrow.Exists())
        {
            _highlightedArrow.IsShown = false;
            if (_highlightedArrow != _arrow)
                _highlightedArrow.Object.Destroy();
        }

        _highlightedArrow = null;
    }

    /// <summary>Sets the additional height of the arrow, which leaves space for something below it.</summary>
    public void SetAdditionalHeight(float height)
    {
        if (!_arrow.Exists())
            return;

        _arrow.Transform.Position += new Vector3(0, height - _additionalHeight, 0);
        _additionalHeight = height;
    }

    public void Remove()
    {
        _customArrow?.Dispose();
        if (_arrow.Exists())
        {
            // The destroyed arrow exists until the end of the frame, and would hide the next one.
            _arrow.IsShown = false;
            _arrow.Object.Destroy();
        }

        _arrow = null;
        Target = null;
        _customArrow = null;
        _additionalHeight = 0;
    }

    public void Dispose()
    {
        Remove();
        EndHighlight();
    }
}
