using Content.Clips;

namespace Content.Units;

/// <summary>What one sees somebody do.</summary>
internal sealed class Activity(SceneObject body)
{
    private static readonly Clip[] Work = [PeopleClips.Chop, PeopleClips.Mine, PeopleClips.Shear, PeopleClips.CastLine,
        PeopleClips.WaitForFish, PeopleClips.PullFish];

    private readonly AnimatorLayer _legs = body.Get<StateAnimator>()!.Layer(FigureAnimator.Body)!;
    private readonly AnimatorLayer _hands = body.Get<StateAnimator>()!.Layer(FigureAnimator.Hands)!;

    /// <summary>With his whole body, or with his weapon alone.</summary>
    public bool IsCheering => _legs.Current?.Name == "victory"
        || (_legs.Current?.Name == "idle" && _hands.Current?.Name == "jeer");

    /// <summary>In the middle of a blow at a tree, a rock or a sheep, or with his line in the water.</summary>
    public bool IsHarvesting => _hands.Current?.Clip is { } clip && Array.IndexOf(Work, clip) >= 0;

    public bool IsWalking => _legs.Current?.Name is "walk" or "run";

    public bool HasFreeHands => _hands.Current?.Name == "free";

    /// <summary>Feet apart, whatever his weapon does.</summary>
    public bool IsInStance => _legs.Current?.Name == "stance";

    /// <summary>Waits for the next blow.</summary>
    public bool IsOnGuard => IsInStance && _hands.Current?.Name == "guard";

    /// <summary>Strikes, or is about to, also on his way.</summary>
    public bool IsFighting => IsInStance || _hands.Current?.Name is "guard" or "strike" or "shoot" or "attack";

    /// <summary>Goods fly to him or from him.</summary>
    public bool IsHandling => _hands.Current?.Name is FigureAnimator.Catch or FigureAnimator.HandOut;

    public bool IsIdle => _legs.Current?.Name == "idle" && (HasFreeHands || IsHandling || _hands.Current?.Name == "stack");
}
