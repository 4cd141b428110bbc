using Game.Tables;

namespace Game.Goods;

/// <summary>Moves and rotates a loot item. A new movement replaces the current one.</summary>
internal sealed class LootMotion(SceneComponent item, Transform view, ILootWorld lootWorld)
{
    /// <summary>Fraction of a flight to a counter after which the item is drawn in front of everything else.</summary>
    private const float BringToFrontAt = 0.5f;

    /// <summary>Fraction at the end of a flight in which the model returns from its detour around the hero's face.</summary>
    private const float ReturnFraction = 0.2f;

    /// <summary>Fraction of the sideways curve by which a toss starts beside the chest, where the hand is.</summary>
    private const float HandFraction = 0.4f;

    private Tween? _flightTween;
    private Tween? _tumbleTween;

    private Transform ItemTransform => item.Transform;

    /// <summary>Moves in an arc that ends about half-way to a target that may move. Another flight has to follow.</summary>
    /// <param name="strength">Factor for the length and height of the arc.</param>
    /// <param name="target">Returns null if there is none. The item then moves forwards.</param>
    public void Leap(LootDropData data, float seconds, float strength, Func<Vector3?> target, Action complete)
    {
        var start = ItemTransform.Position;
        var forward = ItemTransform.Forward;
        var up = ItemTransform.Up;
        var right = ItemTransform.Right;
        var sideDistance = GetRandom((-1, 1)) * data.RandomWidthMultiplier;
        StartFlight(Change.Value(0f, 1, seconds, Update).Eased(data.DropCurveEase), complete);

        void Update(float progress)
        {
            var position = start + right * (progress * sideDistance);
            var forwardDistance = progress * data.CurveForwardMult * strength;

            // Always below 1, so that even a strong leap doesn't overshoot the target.
            var fractionToTarget = forwardDistance / (1 + forwardDistance);

            // Never based on the last position: each frame would overshoot more than the one before.
            position = target() is { } goal
                ? Vector3.Lerp(position, goal with { Y = position.Y }, fractionToTarget)
                : position + forward * forwardDistance;
            MoveTo(position + up * (data.DropCurve(progress) * data.CurveUpMult * strength));
        }
    }

    /// <summary>
    /// Moves in a single arc to a fixed position. All items follow the same path, so that they look like a stream.
    /// </summary>
    public void Toss(LootDropData data, Vector3 position, Action complete)
    {
        var sideways = Vector3.Transform(Vector3.UnitX * data.TossAside, lootWorld.CameraRotation);
        var start = ItemTransform.Position + sideways * HandFraction;
        ItemTransform.Position = start;

        var arc = sideways + Vector3.UnitY * data.CurveUpMult;
        var seconds = data.DurationDrop + data.DurationFlyToTarget;
        StartFlight(Change.Value(0f, 1, seconds, Update).Eased(Ease.Linear), complete);

        void Update(float progress)
        {
            // A parabola, which is 0 at both ends of the flight and 1 in the middle.
            var arcFraction = 4 * progress * (1 - progress);
            MoveTo(Vector3.Lerp(start, position, progress) + arc * arcFraction);
        }
    }

    /// <summary>Moves in a straight line to a point that may move.</summary>
    /// <param name="end">
    /// Returns the target, or null if it no longer exists. Then the flight ends at the current position.
    /// </param>
    public void FlyTo(Func<Vector3?> end, float seconds, Action complete)
    {
        var start = ItemTransform.Position;
        StartFlight(Change.Value(0f, 1, seconds, Update).Eased(Ease.Linear), complete);

        void Update(float progress)
        {
            if (end() is { } endPosition)
            {
                MoveTo(Vector3.Lerp(start, endPosition, progress), MathF.Min(1, (1 - progress) / ReturnFraction));
                return;
            }

            _flightTween?.Kill();
            complete();
        }
    }

