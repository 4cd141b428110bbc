namespace Content.Units;

/// <summary>Changes somebody's face: he is bold while he fights, and glad of good news.</summary>
/// <param name="face">His features, or all of his head.</param>
/// <param name="meshOf">How it looks.</param>
public sealed class Expression(MeshRenderer face, Func<Mood, Mesh> meshOf) : SceneComponent
{
    private const float BoldSeconds = 1.6f, HappySeconds = 1;

    /// <summary>One set serves all heroes.</summary>
    private static readonly Mesh[] Moods =
    [
        .. Enum.GetValues<Mood>().Select(static mood =>
            Features.Of(mood).ToMesh($"Features: {mood}", Finish.Bright)),
    ];

    private Activity? _activity;
    private float _left;

    /// <summary>Features without a head.</summary>
    public static Mesh MeshOf(Mood mood) => Moods[(int)mood];

    /// <param name="seconds">After that he is content again.</param>
    public void Show(Mood mood, float seconds)
    {
        face.Mesh = meshOf(mood);
        _left = seconds;
    }

    protected override void OnUpdate()
    {
        _activity ??= new Activity(Object);
        if (_activity.IsFighting)
            Show(Mood.Bold, BoldSeconds);
        else if (_activity.IsCheering)
            Show(Mood.Happy, HappySeconds);
        else if (_left > 0 && (_left -= Clock.UnscaledDelta) <= 0)
            face.Mesh = meshOf(Mood.Content);
    }
}
