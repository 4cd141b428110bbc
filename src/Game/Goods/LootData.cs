using Game.Tables;

namespace Game.Goods;

/// <summary>How the items of a currency leap, fly and lie. Several currencies may share one.</summary>
public sealed class LootData : Definition
{
    public static LootData Usual { get; } = new() { Name = nameof(Usual) };

    public LootDropData LootDropData { get; init; } = new();

    /// <summary>The leap from a pile or a back into a wallet, a zone or the hero.</summary>
    public LootDropData LootDropOnSpendData { get; init; } = new();

    public LootDropOnGroundData LootDropOnGroundData { get; init; } = new();

    public LootFlyToResourceData LootFlyToResourceData { get; init; } = new();

    /// <summary>The height that an item takes in a carried stack.</summary>
    public float SizeInStack { get; init; } = 0.5f;

    public Template? FvxDestroyFromStack { get; init; }

    /// <summary>Carried items stand on end.</summary>
    public bool ShouldRotateInStack { get; init; }

    /// <summary>However much is paid into a zone, it takes no longer than this.</summary>
    public float MaxSpendDuration { get; init; } = 3;

    /// <summary>However many items go to a zone or come from there, all have set out after this.</summary>
    public float MaxDropDuration { get; init; } = 3;

    public float GetDropFullDuration() => LootDropData.DurationDrop + LootDropData.DurationFlyToTarget;
}

public sealed record LootDropData
{
    public int MaxLootCount { get; init; } = 10;

    public float SpawnDelayInSequence { get; init; } = 0.1f;

    public float SpendDelayInSequence { get; init; } = 0.1f;

    public float DurationDrop { get; init; } = 0.5f;

    /// <summary>An item's leap is up to this much longer or shorter.</summary>
    public float DurationDropRandom { get; init; } = 0.1f;

    public Ease DropCurveEase { get; init; } = Ease.Linear;

    public float DurationFlyToTarget { get; init; } = 0.2f;

    /// <summary>Height over the progress of the leap.</summary>
    public Func<float, float> DropCurve { get; init; } = static progress => 4 * progress * (1 - progress);

    public float CurveUpMult { get; init; } = 1;

    public float CurveForwardMult { get; init; } = 1;

    /// <summary>What is tossed to a place bows so far to the right, as the player sees it: two kinds don't mix on their way.</summary>
    public float TossAside { get; init; }

    public float RandomWidthMultiplier { get; init; } = 1;

    public Func<float, float> ScaleCurve { get; init; } = static _ => 1;

    /// <summary>Degrees a second, drawn for each item.</summary>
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

    /// <summary>The hero picks up what is closer than this.</summary>
    public float DropRadius { get; init; } = 3;

    /// <summary>Standing still picks up nothing.</summary>
    public float MinMoveCharacterNormalizeSpeed { get; init; } = 0.3f;

    /// <summary>Seconds on the ground before it can be picked up.</summary>
    public float LootStartDelay { get; init; } = 1;

    public float LootStartDelayRandom { get; init; } = 0.1f;

    public float GroundOffsetY { get; init; } = 1;
}

public sealed record LootFlyToResourceData
{
    /// <summary>How far the way bows to the side.</summary>
    public Func<float, float> DropCurve { get; init; } = static progress => 1 - progress;

    public Func<float, float> ScaleCurve { get; init; } = static _ => 1;

    public Func<float, float> TimeScaleCurve { get; init; } = static _ => 1;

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
