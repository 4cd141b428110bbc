using Content.Effects;
using Content.Units;
using Game.Effects;

namespace Content.Moments;

/// <summary>What is seen when a blow lands, at the moment that the clip names.</summary>
public static class Blows
{
    /// <summary>Until somebody who was thrown back is gone: for a while one sees who has won.</summary>
    private const float FallSeconds = 2.05f;

    /// <summary>Units from where he stood to the middle of him who lies there, and from there to his hat.</summary>
    private const float FallenBack = 2.7f, Lying = 0.9f;

    /// <summary>Seconds until he touches the ground, and for each unit by which it lies lower.</summary>
    private const float Falling = 0.31f, Deeper = 0.05f;

    /// <summary>Degrees by which somebody may fall past the way of the blow.</summary>
    private static readonly float[] Aside = [0, 30, -30, 60, -60, 90, -90];

    /// <summary>Units: nobody is thrown onto anything higher.</summary>
    private const float HighestRise = 0.5f;

    /// <summary>Units from the middle of a body to a flash beside it, as the player sees them.</summary>
    private const float Elbow = 0.55f;

    /// <summary>Within reach of a club that strikes the ground.</summary>
    private const float QuakeRadius = 2.6f;

    /// <summary>The way of a blade, before whoever strikes.</summary>
    public static void Swing(SceneObject striker, Vector3 target, bool isOurs) =>
        (isOurs ? BattleEffects.OurSlash : BattleEffects.TheirSlash)
            .Show(Posture.PlaceOf(striker), 1, Way(Posture.PlaceOf(striker), target));

    /// <param name="weight">1 for a sword, 0.6 for an arrow.</param>
    public static void Land(SceneObject body, Vector3 from, float weight = 1)
    {
        var way = Way(from, body.Transform.Position);
        body.Get<Flinch>()?.Take(way * (0.5f * weight));
        // Between the two and before neither, or one would see no face for light.
        var right = Vector3.Transform(Vector3.UnitX, body.Stage.Loop.Module<MainCamera>().View.Heading);
        var aside = -Vector3.Dot(way, right) * Elbow;
        var beside = right * (MathF.CopySign(Elbow, aside) - aside) - way * Elbow;
        BattleEffects.Clash.Show(Posture.PlaceOf(body) + new Vector3(0, 1, 0) + beside, 0.8f + 0.2f * weight);
    }

    /// <summary>The last blow: thrown back, down, and gone in a puff.</summary>
    /// <param name="body">Belongs to nobody any more, and ends with its fall.</param>
    public static void Fell(SceneObject body, Vector3 from)
    {
        var way = WayToFall(body, Way(from, body.Transform.Position));
        body.Transform.Forward = -way;
        body.Play("death");
        var ground = Drop(body) + way * 2;
        new Moment(body)
            .At(Falling).Show(MomentEffects.SmallThud, ground)
            .At(FallSeconds).Show(BattleEffects.Gone, ground).Sound("Pop")
            .At(FallSeconds + 0.1).Call(body.Destroy);
    }

    /// <summary>
    /// Whoever is thrown back on a slope or off a wall lies on the ground, and not in the air; who has a rock behind him lies
    /// before it.
    /// </summary>
    /// <returns>Where he would stand to fall like this.</returns>
    public static Vector3 Drop(SceneObject body)
    {
        var (place, ground) = (body.Transform.Position, body.Stage.Loop.Module<WalkableGround>());
        var back = body.Transform.TransformPoint(new Vector3(0, 0, -FallenBack));
        var lying = ground.TryNearest(back, FallenBack, WalkableGround.AllAreas, out var free) ? free : back;
        var rise = MathF.Min(ground.HeightAt(lying) - place.Y, HighestRise);
        var goal = place + (lying - back) with { Y = rise };
        body.Transform.MoveTo(goal, Falling + Deeper * MathF.Abs(rise)).Eased(Ease.InQuad);
        return goal;
    }

    /// <summary>A club hits the ground: whoever is near leaps.</summary>
    public static void Shatter(SceneObject brute)
    {
        var place = brute.Transform.Position + brute.Transform.Forward * 1.5f;
        BattleEffects.Quake.Show(place);
        brute.Quake(0.22f);
        brute.Sound("GroundStruck");
        foreach (var other in brute.Stage.FindAll<Flinch>())
        {
            var way = other.Transform.Position - place;
            if (other.Object != brute && way.Length() < QuakeRadius)
                other.Take(Vector3.Normalize(way + Vector3.UnitY * 1.6f) * 0.75f);
        }
    }

    /// <summary>Whoever is thrown towards the player would lie beyond the edge of the picture.</summary>
    private static Vector3 PastPlayer(Vector3 way, Quaternion heading)
    {
        var right = Vector3.Transform(Vector3.UnitX, heading);
        return Vector3.Dot(way, Vector3.Transform(Vector3.UnitZ, heading)) < 0
            ? right * MathF.CopySign(1, Vector3.Dot(way, right)) : way;
    }

    /// <summary>Nobody falls through a rock or somebody else, as long as there is a gap.</summary>
    private static Vector3 WayToFall(SceneObject body, Vector3 way)
    {
        var (place, ground) = (body.Transform.Position, body.Stage.Loop.Module<WalkableGround>());
        var heading = body.Stage.Loop.Module<MainCamera>().View.Heading;
        var others = body.Stage.FindAll<Flinch>().Where(other => other.Object != body)
            .Select(other => other.Transform.Position - place).ToList();
        return Aside.Select(turn => PastPlayer(Vector3.Transform(way, Rotations.Euler(0, turn, 0)), heading))
            .MinBy(fall => ground.IsStraight(place, place + fall * FallenBack) ? others.Count(IsMet(fall)) : int.MaxValue);

        static Func<Vector3, bool> IsMet(Vector3 fall) => other =>
            Vector3.Distance(other, fall * Math.Clamp(Vector3.Dot(other, fall), 0, FallenBack + Lying)) < Lying;
    }

    private static Vector3 Way(Vector3 from, Vector3 to) =>
        Vector3.Normalize((to - from) with { Y = 0 } + new Vector3(0, 0, 0.001f));
}
