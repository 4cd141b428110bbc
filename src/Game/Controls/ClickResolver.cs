using Game.Buildings;

namespace Game.Controls;

/// <summary>
/// Decides what a click means. <see cref="ClickedView"/> finds what is under the pointer, and <see cref="ClickGoals"/> where
/// the hero goes for it.
/// </summary>
internal sealed class ClickResolver(GameLoop loop)
{
    /// <summary>Tolerance for clicks beside an object, as a fraction of the screen height.</summary>
    private const float Margin = 0.012f;

    /// <summary>Tolerance for clicks beside the arrow, as a fraction of the screen height.</summary>
    private const float ArrowMargin = 2 * Margin;

    /// <summary>
    /// Tolerance for clicks beside a place that the player has asked to see, as a fraction of the screen height. Nothing else
    /// is as likely to be meant.
    /// </summary>
    private const float ShownMargin = 0.1f;

    /// <summary>Offsets to the side at which an object is searched, as fractions of the screen height.</summary>
    private static readonly float[] SideOffsets = [0, -Margin, Margin];

    private readonly ClickGoals _goals = new(loop);

    /// <summary>Tries everything that a click can mean, in the order of priority.</summary>
    /// <param name="snapshots">What was visible while the player aimed, the latest view first.</param>
    public ClickGoal? Find(Vector2 screen, ViewSnapshot[] snapshots)
    {
        var views = ClickedView.All(loop, screen, snapshots);

        // The arrow moves. A click right on it in an earlier view takes priority over one next to it in a later view.
        return FindFirst(views, FindArrow)
            ?? FindFirst(views, view => FindNextToArrow(view) ?? FindShownPlace(view))
            ?? FindObject(views[0])
            // Earlier views don't count for units. The player may mean the ground where an enemy was a moment ago.
            ?? FindFirst(views[1..], view => FindObject(view.WithoutUnits()))
            ?? (snapshots[^1].IsAwaited ? _goals.ForShownPlace(snapshots[^1]) : null)
            // While the camera flies, the player can't aim at anything else.
            ?? (snapshots[0].IsPast ? null : FindGroundOrObstacle(views[0]));
    }

    private static ClickGoal? FindFirst(ClickedView[] views, Func<ClickedView, ClickGoal?> find) =>
        views.Select(find).FirstOrDefault(static goal => goal is not null);

    /// <summary>
    /// The arrow covers small objects behind it. They take priority, or a click on a coin would send the hero to the arrow's
    /// target, where he might pay for something.
    /// </summary>
    private ClickGoal? FindArrow(ClickedView view)
    {
        if (view.FindArrow(margin: 0) is not { } arrow)
            return null;

        return _goals.For(view.FindSmallTarget()) ?? _goals.ForArrow(arrow, view.Camera);
    }

    /// <summary>Next to the arrow, everything except buildings and the ground takes priority.</summary>
    private ClickGoal? FindNextToArrow(ClickedView view)
    {
        if (view.FindArrow(ArrowMargin) is not { } arrow)
            return null;

        return _goals.For(view.FindSmallTarget() ?? view.FindTargetAround())
            ?? _goals.ForResource(view.FindMesh().Mesh, view.Camera)
            ?? _goals.ForArrow(arrow, view.Camera);
    }

    private ClickGoal? FindShownPlace(ClickedView view)
    {
        if (view.Snapshot.ShownPlace is not { } position || view.Camera.WorldToScreen(position) is not { Z: > 0 } screenPosition)
            return null;

        var distance = Vector2.Distance(view.Pointer, new Vector2(screenPosition.X, screenPosition.Y));
        return distance < ShownMargin * view.Camera.ScreenSize.Y ? _goals.ForShownPlace(view.Snapshot) : null;
    }

    /// <summary>
    /// An object right under the pointer takes priority over anything next to it. Small ones may be distant or partly covered,
    /// so a click close to them is enough.
    /// </summary>
    private ClickGoal? FindObject(ClickedView view) => _goals.For(
        view.FindOwnerOfHangingSign()
        ?? view.FindTarget()
        ?? view.FindZoneOfSign(Margin)
        ?? view.Beside(Margin, 0).FindSmallTarget()
        ?? view.Beside(-Margin, 0).FindSmallTarget()
        ?? view.Beside(0, Margin).FindSmallTarget()
        ?? view.Beside(0, -Margin).FindSmallTarget());

    /// <summary>
    /// Clicks that hit none of these objects mean the ground if it is visible and walkable there, or else what is in front of
    /// it. Objects whose clickable area is there take priority over both.
    /// </summary>
    private ClickGoal? FindGroundOrObstacle(ClickedView view)
    {
        var ground = view.FindGround();
        if (ground is { IsOpen: true, Position: var position })
        {
            return _goals.For(view.FindTargetAround() ?? view.FindPriceBeside(position))
                ?? _goals.ForOpenGround(position, view);
        }

        var (visibleGoal, distance) = FindVisible(view);
        var goal = _goals.For(view.FindTargetAround(distance))
            ?? visibleGoal
            ?? FindVisible(view.WithTransparentObjects()).Goal;
        if (goal is not null)
            return goal;

        return ground is { } coveredGround ? _goals.ForCoveredGround(coveredGround, view) : _goals.ForUnreachable(view);
    }

    /// <summary>Returns the building or resource under the pointer, or else right next to it.</summary>
    /// <returns>Also the distance from the camera up to which other objects take priority.</returns>
    private (ClickGoal? Goal, float Distance) FindVisible(ClickedView view)
    {
        foreach (var offset in SideOffsets)
        {
            var (mesh, distance) = view.Beside(offset, 0).FindMesh();
            var building = mesh?.Object.GetInParents<BuildingView>();

            // Buildings are large enough to be clicked exactly. A click beside one means what is behind it.
            var isBesideBuilding = offset != 0 && building is { Level: > 0 };
            if (mesh is null || isBesideBuilding || _goals.ForPart(mesh, view.Camera) is not { } goal)
                continue;

            // The flag on a building plot only counts if there is nothing else.
            var takesPriority = offset == 0 && building is not { Level: 0 };
            return (goal, takesPriority ? distance : float.MaxValue);
        }

        // Thin objects, such as poles, don't hide who stands behind them.
        return (null, SideOffsets.Max(offset => view.Beside(offset, 0).DistanceToTallObject()));
    }
}
