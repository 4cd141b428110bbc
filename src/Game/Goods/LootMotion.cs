namespace Game.Goods;

/// <summary>Moves and turns a loot item. It is on one way at a time: a new one ends the one before.</summary>
internal sealed class LootMotion(SceneComponent item, Transform view, ILootWorld world)
{
    private const float HalfWay = 0.5f;

    /// <summary>The last part of a way to somebody's back, which may be before his face.</summary>
    private const float ToBack = 0.2f;

    /// <summary>The part of a toss's bow by which it leaves the hand on that side, and not the chest.</summary>
    private const float ToHand = 0.4f;

    private Tween? _way;
    private Tween? _tumble;

    private Transform Item => item.Transform;

    /// <summary>
    /// An arc towards somebody who may walk on meanwhile. As it gets nearer its steps get shorter: it ends half-way, and
    /// a quick dash does the rest.
    /// </summary>
    /// <param name="strength">Of the arc's length and height.</param>
    public void Leap(LootDropData data, float seconds, float strength, Func<Vector3> direction, Action then)
    {
        var (start, up, right) = (Item.Position, Item.Up, Item.Right);
        var side = Between((-1, 1)) * data.RandomWidthMultiplier;
        Go(Change.Value(0f, 1, seconds, part => Show(start
            + direction() * (part * data.CurveForwardMult * strength)
            + up * (data.DropCurve(part) * data.CurveUpMult * strength)
            + right * (part * side))).Eased(data.DropCurveEase), then);
    }

    /// <summary>In one bow from hand to place: what follows each other is a stream.</summary>
    public void Toss(LootDropData data, Vector3 place, Action then)
    {
        var aside = Vector3.Transform(Vector3.UnitX * data.TossAside, world.CameraRotation);
        var (start, bow) = (Item.Position += aside * ToHand, aside + Vector3.UnitY * data.CurveUpMult);
        Go(Change.Value(0f, 1, data.DurationDrop + data.DurationFlyToTarget,
            part => Show(Vector3.Lerp(start, place, part) + bow * (4 * part * (1 - part)))).Eased(Ease.Linear), then);
    }

    /// <summary>Straight to a point that may move.</summary>
    /// <param name="end">None once there is nobody to fly to any more: the flight ends where it is.</param>
    public void FlyTo(Func<Vector3?> end, float seconds, Action then)
    {
        var start = Item.Position;
        Go(Change.Value(0f, 1, seconds, part =>
        {
            if (end() is { } place)
            {
                Show(Vector3.Lerp(start, place, part), MathF.Min(1, (1 - part) / ToBack));
                return;
            }

            _way?.Kill();
            then();
        }).Eased(Ease.Linear), then);
    }

    /// <summary>
    /// In a bow to a counter on the screen, with its face to the player. It comes from below, along the picture's edge, and
    /// crosses nothing that can be read.
    /// </summary>
    /// <param name="rise">Called when it has come so near that nothing in the world is before it any more.</param>
    public void FlyToCounter(LootFlyToResourceData data, Func<Vector3> counter, Action rise, Action then)
    {
        var (start, hasRisen) = (Item.Position, false);
        Item.Rotation = world.CameraRotation;
        var bow = Between(data.RandomCurveModificator);
        Go(Change.Value(0f, 1, data.DurationDrop, time =>
        {
            var part = data.TimeScaleCurve(time) * time;
            var left = Vector3.Transform(-Vector3.UnitX, world.CameraRotation);
            var (goal, up) = (counter(), Vector3.Transform(Vector3.UnitY, world.CameraRotation));
            var below = goal + up * Vector3.Dot(start - goal, up);
            Show(Vector3.Lerp(Vector3.Lerp(start, below, part), Vector3.Lerp(below, goal, part), part)
                + left * (data.DropCurve(part) * part * bow));
            if (part < HalfWay || hasRisen)
                return;
            hasRisen = true;
            rise();
        }).Eased(data.DropCurveEase), then);
        Tumble(data.DurationDrop, data.ScaleCurve,
            new(Between(data.XRotationRandom), Between(data.YRotationRandom), Between(data.ZRotationRandom)));
    }

    public void Tumble(LootDropData data, float seconds) => Tumble(seconds, data.ScaleCurve,
        new(Between(data.XRotationRandom), Between(data.YRotationRandom), Between(data.ZRotationRandom)));

    /// <summary>Comes to lie, the right way up.</summary>
    public void Settle(Vector3 place, float seconds, Action then)
    {
        _tumble?.Kill();
        _tumble = view.TurnTo(Vector3.Zero, seconds);
        FlyTo(() => place, seconds, then);
    }

    public void Stop()
    {
        _way?.Kill();
        _tumble?.Kill();
        _way = _tumble = null;
        view.LocalPosition = Vector3.Zero;
    }

    public float Between((float Min, float Max) range) =>
        range.Min + (range.Max - range.Min) * item.Loop.Random.NextSingle();

    /// <summary>For the rules it is there; the player sees it pass beside the hero's face.</summary>
    private void Show(Vector3 place, float aside = 1)
    {
        Item.Position = place;
        view.Position = Vector3.Lerp(place, world.BesideHero(place), aside);
    }

    private void Go(Tween way, Action then)
    {
        _way?.Kill();
        _way = way.OnComplete(then).EndWith(item);
        // It is drawn before its first step: what sets out from the hero would flash up on his face.
        Show(Item.Position);
    }

    /// <param name="rates">Degrees a second.</param>
    private void Tumble(float seconds, Func<float, float> scale, Vector3 rates)
    {
        _tumble?.Kill();
        var size = view.LocalScale;
        // It is drawn before its first step, and would flash up in its full size.
        view.LocalScale = size * scale(0);
        _tumble = Change.Value(0f, 1, seconds, part =>
        {
            view.Rotate(rates * item.Clock.Delta);
            view.LocalScale = size * scale(part);
        }).EndWith(item);
    }
}
