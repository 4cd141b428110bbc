using Game.Tables;

namespace Game.Goods;

/// <summary>Moves and rotates a loot item. A new movement replaces the current one.</summary>
internal sealed class LootMotion(SceneComponent item, Transform view, ILootWorld world)
{
    private const float BringToFrontAt = 0.5f;

    /// <summary>Fraction at the end of a flight in which the model returns from its detour around the hero's face.</summary>
    private const float ReturnFraction = 0.2f;

    /// <summary>Fraction of the sideways curve by which a toss starts beside the chest, where the hand is.</summary>
    private const float HandFraction = 0.4f;

    private Tween? _flight;
    private Tween? _tumble;

    private Transform Item => item.Transform;

    /// <summary>Moves in an arc that ends about half-way to a target that may move. Another flight has to follow.</summary>
    /// <param name="strength">Factor for the length and height of the arc.</param>
    /// <param name="target">Returns null if there is none. The item then moves forwards.</param>
    public void Leap(LootDropData data, float seconds, float strength, Func<Vector3?> target, Action complete)
    {
        var start = Item.Position;
        var forward = Item.Forward;
        var up = Item.Up;
        var right = Item.Right;
        var side = Between((-1, 1)) * data.RandomWidthMultiplier;
        StartFlight(Change.Value(0f, 1, seconds, progress =>
        {
            var place = start + right * (progress * side);
            var reach = progress * data.CurveForwardMult * strength;

            // Never based on the last position: each frame would overshoot more than the one before.
            place = target() is { } goal
                ? Vector3.Lerp(place, goal with { Y = place.Y }, reach / (1 + reach))
                : place + forward * reach;
            MoveTo(place + up * (data.DropCurve(progress) * data.CurveUpMult * strength));
        }).Eased(data.DropCurveEase), complete);
    }

    /// <summary>
    /// Moves in a single arc to a fixed position. All items follow the same path, so that they look like a stream.
    /// </summary>
    public void Toss(LootDropData data, Vector3 place, Action complete)
    {
        var sideways = Vector3.Transform(Vector3.UnitX * data.TossAside, world.CameraRotation);
        var start = Item.Position += sideways * HandFraction;
        var arc = sideways + Vector3.UnitY * data.CurveUpMult;
        StartFlight(Change.Value(0f, 1, data.DurationDrop + data.DurationFlyToTarget,
            progress => MoveTo(Vector3.Lerp(start, place, progress) + arc * (4 * progress * (1 - progress))))
            .Eased(Ease.Linear), complete);
    }

    /// <summary>Moves in a straight line to a point that may move.</summary>
    /// <param name="end">
    /// Returns the target, or null if it no longer exists. Then the flight ends at the current position.
    /// </param>
    public void FlyTo(Func<Vector3?> end, float seconds, Action complete)
    {
        var start = Item.Position;
        StartFlight(Change.Value(0f, 1, seconds, progress =>
        {
            if (end() is { } place)
            {
                MoveTo(Vector3.Lerp(start, place, progress), MathF.Min(1, (1 - progress) / ReturnFraction));
                return;
            }

            _flight?.Kill();
            complete();
        }).Eased(Ease.Linear), complete);
    }

    /// <summary>
    /// Moves in an arc to a counter on the screen, facing the camera. It approaches from below along the edge of the screen,
    /// so that it doesn't cover any text.
    /// </summary>
    /// <param name="bringToFront">Called when it is so close to the camera that no object of the level is in front of it.</param>
    public void FlyToCounter(LootFlyToResourceData data, Func<Vector3> counter, Action bringToFront, Action complete)
    {
        var start = Item.Position;
        var isInFront = false;
        Item.Rotation = world.CameraRotation;
        var arc = Between(data.RandomCurveModificator);
        StartFlight(Change.Value(0f, 1, data.DurationDrop, time =>
        {
            var progress = data.TimeScaleCurve(time) * time;
            var left = Vector3.Transform(-Vector3.UnitX, world.CameraRotation);
            var goal = counter();
            var up = Vector3.Transform(Vector3.UnitY, world.CameraRotation);
            var below = goal + up * Vector3.Dot(start - goal, up);
            MoveTo(Vector3.Lerp(Vector3.Lerp(start, below, progress), Vector3.Lerp(below, goal, progress), progress)
                + left * (data.DropCurve(progress) * progress * arc));
            if (progress < BringToFrontAt || isInFront)
                return;

            isInFront = true;
            bringToFront();
        }).Eased(data.DropCurveEase), complete);
        Tumble(data.DurationDrop, data.ScaleCurve,
            new(Between(data.XRotationRandom), Between(data.YRotationRandom), Between(data.ZRotationRandom)));
    }

    public void Tumble(LootDropData data, float seconds) => Tumble(seconds, data.ScaleCurve,
        new(Between(data.XRotationRandom), Between(data.YRotationRandom), Between(data.ZRotationRandom)));

    /// <summary>Moves to a position on the ground and turns upright.</summary>
    public void Settle(Vector3 place, float seconds, Action complete)
    {
        _tumble?.Kill();
        _tumble = view.TurnTo(Vector3.Zero, seconds);
        FlyTo(() => place, seconds, complete);
    }

    public void Stop()
    {
        _flight?.Kill();
        _tumble?.Kill();
        _flight = _tumble = null;
        view.LocalPosition = Vector3.Zero;
    }

    public float Between((float Min, float Max) range) =>
        range.Min + (range.Max - range.Min) * item.Loop.Random.NextSingle();

    /// <summary>Moves the item. Only its model avoids the hero's face, not the item itself.</summary>
    private void MoveTo(Vector3 place, float fraction = 1)
    {
        Item.Position = place;
        view.Position = Vector3.Lerp(place, world.BesideHero(place), fraction);
    }

    private void StartFlight(Tween flight, Action complete)
    {
        _flight?.Kill();
        _flight = flight.OnComplete(complete).EndWith(item);

        // The item is drawn before the first update of the tween, and would appear on the hero's face for a frame.
        MoveTo(Item.Position);
    }

    /// <param name="rates">Degrees per second.</param>
    private void Tumble(float seconds, Func<float, float> scale, Vector3 rates)
    {
        _tumble?.Kill();
        var size = view.LocalScale;

        // The item is drawn before the first update of the tween, and would appear in its full size for a frame.
        view.LocalScale = size * scale(0);
        _tumble = Change.Value(0f, 1, seconds, progress =>
        {
            view.Rotate(rates * item.Clock.Delta);
            view.LocalScale = size * scale(progress);
        }).EndWith(item);
    }
}
