using Content.Clips;
using Content.Effects;

namespace Content.Moments;

/// <summary>
/// A building gains a level, up to the castle itself. The old one trembles and shines, what is new on it rises part by
/// part, and its pennants shoot out.
/// </summary>
public static class BuildingGrown
{
    /// <summary>Width of the castle, for which all effects are made. They fit themselves to smaller buildings.</summary>
    private const float CastleWidth = 10;

    private static readonly Color Fresh = Color.Hex("#FFE9A0").WithAlpha(0.4f);

    /// <param name="building">Still shows the old model.</param>
    /// <param name="gain">As with <see cref="BuildingFinished"/>.</param>
    public static void Play(MeshRenderer building, Mesh next, IReadOnlyList<SceneObject> onlookers,
        Func<SceneObject?>? gain = null)
    {
        var (look, place) = (building.Object, building.Transform.Position);
        var size = MathF.Min(1, next.Bounds.Size.X / CastleWidth);
        var isGreat = size > 0.6f;
        var stage = look.Add(new SceneObject("Growth"));
        var old = stage.Prop(building.Mesh, Vector3.Zero).Shown();
        var parts = GrowthParts.Of(building.Mesh, next);
        building.Enabled = false;
        building.Mesh = next;

        var moment = new Moment(look)
            .At(0).Do(old, Verbs.Shake).Show(MomentEffects.Trickle, place, 2.2f * size)
            .At(0.3).Show(MomentEffects.CastleLight, place, size).Sound("BuildingUpgrade")
            .At(0.44).Call(() => old.Active = false).Do(stage.Prop(parts.Core), Verbs.Puff).Quake(0.15f * size, 0.4f);
        if (isGreat)
            moment.At(0).Call(() => look.Look(place + new Vector3(0, next.Bounds.Max.Y / 3, 0), 2.7f, 1.2f));

        // What was there already leaps in turn, from the left to the right.
        var towers = parts.Old.Select(stage.Prop).ToArray();
        moment.At(0.44).Call(() => Array.ForEach(towers, static tower => tower.Active = true)).In(0.06);
        foreach (var tower in towers)
            moment.Do(tower, Verbs.Hop).In(0.09);

        moment.In(0.15);
        for (var i = 0; i < parts.New.Count; i++)
        {
            var part = stage.Prop(parts.New[i]);
            moment.Do(part, Verbs.Rise).Call(() => part.Shine(Fresh, 0.6f)).Note("Drum", i)
                .Show(MomentEffects.Thud, part.Transform.Position, MathF.Max(0.4f, 1.1f * size)).Quake(0.12f * size, 0.25f)
                .In(isGreat ? 0.24 : 0.08);
        }

        moment.In(0.2);
        foreach (var (cloth, verb) in parts.Cloths)
        {
            var part = stage.Prop(cloth);
            moment.Do(part, verb).Call(() => part.Shine(Fresh, 0.5f)).In(0.06);
        }

        moment.In(0.1).Show(MomentEffects.LightRing, place, MathF.Max(0.9f, 2 * size)).React(onlookers, "victory")
            .Show(MomentEffects.Celebration, place + new Vector3(-4.4f, 0.6f, -4) * size, MathF.Max(1, 1.7f * size))
            .Show(MomentEffects.Celebration, place + new Vector3(4.4f, 0.6f, -4) * size, MathF.Max(1, 1.7f * size));
        if (isGreat)
            LightFireworks(moment, place, next.Bounds.Max.Y);
        moment.In(0.15).Call(() => GainSign.Show(gain?.Invoke())).In(0.4).Call(() =>
        {
            stage.Destroy();
            building.Enabled = true;
        });
    }

    private static void LightFireworks(Moment moment, Vector3 place, float top)
    {
        var start = moment.Now;
        for (var i = 0; i < 3; i++)
        {
            moment.At(start + 0.15 + i * 0.22).Sound("TownHallFireWork")
                .Show(MomentEffects.Firework, place + new Vector3((i - 1) * 4.2f, top * (i == 1 ? 0.95f : 0.72f), -2.5f));
        }

        moment.At(start);
    }
}
