namespace Game.Online;

/// <summary>The player's account at the game service of the platform.</summary>
public interface IPlayerProfile
{
    string Id { get; }

    string Name { get; }
}

public abstract record PlayerProfile(string Id, string Name) : IPlayerProfile;

public sealed record PlayerProfileGoogle(string Id, string Name) : PlayerProfile(Id, Name);

public sealed record PlayerProfileApple(string Id, string Name) : PlayerProfile(Id, Name);
