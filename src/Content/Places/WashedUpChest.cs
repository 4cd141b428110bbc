/*
 * Builds the scene object of a chest: a model with a lid, a zone that activates it, and one empty
 * object per possible position. The view, the zone and the positions all become children of the
 * same root, so their local positions can be compared and copied directly.
 */
using Content.Models;
using Content.Moments;
using Content.Screens;
using Content.Theme;
using Game.Entities;
using Game.Rewards;
using Game.Ui;

namespace Content.Places;

/// <summary>A chest that appears at one of several positions.</summary>
internal static class WashedUpChest
{
    public static SceneObject Make(string name, EFeatureUnlockType feature, IEnumerable<Vector3> positions)
    {
        // The array makes each place exactly once. A lazy query would create new objects on each
        // pass, and the spawn points would then differ from the children added below.
        var points = positions.Select(static position => new SceneObject("Place") { Transform = { LocalPosition = position } })
            .ToArray();
        var animator = Motions.LevelObject();
        var model = new SceneObject("Look")
        {
            // Behind the stone on which the hero stands to open it.
            Transform =
            {
                LocalPosition = new Vector3(0, 0, 1.6f),
                LocalEulerAngles = new Vector3(0, 180, 0),
                LocalScale = new Vector3(1.35f),
            },
            Components = { new MeshRenderer(Props.ChestBox) },
            Children = { ChestOpened.CreateLid() },
        };
        var placementView = new RwChestPlacementView { DoAnimator = animator, OnOpened = () => ChestOpened.Burst(model) };
        // The result is dropped because the view keeps its owner: placementView.Transform and
        // placementView.Object below need this object to exist.
        _ = new SceneObject("Chest")
        {
            Components =
            {
                placementView, animator, new ParticleEmitter(Effects.Particles.Sparkles with { Burst = 0, Rate = 9 }),
            },
            Children = { model },
        };

        var zone = ZoneKinds.Of(UiIcons.Gift, Tone.Reward, "Chest zone");
        // At least one position is required, as an empty sequence throws here. View and zone both
        // start at the first.
        var firstPosition = points[0].Transform.LocalPosition;
        placementView.Transform.LocalPosition = firstPosition;
        zone.Transform.LocalPosition = firstPosition;

        var chestComponent = new OcRwChest
        {
            FeatureType = feature,
            PlacementView = placementView,
            ActivateTriggerZone = zone,
            SpawnPoints = [.. points.Select(static point => point.Transform)],
        };
        // The name also goes into the MapGuid.
        var chest = new SceneObject(name)
        {
            Components = { new EntityPresent { Components = [chestComponent] }, new MapGuid(name), chestComponent },
            Children = { placementView.Object, zone.Object },
        };
        foreach (var point in points)
            chest.Add(point);
        return chest;
    }
}
