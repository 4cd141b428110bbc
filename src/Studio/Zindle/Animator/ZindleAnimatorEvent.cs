namespace Zindle.Animator;

/// <summary>What an animator does when a clip reaches the event of this key.</summary>
public sealed record ZindleAnimatorEvent(string Key, Action Event)
{
    public int EventHash { get; } = NameHash.Of(Key);

    public void Invoke() => Event();
}
