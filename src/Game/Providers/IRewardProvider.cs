namespace Game.Providers;

/// <summary>Makes rewards as large as the player's level deserves.</summary>
public interface IRewardProvider
{
    /// <param name="columnName">A column of multipliers in the currencies' table.</param>
    float GetMult(string columnName);
}
