using Engine.Animation;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Content.Units;

/// <summary>Changes the features of a hero: he is bold while he fights, and glad of good news.</summary>
public sealed class Expression(MeshRenderer features) : SceneComponent
{
    private const float BoldSeconds = 1.6f;

    /// <summary>One set serves all heroes.</summary>
    private static readonly Mesh[] Moods =
    [
        .. Enum.GetValues<Mood>().Select(static mood =>
            Features.Of(mood).ToMesh($"Features: {mood}", Finish.Bright)),
    ];

    private AnimatorLayer? _hands;
    private float _left;

    public static Mesh MeshOf(Mood mood) => Moods[(int)mood];

    /// <param name="seconds">After that he is content again.</param>
    public void Show(Mood mood, float seconds)
    {
        features.Mesh = MeshOf(mood);
        _left = seconds;
    }

    protected override void OnUpdate()
    {
        _hands ??= Get<StateAnimator>()!.Layer(FigureAnimator.Hands)!;
        if (_hands.Current?.Name is "strike" or "shoot" or "attack")
            Show(Mood.Bold, BoldSeconds);
        if (_left > 0 && (_left -= Clock.UnscaledDelta) <= 0)
            features.Mesh = MeshOf(Mood.Content);
    }
}
