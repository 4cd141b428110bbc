namespace Zindle.Animator;

/// <summary>An action that is called when a clip reaches the event with this key.</summary>
public sealed record ZindleAnimatorEvent(string Key, Action Event)
{
    public int EventHash { get; } = NameHash.Of(Key);

    public void Invoke() => Event();
}
