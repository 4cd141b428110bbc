/*
 * Aim runs one step of aiming, scaled by the time in clock.Delta. It moves the marker first,
 * because turning, trajectory and highlighting all read the marker's new position. Which targets
 * are lit is stored in the units and buildings themselves, so they stay lit until a later Aim or
 * ResetHighlight finds them out of range.
 */
using Game.Units;

namespace Game.Battle;

/// <summary>
/// Moves the target marker with the stick, turns the ballista towards it, draws the trajectory, and highlights everything
/// that would be hit.
/// </summary>
public sealed class BallistaAiming(IInputProvider inputProvider, ICharactersController charactersController,
    ITargetBuildingProvider targetBuildingProvider, Clock clock)
{
    private const int TrajectorySteps = 50;

    public void Aim(GameEntity entity)
    {
        var ballista = entity.Ballista.Data;
        if (ballista.TargetIndicator is not { } marker)
            return;

        MoveMarker(ballista, marker);
        Turn(ballista, marker.Transform.Position);
        DrawTrajectory(entity, marker.Transform.Position);
        // Without attack settings the range is 0, which lights nothing.
        Highlight(marker.Transform.Position, ballista.AttackSettings?.SplashRange ?? 0);
    }

    /// <summary>
    /// The comparison in Highlight is strict, so even a target exactly at the origin isn't closer
    /// than 0 and goes dark.
    /// </summary>
    public void ResetHighlight() => Highlight(Vector3.Zero, range: 0);

    /// <summary>Moves the marker. It stays inside the target bounds, if there are any.</summary>
    private void MoveMarker(OcBallista ballista, BallistaTargetIndicator marker)
    {
        var goal = marker.Transform.Position + inputProvider.InputCameraVector * ballista.SpeedTargetMove * clock.Delta;
        var allowedPosition = goal;
        var minDistanceSquared = float.MaxValue;
        // Picks the point closest to the goal among all boxes; on a tie the earlier box wins. With
        // boxes from 0 to 10 and 15 to 20 along X, a goal at 12 clamps to 10 and 15, with squared
        // distances 4 and 9, so the marker goes to 10. A goal inside a box has distance 0 and
        // stays unchanged.
        foreach (var (center, size) in ballista.TargetBounds)
        {
            var positionInside = Vector3.Clamp(goal, center - size / 2, center + size / 2);
            var distanceSquared = Vector3.DistanceSquared(positionInside, goal);
            if (distanceSquared < minDistanceSquared)
            {
                allowedPosition = positionInside;
                minDistanceSquared = distanceSquared;
            }
        }

        // Only the height is taken from the ground position; X and Z stay as clamped, so the
        // marker can't leave the bounds sideways.
        CharactersHelper.HasPositionOnNavMesh(allowedPosition, out var groundPosition);
        marker.Transform.Position = allowedPosition with { Y = groundPosition.Y };
    }

    private void Turn(OcBallista ballista, Vector3 target)
    {
        if (ballista.RootRotate is not { } root)
            return;

        var direction = (target - root.Position) with { Y = 0 };
        // Closer than 0.01 units horizontally, the direction is too short to give a meaningful
        // angle, so the ballista keeps its rotation.
        if (direction.LengthSquared() < 1e-4f)
            return;

        // Atan2 takes X before Z because yaw 0 faces along +Z; a target straight along +X gives 90
        // degrees.
        var targetRotation = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), 0, 0);
        // With speed 5 and a step of 0.02 seconds, a tenth of the remaining turn is made. The
        // clamp keeps a long frame from turning past the target.
        var fraction = Math.Clamp(ballista.SpeedBallistaRotate * clock.Delta, 0, 1);
        root.Rotation = Quaternion.Normalize(Quaternion.Lerp(root.Rotation, targetRotation, fraction));
    }

    private static void DrawTrajectory(GameEntity entity, Vector3 target)
    {
        var ballista = entity.Ballista.Data;
        if (ballista.TrajectoryLineRenderer is not { } line
            || entity.Building.BulletSpawnPoint is not { } muzzle)
        {
            return;
        }

        line.Points.Clear();
        var start = muzzle.Position;
        var length = Vector3.Distance(start, target);
        var heightCurve = ballista.AttackSettings?.HeightCurve;
        // The inclusive bound gives 51 points, so that progress covers both 0 at the muzzle and 1
        // at the target.
        for (var i = 0; i <= TrajectorySteps; i++)
        {
            var progress = i / (float)TrajectorySteps;
            // The curve is relative to the distance: a value of 0.25 lifts a point by 5 on a shot
            // of length 20. Without a curve the line is straight.
            var height = length * (heightCurve?.At(progress) ?? 0);
            line.Points.Add(Vector3.Lerp(start, target, progress) + new Vector3(0, height, 0));
        }
    }

    private void Highlight(Vector3 center, float range)
    {
        // Both loops go through the enemies: GetTargets returns the opponents of a side, and GetEnemyTarget its own buildings.
        foreach (var unit in charactersController.GetTargets(isEnemy: false))
        {
            // Highlighting is switched only when the state changes, so repeated calls leave
            // targets alone that are already right.
            var isHit = CharactersHelper.FlatDistance(unit.Transform.Position, center) < range;
            if (isHit && !unit.IsHighlight)
                unit.HighlightOn();
            else if (!isHit && unit.IsHighlight)
                unit.HighlightOff();
        }

        foreach (var target in targetBuildingProvider.GetEnemyTarget(isEnemy: true))
        {
            var building = target.Entity.Building;
            var isHit = target.DistanceTo(center) < range;
            if (isHit && !building.IsHighlight)
                building.HighlightOn();
            else if (!isHit && building.IsHighlight)
                building.HighlightOff();
        }
    }
}
