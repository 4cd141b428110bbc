using Game.Guide;

namespace Game.Missions;

/// <summary>Shows where a mission is to be done. It points to one place at a time.</summary>
internal sealed class MissionArrow(ITargetIndicatorsController indicators) : IDisposable
{
    private TargetIndicatorBase? _arrow;
    private TargetIndicatorBase? _aside;
    private Transform? _root;
    private IDisposable? _custom;
    private float _raised;

    public Transform? Transform => _arrow.Exists() ? _arrow.Transform : null;

    /// <param name="root">Null takes the arrow away.</param>
    /// <param name="yOffset">Only the large arrow of the tutorial is raised.</param>
    /// <param name="makeCustom">Lets the mission show its place in a way of its own.</param>
    public void Point(MissionArrowType type, Transform? root, float yOffset, Func<Transform, IDisposable> makeCustom)
    {
        if (root == _root && (_arrow.Exists() || _custom is not null))
            return;
        Remove();
        if (!root.Exists())
            return;
        _root = root;
        if (type is MissionArrowType.Tutorial or MissionArrowType.Common)
            _arrow = indicators.CreateIndicatorByArrowType(type, root, yOffset);
        else if (type == MissionArrowType.Custom)
            _custom = makeCustom(root);
    }

    public void Show(bool value)
    {
        if (_arrow.Exists())
            _arrow.Show(value);
    }

    /// <summary>The player is being shown this place: it comes first.</summary>
    public void PointAside(Transform place)
    {
        EndAside();
        if (_arrow.Exists() && (place == _root || place == _arrow.Transform))
            return;
        _aside = indicators.CreateIndicatorCommon(place);
        _aside.IsLesson = true;
    }

    public void EndAside()
    {
        if (_aside.Exists())
            _aside.Object.Destroy();
        _aside = null;
    }

    /// <summary>Makes room for something below it, or comes down again.</summary>
    public void Raise(float height)
    {
        if (!_arrow.Exists())
            return;
        _arrow.Transform.Position += new Vector3(0, height - _raised, 0);
        _raised = height;
    }

    public void Remove()
    {
        _custom?.Dispose();
        if (_arrow.Exists())
            _arrow.Object.Destroy();
        (_arrow, _root, _custom, _raised) = (null, null, null, 0);
    }

    public void Dispose()
    {
        Remove();
        EndAside();
    }
}
