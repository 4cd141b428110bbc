namespace Game.Online;

/// <summary>Who the player is to the game service of his platform.</summary>
public interface IPlayerProfile
{
    string Id { get; }

    string Name { get; }
}

public abstract record PlayerProfile(string Id, string Name) : IPlayerProfile;

public sealed record PlayerProfileGoogle(string Id, string Name) : PlayerProfile(Id, Name);

public sealed record PlayerProfileApple(string Id, string Name) : PlayerProfile(Id, Name);
