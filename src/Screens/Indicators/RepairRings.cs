using Game.Harvest;
using Game.Units;
using Game.World;

namespace Game.UiViews;

/// <summary>Rings over harvested objects, which show how soon they have regrown.</summary>
internal sealed class RepairRings(UiCharactersIndicatorView view, WorldToScreenPlacer worldToScreenPlacer,
    ICharactersController charactersController, GameLoop loop)
{
    /// <summary>Half the width of the area in which a ring would cover the hero, in world units.</summary>
    private const float CoverHalfWidth = 0.9f;

    /// <summary>Half the height of the area in which a ring would cover the hero, in world units.</summary>
    private const float CoverHalfHeight = 1.4f;

    /// <summary>
    /// Height above the hero's feet of the centre of the area in which a ring would cover him, in world units.
    /// </summary>
    private const float CoverCenterHeight = 1;

    /// <summary>
    /// Time between two occlusion tests of a ring, in thirtieths of a second. PERF: they are rare, since the objects don't
    /// move.
    /// </summary>
    private const int OcclusionTestInterval = 10;

    public void Show(SignalShowRepairIndicator signal)
    {
        var ring = view.CollectionUiRepairIndicator.AddItem();
        ring.WorldPosition = signal.WorldPosition;
        ring.TargetGo = signal.TargetGo;
        worldToScreenPlacer.Put(ring, ring.WorldPosition);

        // The tween only starts in the next frame.
        Update(ring, 0);
        ring.Tween = Change.Value(0f, 1f, signal.RepairTime, progress => Update(ring, progress))
            .Eased(Ease.Linear).OnComplete(() => view.CollectionUiRepairIndicator.RemoveItem(ring)).EndWith(ring);
    }

    /// <summary>Positions all rings. Called in each frame, after the camera has moved.</summary>
    public void Place()
    {
        foreach (var ring in view.CollectionUiRepairIndicator.GetItems())
            worldToScreenPlacer.Put(ring, ring.WorldPosition);
    }

    /// <summary>Removes the ring of an object that was destroyed.</summary>
    public void Remove(SceneObject target)
    {
        if (view.CollectionUiRepairIndicator.GetItems().FirstOrDefault(ring => ring.TargetGo == target) is not { } ring)
            return;

        ring.Tween?.Kill();
        view.CollectionUiRepairIndicator.RemoveItem(ring);
    }

    private void Update(UiRepairIndicatorView ring, float progress)
    {
        ring.ImageFill.Fill = progress;
        var distance = charactersController.PlayerMain is { } hero
            ? Vector3.Distance(hero.Transform.Position, ring.WorldPosition)
            : UiRepairIndicatorView.MaxDistance;

        // Opaque up to half the maximum distance, and fading out from there.
        var alpha = Math.Clamp(2 - 2 * distance / UiRepairIndicatorView.MaxDistance, 0, 1);
        if (progress == 0 || (alpha > 0 && loop.Clock.EveryThirtieths(OcclusionTestInterval)))
            ring.IsCovered = loop.Module<Occluders>().IsHidden(ring.WorldPosition);

        ring.FadeGroup.Alpha = ShouldHide(ring) ? 0 : alpha;
    }

    /// <summary>
    /// Whether the ring is covered, or would itself cover the hero, a face or the HUD. All rings are hidden while the hero
    /// harvests.
    /// </summary>
    private bool ShouldHide(UiRepairIndicatorView ring)
    {
        if (ring.IsCovered || HidesHero(ring) || charactersController.PlayerMain is { IsHarvesting: true })
            return true;

        var bounds = ring.RectOf().WorldBounds;
        return loop.Module<HudAreas>().Covers(bounds) || loop.Module<Faces>().Overlaps(bounds);
    }

    private bool HidesHero(UiRepairIndicatorView ring)
    {
        if (charactersController.PlayerMain is not { } hero)
            return false;

        var viewOffset = loop.Module<MainCamera>().View.ToViewDirection(ring.WorldPosition - hero.Transform.Position);

        // Objects that are farther away appear higher on the screen.
        return MathF.Abs(viewOffset.X) < CoverHalfWidth
            && MathF.Abs(viewOffset.Y + viewOffset.Z - CoverCenterHeight) < CoverHalfHeight;
    }
}
