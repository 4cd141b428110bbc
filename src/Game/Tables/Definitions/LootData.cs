namespace Game.Tables;

/// <summary>Settings for the movement of loot items. Several currencies can share them.</summary>
public sealed class LootData : Definition
{
    public static LootData Default { get; } = new() { Name = nameof(Default) };

    public LootDropData LootDropData { get; init; } = new();

    /// <summary>The flight from a stock or a unit's back to a payment, a zone or the hero.</summary>
    public LootDropData LootDropOnSpendData { get; init; } = new();

    public LootDropOnGroundData LootDropOnGroundData { get; init; } = new();

    public LootFlyToResourceData LootFlyToResourceData { get; init; } = new();

    /// <summary>Height of an item in a carried stack.</summary>
    public float SizeInStack { get; init; } = 0.5f;

    public Template? FvxDestroyFromStack { get; init; }

    /// <summary>Whether carried items stand upright.</summary>
    public bool ShouldRotateInStack { get; init; }

    /// <summary>Maximum duration of a payment in a zone, in seconds.</summary>
    public float MaxSpendDuration { get; init; } = 3;

    /// <summary>Maximum time until all items have started to fly to a zone or from it, in seconds.</summary>
    public float MaxDropDuration { get; init; } = 3;

    public float GetDropFullDuration() => LootDropData.DurationDrop + LootDropData.DurationFlyToTarget;
}

public sealed record LootDropData
{
    /// <summary>Maximum number of items. For larger amounts, each item represents several units.</summary>
    public int MaxLootCount { get; init; } = 10;

    public float SpawnDelayInSequence { get; init; } = 0.1f;

    public float SpendDelayInSequence { get; init; } = 0.1f;

    public float DurationDrop { get; init; } = 0.5f;

    /// <summary>Maximum random deviation from <see cref="DurationDrop"/>.</summary>
    public float DurationDropRandom { get; init; } = 0.1f;

    public Ease DropCurveEase { get; init; } = Ease.Linear;

    public float DurationFlyToTarget { get; init; } = 0.2f;

    /// <summary>Height as a function of the progress, as a multiple of <see cref="CurveUpMult"/>.</summary>
    public Func<float, float> DropCurve { get; init; } = static progress => 4 * progress * (1 - progress);

    /// <summary>Height of the arc, in world units.</summary>
    public float CurveUpMult { get; init; } = 1;

    /// <summary>
    /// Distance that an item without a target moves forwards, in world units. With a target, 1 leads half-way there, and
    /// larger values lead closer to it.
    /// </summary>
    public float CurveForwardMult { get; init; } = 1;

    /// <summary>
    /// How far the path of items that are tossed to a position curves to the right on the screen, in world units. This
    /// keeps two kinds of goods apart.
    /// </summary>
    public float TossAside { get; init; }

    /// <summary>Maximum random distance to either side, in world units.</summary>
    public float RandomWidthMultiplier { get; init; } = 1;

    public Func<float, float> ScaleCurve { get; init; } = static _ => 1;

    /// <summary>Range of the random rotation speed, in degrees per second.</summary>
    public (float Min, float Max) XRotationRandom { get; init; } = (360, 720);

    /// <inheritdoc cref="XRotationRandom"/>
    public (float Min, float Max) YRotationRandom { get; init; } = (360, 720);

    /// <inheritdoc cref="XRotationRandom"/>
    public (float Min, float Max) ZRotationRandom { get; init; } = (360, 720);
}

public sealed record LootDropOnGroundData
{
    public LootDropData LootDropData { get; init; } = new();

    public float DurationFlyToGround { get; init; } = 0.1f;

    /// <summary>Distance within which the hero picks up the item.</summary>
    public float DropRadius { get; init; } = 3;

    /// <summary>Minimum speed at which the hero picks up the item, as a fraction of his normal speed.</summary>
    public float MinMoveCharacterNormalizeSpeed { get; init; } = 0.3f;

    /// <summary>Seconds that an item lies on the ground before it can be picked up.</summary>
    public float LootStartDelay { get; init; } = 1;

    public float LootStartDelayRandom { get; init; } = 0.1f;

    public float GroundOffsetY { get; init; } = 1;
}

public sealed record LootFlyToResourceData
{
    /// <summary>
    /// How far the path curves to the side, as a function of the progress and a multiple of <see
    /// cref="RandomCurveModificator"/>.
    /// </summary>
    public Func<float, float> DropCurve { get; init; } = static progress => 1 - progress;

    public Func<float, float> ScaleCurve { get; init; } = static _ => 1;

    /// <summary>Factor for the progress of the flight, as a function of the elapsed time from 0 to 1.</summary>
    public Func<float, float> TimeScaleCurve { get; init; } = static _ => 1;

    /// <summary>Range of the random width of the curve, in world units.</summary>
    public (float Min, float Max) RandomCurveModificator { get; init; } = (0, 5);

    public float DurationDrop { get; init; } = 0.5f;

    public float SpendDelayInSequence { get; init; } = 0.2f;

    public float MaxSpendDuration { get; init; } = 3;

    public Ease DropCurveEase { get; init; } = Ease.Linear;

    /// <inheritdoc cref="LootDropData.XRotationRandom"/>
    public (float Min, float Max) XRotationRandom { get; init; } = (360, 720);

    /// <inheritdoc cref="LootDropData.XRotationRandom"/>
    public (float Min, float Max) YRotationRandom { get; init; } = (360, 720);

    /// <inheritdoc cref="LootDropData.XRotationRandom"/>
    public (float Min, float Max) ZRotationRandom { get; init; } = (360, 720);
}
