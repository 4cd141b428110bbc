using Zindle.Animator;

namespace Content.Clips;

/// <summary>What goods do on a shelf and on the ground. Hundreds lie about: at rest they cost nothing.</summary>
internal static class LootClips
{
    private static readonly ZindleAnimatorClips All = new()
    {
        { "show", Moves.Size(Popping.SecondsIn, Popping.In) },
        // Nobody takes it off its shelf: it has to be gone at the end.
        { "hide", Moves.Size(Popping.SecondsOut, new Curve { { 0, 1 }, { 0.99f, 0.7f, Ease.InQuad }, { 1, 0.01f } }) },
        { "onGround", Moves.Size(0.4f, new Curve { { 0, 1 }, { 0.25f, 0.75f, Ease.OutQuad }, { 0.6f, 1.12f }, { 1, 1 } }) },
    };

    public static ZindleAnimator Animator() => new() { Clips = All };
}