    /// <summary>
    /// Moves in an arc to a counter on the screen, facing the camera. It approaches from below along the edge of the screen,
    /// so that it doesn't cover any text.
    /// </summary>
    /// <param name="counter">Returns the position of the counter in the level.</param>
    /// <param name="bringToFront">
    /// Called when the item is so close to the camera that no object of the level is in front of it.
    /// </param>
    public void FlyToCounter(LootFlyToResourceData data, Func<Vector3> counter, Action bringToFront, Action complete)
    {
        var start = ItemTransform.Position;
        var isInFront = false;
        ItemTransform.Rotation = lootWorld.CameraRotation;
        var arcWidth = GetRandom(data.RandomCurveModificator);
        StartFlight(Change.Value(0f, 1, data.DurationDrop, Update).Eased(data.DropCurveEase), complete);

        var rotationSpeed =
            new Vector3(GetRandom(data.XRotationRandom), GetRandom(data.YRotationRandom), GetRandom(data.ZRotationRandom));
        Tumble(data.DurationDrop, data.ScaleCurve, rotationSpeed);

        void Update(float time)
        {
            var progress = data.TimeScaleCurve(time) * time;
            var left = Vector3.Transform(-Vector3.UnitX, lootWorld.CameraRotation);
            var up = Vector3.Transform(Vector3.UnitY, lootWorld.CameraRotation);
            var goal = counter();

            // A curve that first leads to the point below the counter, at the height of the start.
            var below = goal + up * Vector3.Dot(start - goal, up);
            var rising = Vector3.Lerp(start, below, progress);
            var approaching = Vector3.Lerp(below, goal, progress);
            var position = Vector3.Lerp(rising, approaching, progress);
            MoveTo(position + left * (data.DropCurve(progress) * progress * arcWidth));
            if (progress < BringToFrontAt || isInFront)
                return;

            isInFront = true;
            bringToFront();
        }
    }

    /// <summary>Rotates and scales the model during a flight.</summary>
    public void Tumble(LootDropData data, float seconds)
    {
        var rotationSpeed =
            new Vector3(GetRandom(data.XRotationRandom), GetRandom(data.YRotationRandom), GetRandom(data.ZRotationRandom));
        Tumble(seconds, data.ScaleCurve, rotationSpeed);
    }

    /// <summary>Moves to a position on the ground and turns upright.</summary>
    public void Settle(Vector3 position, float seconds, Action complete)
    {
        _tumbleTween?.Kill();
        _tumbleTween = view.TurnTo(Vector3.Zero, seconds);
        FlyTo(() => position, seconds, complete);
    }

    public void Stop()
    {
        _flightTween?.Kill();
        _flightTween = null;
        _tumbleTween?.Kill();
        _tumbleTween = null;
        view.LocalPosition = Vector3.Zero;
    }

    /// <summary>Returns a random number.</summary>
    public float GetRandom((float Min, float Max) range) =>
        range.Min + (range.Max - range.Min) * item.Loop.Random.NextSingle();

    /// <summary>Moves the item. Only its model avoids the hero's face, not the item itself.</summary>
    /// <param name="detourFraction">How far the model moves aside, from 0 to 1.</param>
    private void MoveTo(Vector3 position, float detourFraction = 1)
    {
        ItemTransform.Position = position;
        view.Position = Vector3.Lerp(position, lootWorld.GetPositionBesideHero(position), detourFraction);
    }

    private void StartFlight(Tween flight, Action complete)
    {
        _flightTween?.Kill();
        _flightTween = flight.OnComplete(complete).EndWith(item);

        // The item is drawn before the first update of the tween, and would appear on the hero's face for a frame.
        MoveTo(ItemTransform.Position);
    }

    /// <param name="scaleCurve">Returns the scale for the progress of the flight.</param>
    /// <param name="rotationSpeed">Degrees per second.</param>
    private void Tumble(float seconds, Func<float, float> scaleCurve, Vector3 rotationSpeed)
    {
        _tumbleTween?.Kill();
        var fullScale = view.LocalScale;

        // The item is drawn before the first update of the tween, and would appear in its full size for a frame.
        view.LocalScale = fullScale * scaleCurve(0);
        _tumbleTween = Change.Value(0f, 1, seconds, progress =>
        {
            view.Rotate(rotationSpeed * item.Clock.Delta);
            view.LocalScale = fullScale * scaleCurve(progress);
        }).EndWith(item);
    }
}
