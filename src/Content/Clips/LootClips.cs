using Zindle.Animator;

namespace Content.Clips;

/// <summary>
/// Animations of goods on shelves and on the ground. There are hundreds of them, so they cost nothing at rest.
/// </summary>
internal static class LootClips
{
    private static readonly ZindleAnimatorClips All = new()
    {
        { "show", Moves.Size(PopAnimations.SecondsIn, PopAnimations.In) },
        // The object isn't removed from its shelf afterwards, so it has to be invisible at the end.
        { "hide", Moves.Size(PopAnimations.SecondsOut, new Curve { { 0, 1 }, { 0.99f, 0.7f, Ease.InQuad }, { 1, 0.01f } }) },
        { "onGround", Moves.Size(0.4f, new Curve { { 0, 1 }, { 0.25f, 0.75f, Ease.OutQuad }, { 0.6f, 1.12f }, { 1, 1 } }) },
    };

    public static ZindleAnimator Animator() => new() { Clips = All };
}
