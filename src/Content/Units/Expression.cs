namespace Content.Units;

/// <summary>Changes the expression of a face: bold in a fight, and happy when cheering or after good news.</summary>
/// <param name="face">Renderer of the facial features, or of the whole head.</param>
/// <param name="meshOf">Returns the mesh for a mood.</param>
public sealed class Expression(MeshRenderer face, Func<Mood, Mesh> meshOf) : SceneComponent
{
    private const float BoldSeconds = 1.6f;
    private const float HappySeconds = 1;

    /// <summary>The facial features for each mood. They are shared by all heroes.</summary>
    private static readonly Mesh[] Moods =
    [
        .. Enum.GetValues<Mood>().Select(static mood =>
            Features.Of(mood).ToMesh($"Features: {mood}", Finish.Bright)),
    ];

    private Activity? _activity;
    private float _secondsLeft;

    /// <summary>Returns the mesh of the facial features without a head.</summary>
    public static Mesh MeshOf(Mood mood) => Moods[(int)mood];

    /// <param name="seconds">Time until the face returns to normal.</param>
    public void Show(Mood mood, float seconds)
    {
        face.Mesh = meshOf(mood);
        _secondsLeft = seconds;
    }

    protected override void OnUpdate()
    {
        _activity ??= new Activity(Object);
        if (_activity.IsFighting)
            Show(Mood.Bold, BoldSeconds);
        else if (_activity.IsCheering)
            Show(Mood.Happy, HappySeconds);
        else if (_secondsLeft > 0)
            CountDown();
    }

    private void CountDown()
    {
        _secondsLeft -= Clock.UnscaledDelta;
        if (_secondsLeft <= 0)
            face.Mesh = meshOf(Mood.Content);
    }
}
