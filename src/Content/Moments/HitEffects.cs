using Content.Effects;
using Content.Units;
using Game.Effects;
using Game.Units;

namespace Content.Moments;

/// <summary>Shows what happens when a blow lands.</summary>
public static class HitEffects
{
    /// <summary>Seconds until a fallen unit disappears. The player has to see who has won.</summary>
    private const float DisappearDelay = 2.05f;

    /// <summary>
    /// Distance from the position where a unit stood to the middle of its fallen body, in world units.
    /// </summary>
    private const float FallDistance = 2.7f;

    /// <summary>Distance from the middle of a fallen body to its head, in world units.</summary>
    private const float HalfBodyLength = 0.9f;

    /// <summary>Seconds until the unit hits the ground.</summary>
    private const float FallDelay = 0.31f;

    /// <summary>Additional seconds for each world unit of height difference.</summary>
    private const float SecondsPerUnit = 0.05f;

    /// <summary>Angles between the blow and the direction of the fall in degrees, in order of preference.</summary>
    private static readonly float[] FallAngles = [0, 30, -30, 60, -60, 90, -90];

    /// <summary>Maximum height onto which a unit can be thrown, in world units.</summary>
    private const float MaxRise = 0.5f;

    /// <summary>
    /// Distance of the flash from the middle of the unit, to the side as seen by the player, in world units.
    /// </summary>
    private const float FlashOffset = 0.55f;

    /// <summary>Units flinch within this distance of a club that hits the ground, in world units.</summary>
    private const float QuakeRadius = 2.6f;

    /// <summary>Shows the trail of a blade in front of the attacker.</summary>
    public static void ShowSlash(SceneObject attacker, Vector3 target, bool isOurs) =>
        (isOurs ? BattleEffects.OurSlash : BattleEffects.TheirSlash)
            .Show(Posture.GetShownPosition(attacker), 1, DirectionTo(Posture.GetShownPosition(attacker), target));

    /// <summary>Shows how a unit is pushed back, with a flash beside it.</summary>
    /// <param name="from">Position of the attacker.</param>
    /// <param name="weight">1 for a sword, 0.6 for an arrow.</param>
    public static void ShowHit(SceneObject body, Vector3 from, float weight = 1)
    {
        var direction = DirectionTo(from, body.Transform.Position);
        body.Get<Flinch>()?.Play(direction * (0.5f * weight));

        // The flash is between both units, but in front of neither, or it would cover a face.
        var right = Vector3.Transform(Vector3.UnitX, body.Stage.Loop.Module<MainCamera>().View.Heading);
        var sideOffset = -Vector3.Dot(direction, right) * FlashOffset;
        var flashOffset = right * (MathF.CopySign(FlashOffset, sideOffset) - sideOffset) - direction * FlashOffset;
        BattleEffects.Clash.Show(Posture.GetShownPosition(body) + new Vector3(0, 1, 0) + flashOffset, 0.8f + 0.2f * weight);
    }

    /// <summary>Shows how a defeated unit is thrown back, falls and disappears.</summary>
    /// <param name="body">No longer belongs to a unit, and is destroyed at the end.</param>
    /// <param name="from">Position of the attacker.</param>
    public static void ShowFall(SceneObject body, Vector3 from)
    {
        var direction = ChooseFallDirection(body, DirectionTo(from, body.Transform.Position));
        body.Transform.Forward = -direction;
        body.Play(UnitAnimations.Death);
        var effectPosition = DropToGround(body) + direction * 2;
        new Moment(body)
            .At(FallDelay).Show(MomentEffects.SmallThud, effectPosition)
            .At(DisappearDelay).Show(BattleEffects.Gone, effectPosition).Sound("Pop")
            .At(DisappearDelay + 0.1).Call(body.Destroy);
    }

    /// <summary>
    /// Moves a falling body so that it ends up on the ground, even on a slope or beside a wall, and in front of
    /// obstacles instead of inside them.
    /// </summary>
    /// <returns>The position to which it is moved.</returns>
    public static Vector3 DropToGround(SceneObject body)
    {
        var position = body.Transform.Position;
        var ground = body.Stage.Loop.Module<WalkableGround>();
        var expectedPosition = body.Transform.TransformPoint(new Vector3(0, 0, -FallDistance));
        var isGroundNear = ground.TryFindNearest(expectedPosition, FallDistance, WalkableGround.AllAreas, out var freePosition);
        var finalPosition = isGroundNear ? freePosition : expectedPosition;

        var rise = MathF.Min(ground.HeightAt(finalPosition) - position.Y, MaxRise);
        var target = position + (finalPosition - expectedPosition) with { Y = rise };
        body.Transform.MoveTo(target, FallDelay + SecondsPerUnit * MathF.Abs(rise)).Eased(Ease.InQuad);
        return target;
    }

    /// <summary>Shows how a club hits the ground and shakes all units nearby.</summary>
    public static void ShowGroundHit(SceneObject brute)
    {
        var position = brute.Transform.Position + brute.Transform.Forward * 1.5f;
        BattleEffects.Quake.Show(position);
        brute.ShakeCamera(0.22f);
        brute.PlaySound("GroundStruck");
        foreach (var other in brute.Stage.FindAll<Flinch>())
        {
            var direction = other.Transform.Position - position;
            if (other.Object != brute && direction.Length() < QuakeRadius)
                other.Play(Vector3.Normalize(direction + Vector3.UnitY * 1.6f) * 0.75f);
        }
    }

    /// <summary>
    /// Replaces a direction towards the camera with one to the side, since the body might end up outside the screen.
    /// </summary>
    private static Vector3 AvoidCamera(Vector3 direction, Quaternion heading)
    {
        var right = Vector3.Transform(Vector3.UnitX, heading);
        var isTowardsCamera = Vector3.Dot(direction, Vector3.Transform(Vector3.UnitZ, heading)) < 0;
        return isTowardsCamera ? right * MathF.CopySign(1, Vector3.Dot(direction, right)) : direction;
    }

    /// <summary>Chooses the direction with the fewest units in the way, and without obstacles if possible.</summary>
    private static Vector3 ChooseFallDirection(SceneObject body, Vector3 direction)
    {
        var position = body.Transform.Position;
        var ground = body.Stage.Loop.Module<WalkableGround>();
        var heading = body.Stage.Loop.Module<MainCamera>().View.Heading;
        var others = body.Stage.FindAll<Flinch>().Where(other => other.Object != body)
            .Select(other => other.Transform.Position - position).ToList();
        return FallAngles
            .Select(angle => AvoidCamera(Vector3.Transform(direction, Rotations.Euler(0, angle, 0)), heading))
            .MinBy(CountObstacles);

        int CountObstacles(Vector3 fallDirection) =>
            ground.IsLineWalkable(position, position + fallDirection * FallDistance)
                ? others.Count(other => IsHit(other, fallDirection))
                : int.MaxValue;

        static bool IsHit(Vector3 other, Vector3 fallDirection)
        {
            var distance = Math.Clamp(Vector3.Dot(other, fallDirection), 0, FallDistance + HalfBodyLength);
            return Vector3.Distance(other, fallDirection * distance) < HalfBodyLength;
        }
    }

    /// <summary>Returns the horizontal direction. If both positions are the same, it is an arbitrary one.</summary>
    private static Vector3 DirectionTo(Vector3 from, Vector3 to) =>
        Vector3.Normalize((to - from) with { Y = 0 } + new Vector3(0, 0, 0.001f));
}
