using Content.Clips;
using Content.Effects;
using Game.Units;

namespace Content.Moments;

/// <summary>
/// Shows that a building, or the castle itself, has reached the next level. The old model shakes and shines, new parts
/// rise one after the other, and the pennants unfurl.
/// </summary>
public static class BuildingGrown
{
    /// <summary>
    /// Width of the castle, for which the effects are designed. For smaller buildings they are scaled down.
    /// </summary>
    private const float CastleWidth = 10;

    private static readonly Color HighlightColor = Color.Hex("#FFE9A0").WithAlpha(0.4f);

    /// <param name="building">Renderer of the building, which still shows the old model.</param>
    /// <param name="gain">See <see cref="BuildingFinished.Play"/>.</param>
    public static void Play(MeshRenderer building, Mesh newModel, IReadOnlyList<SceneObject> onlookers,
        Func<SceneObject?>? gain = null)
    {
        var buildingObject = building.Object;
        var position = building.Transform.Position;
        var scale = MathF.Min(1, newModel.Bounds.Size.X / CastleWidth);
        var isLarge = scale > 0.6f;
        var stage = buildingObject.Add(new SceneObject("Growth"));

        var oldModel = stage.AddProp(building.Mesh, Vector3.Zero).MakeVisible();
        var parts = GrowthParts.Of(building.Mesh, newModel);
        building.Enabled = false;
        building.Mesh = newModel;

        var moment = new Moment(buildingObject)
            .At(0).Play(oldModel, ObjectClips.Shake).Show(MomentEffects.Trickle, position, 2.2f * scale)
            .At(0.3).Show(MomentEffects.CastleLight, position, scale).Sound("BuildingUpgrade")
            .At(0.44).Call(() => oldModel.Active = false).Play(stage.AddProp(parts.Core), ObjectClips.Puff)
                .Quake(0.15f * scale, 0.4f);
        if (isLarge)
            moment.At(0).Call(() => buildingObject.LookAt(position + new Vector3(0, newModel.Bounds.Max.Y / 3, 0), 2.7f, 1.2f));

        // The existing towers hop one after the other, from left to right.
        var towers = parts.OldTowers.Select(stage.AddProp).ToArray();
        moment.At(0.44).Call(() => Array.ForEach(towers, static tower => tower.Active = true)).In(0.06);
        foreach (var tower in towers)
            moment.Play(tower, ObjectClips.Hop).In(0.09);

        moment.In(0.15);
        for (var i = 0; i < parts.NewParts.Count; i++)
        {
            var part = stage.AddProp(parts.NewParts[i]);
            moment.Play(part, ObjectClips.Rise).Call(() => part.Shine(HighlightColor, 0.6f)).Note("Drum", i)
                .Show(MomentEffects.Thud, part.Transform.Position, MathF.Max(0.4f, 1.1f * scale)).Quake(0.12f * scale, 0.25f)
                .In(isLarge ? 0.24 : 0.08);
        }

        moment.In(0.2);
        foreach (var (cloth, clip) in parts.Cloths)
        {
            var part = stage.AddProp(cloth);
            moment.Play(part, clip).Call(() => part.Shine(HighlightColor, 0.5f)).In(0.06);
        }

        moment.In(0.1).Show(MomentEffects.LightRing, position, MathF.Max(0.9f, 2 * scale))
            .React(onlookers, UnitAnimations.Victory)
            .Show(MomentEffects.Celebration, position + new Vector3(-4.4f, 0.6f, -4) * scale, MathF.Max(1, 1.7f * scale))
            .Show(MomentEffects.Celebration, position + new Vector3(4.4f, 0.6f, -4) * scale, MathF.Max(1, 1.7f * scale));
        if (isLarge)
            LightFireworks(moment, position, newModel.Bounds.Max.Y);

        moment.In(0.15).Call(() => UpgradeSign.Show(gain?.Invoke())).In(0.4).Call(() =>
        {
            stage.Destroy();
            building.Enabled = true;
        });
    }

    private static void LightFireworks(Moment moment, Vector3 position, float top)
    {
        var start = moment.Now;
        for (var i = 0; i < 3; i++)
        {
            moment.At(start + 0.15 + i * 0.22).Sound("TownHallFireWork")
                .Show(MomentEffects.Firework, position + new Vector3((i - 1) * 4.2f, top * (i == 1 ? 0.95f : 0.72f), -2.5f));
        }

        // What follows doesn't wait for the fireworks.
        moment.At(start);
    }
}
