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
    public static SceneObject Make(string name, EFeatureUnlockType feature, IEnumerable<Vector3> places)
    {
        var points = places.Select(static place => new SceneObject("Place") { Transform = { LocalPosition = place } })
            .ToArray();
        var clips = Motions.LevelObject();
        var box = new SceneObject("Look")
        {
            // Behind the stone on which the hero stands to open it.
            Transform =
            {
                LocalPosition = new Vector3(0, 0, 1.6f),
                LocalEulerAngles = new Vector3(0, 180, 0),
                LocalScale = new Vector3(1.35f),
            },
            Components = { new MeshRenderer(Props.ChestBox) },
            Children = { ChestOpened.Lid() },
        };
        var look = new RwChestPlacementView { DoAnimator = clips, OnOpened = () => ChestOpened.Burst(box) };
        _ = new SceneObject("Chest")
        {
            Components = { look, clips, new ParticleEmitter(Effects.Particles.Sparkles with { Burst = 0, Rate = 9 }) },
            Children = { box },
        };
        var zone = ZoneKinds.Of(UiIcons.Gift, Tone.Reward, "Chest zone");
        zone.Transform.LocalPosition = look.Transform.LocalPosition = points[0].Transform.LocalPosition;
        var role = new OcRwChest
        {
            FeatureType = feature,
            PlacementView = look,
            ActivateTriggerZone = zone,
            SpawnPoints = [.. points.Select(static point => point.Transform)],
        };
        var chest = new SceneObject(name)
        {
            Components = { new EntityPresent { Components = [role] }, new MapGuid(name), role },
            Children = { look.Object, zone.Object },
        };
        foreach (var point in points)
            chest.Add(point);
        return chest;
    }
}
