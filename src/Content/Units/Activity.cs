using Content.Clips;
using static Game.Units.UnitAnimations;

namespace Content.Units;

/// <summary>Determines what a person is doing from the current animations.</summary>
internal sealed class Activity(SceneObject body)
{
    private static readonly Clip[] WorkClips =
    [
        PeopleClips.Chop, PeopleClips.Mine, PeopleClips.Shear, PeopleClips.CastLine, PeopleClips.WaitForFish,
        PeopleClips.PullFish,
    ];

    private readonly AnimatorLayer _legs = body.Get<StateAnimator>()!.Layer(FigureAnimator.Body)!;
    private readonly AnimatorLayer _hands = body.Get<StateAnimator>()!.Layer(FigureAnimator.Hands)!;

    /// <summary>Whether the person cheers, with the whole body or only with the weapon.</summary>
    public bool IsCheering => _legs.Current?.Name == Victory
        || (_legs.Current?.Name == Idle && _hands.Current?.Name == Jeer);

    /// <summary>Whether the person is working on a tree, a rock or a sheep, or fishing.</summary>
    public bool IsHarvesting => _hands.Current?.Clip is { } clip && Array.IndexOf(WorkClips, clip) >= 0;

    public bool IsWalking => _legs.Current?.Name is Walk or Run;

    public bool HasFreeHands => _hands.Current?.Name == Free;

    /// <summary>Whether the legs are in a fighting stance, whatever the hands do.</summary>
    public bool IsInStance => _legs.Current?.Name == Stance;

    /// <summary>Whether the person is waiting for the next blow.</summary>
    public bool IsOnGuard => IsInStance && _hands.Current?.Name == Guard;

    /// <summary>Whether the person attacks or is about to, also while walking.</summary>
    public bool IsFighting => IsInStance || _hands.Current?.Name is Guard or Strike or Shoot or Attack;

    /// <summary>Whether the person catches or hands out goods.</summary>
    public bool IsHandling => _hands.Current?.Name is FigureAnimator.Catch or FigureAnimator.HandOut;

    public bool IsIdle => _legs.Current?.Name == Idle && (HasFreeHands || IsHandling || _hands.Current?.Name == Carry);
}
