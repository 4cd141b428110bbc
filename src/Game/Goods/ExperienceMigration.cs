using Game.Saves;
using Game.Tables;
using Game.World;
using Migration;

namespace Game.Goods;

/// <summary>
/// Adjusts the player's experience when levels require a different amount, so that he keeps his level and the progress
/// to the next one.
/// </summary>
public sealed class ExperienceMigration : ABalanceMigrationStrategy
{
    [Inject]
    private readonly GameData _gameData = null!;

    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    [Inject]
    private readonly IPlayerService _playerService = null!;

    public required string XpCurrency { get; init; }

    /// <summary>Number of new experience points for an old one.</summary>
    public required float XpMul { get; init; }

    public override string HelpDescription => "Change experience amount, but avoid change player level";

    public override void Migrate(MigrationEventArgs args)
    {
        var player = _playerService.Player;
        if (player.Xp.CurrentValue == 0 || _currencyController.GetCurrencyDataById(XpCurrency) is not { } currency)
            return;

        var levels = _gameData.GetDataBase<LevelsData>();
        var level = player.Level.CurrentValue;
        var experience = levels.GetTotalExperienceForLevel(level);
        if (!levels.IsLastLevel(level))
            experience += (int)(GetLevelProgress(levels, player.Xp.CurrentValue) * levels.GetExperienceForLevel(level + 1));
        _currencyController.SetCurrency(new CurrencyAmount(currency, experience));
    }

    /// <summary>Returns the progress within the current level, as a fraction.</summary>
    private float GetLevelProgress(LevelsData levels, int oldExperience)
    {
        var experience = (int)MathF.Ceiling(oldExperience * XpMul);
        var level = levels.GetLevelByExperience(experience);
        var levelExperience = levels.GetExperienceForLevel(level + 1);
        if (levelExperience == 0)
            return 0;

        var gainedExperience = experience - levels.GetTotalExperienceForLevel(level);
        return (float)gainedExperience / levelExperience;
    }
}
