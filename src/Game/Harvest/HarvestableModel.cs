/*
 * Switches a harvestable object between its whole, damaged and harvested looks by setting the
 * level of its geometry, where 0 stands for the remains. Highlight and shadow are changed in
 * place, so their own materials, scales and visibility are remembered and put back later. Changes
 * of level reapply or remove the highlight. ShowWhole doesn't touch the shadow or the obstacle:
 * callers use RestoreShadow and SetBlocksGround for these.
 */
using Game.Buildings;
using Game.World;

namespace Game.Harvest;

/// <summary>
/// Controls the model, the shadow and the highlight of a harvestable object. Also blocks navigation at its position while it
/// stands there.
/// </summary>
internal sealed class HarvestableModel(InteractiveObject owner, Material? backlight, INavMeshController navMeshController)
{
    /// <summary>
    /// Materials to put back when the highlight ends. Empty while nothing is highlighted.
    /// </summary>
    private readonly Dictionary<MeshRenderer, Material> _ownMaterials = [];
    private readonly List<(Transform Part, Vector3 Scale)> _ownShadowScales = [];
    private readonly NavigationObstacle? _obstacle = owner.Object.GetInChildren<NavigationObstacle>(withInactive: true);
    private bool _isShadowHidden;
    /// <summary>
    /// The last requested state, kept so that a change of level can apply the highlight again to
    /// the renderers then present.
    /// </summary>
    private bool _isBacklightWanted;

    /// <summary>The usual model, or the one of the rare variant while that is active.</summary>
    public LevelView Geometry { get; set; } = owner.LevelView;

    public void ShowWhole()
    {
        Geometry.SetLevel(Geometry.LevelsCountWithOutZero);
        ShowBacklight(_isBacklightWanted);
    }

    /// <param name="health">Remaining fraction of the health, above 0.</param>
    public void ShowDamage(float health)
    {
        // Rounds up, so that any health above 0 shows at least level 1. With 3 levels, a health of
        // 0.5 gives 1.5 and thus level 2, and 0.01 gives level 1.
        var stage = (int)MathF.Ceiling(health * Geometry.LevelsCountWithOutZero);
        if (stage != Geometry.CurrentLevel)
        {
            Geometry.SetLevel(stage);
            ShowBacklight(_isBacklightWanted);
        }

        Geometry.SetAnimationTrigger("objectHit");
    }

    public void ShowRemains()
    {
        Geometry.SetLevel(0);
        // Also clears the wanted state, so a later ShowWhole stays without highlight until it is
        // requested again.
        ShowBacklight(false);
        LowerShadow();
    }

    /// <summary>Sets whether units have to walk around the object.</summary>
    public void SetBlocksGround(bool isBlocking)
    {
        // The navigation mesh is updated only on a real change. Objects without an obstacle are
        // ignored.
        if (_obstacle is null || _obstacle.Enabled == isBlocking)
            return;

        _obstacle.Enabled = isBlocking;
        navMeshController.UpdateNavMeshOnNextFrame();
    }

    public void ShowBacklight(bool isVisible)
    {
        _isBacklightWanted = isVisible;
        // The own materials are put back first, even when the highlight stays on. Otherwise a
        // repeated call would store the backlight as a renderer's own material.
        foreach (var (renderer, material) in _ownMaterials)
            renderer.Material = material;
        _ownMaterials.Clear();
        if (!isVisible || !owner.HasInitLevelView)
            return;

        foreach (var renderer in owner.Object.GetAllInChildren<MeshRenderer>())
        {
            _ownMaterials.Add(renderer, renderer.Material);
            renderer.Material = backlight ?? renderer.Material;
        }

        Geometry.SetAnimationTriggerForAllRootInLevels("focus", skipCheckPlayerMainDistancePosition: true);
    }

    public void HideShadow()
    {
        // A shadow that is already inactive isn't marked as hidden here, so RestoreShadow won't
        // switch on one that was turned off elsewhere.
        if (owner.Shadow is not { Active: true } shadow)
            return;

        shadow.Active = false;
        _isShadowHidden = true;
    }

    /// <summary>Reverts the changes of <see cref="ShowRemains"/> to the shadow.</summary>
    public void RestoreShadow()
    {
        if (_isShadowHidden)
            owner.Shadow!.Active = true;
        _isShadowHidden = false;
        foreach (var (part, scale) in _ownShadowScales)
            part.LocalScale = scale;
        _ownShadowScales.Clear();
    }

    private void LowerShadow()
    {
        if (owner.Shadow is not { Active: true } shadow)
            return;

        if (owner.DisableShadowOnZeroLevel)
        {
            HideShadow();
            return;
        }

        // Saved scales mean that the shadow is already lowered. Saving again would replace the own
        // scales with the lowered ones, and RestoreShadow couldn't bring them back.
        if (!owner.ShouldScaleShadowOnZeroLevel || _ownShadowScales.Count > 0)
            return;

        // Scales the direct children, or the shadow itself if it has none.
        var parts = shadow.Children.Count > 0 ? shadow.Children.AsEnumerable() : [shadow];
        foreach (var part in parts)
        {
            _ownShadowScales.Add((part.Transform, part.Transform.LocalScale));
            part.Transform.LocalScale = owner.ScaleShadowOnZeroLevel;
        }
    }
}
