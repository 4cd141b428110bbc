using Game.Balancing;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.Upgrades;

namespace Content.Tests.Rules;

/// <summary>Upgrades have few, large levels, so that the player notices each of them.</summary>
public sealed class Steps : ContentRule
{
    /// <summary>Minimum increase of a level, as a fraction of the previous value.</summary>
    private const float MinIncrease = 0.08f;

    /// <summary>
    /// Minimum increase for damage and health. Later in the game, equipment makes up half of these values and doesn't grow
    /// with the upgrades.
    /// </summary>
    private const float MinBattleIncrease = 0.2f;

    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var hero = gameData.GetCharacterDataById("Hero")!;
        foreach (var line in gameData.GetUpgradeSequences())
        {
            if (line.Sequence.Count == 0 && line.RequiredBuilding.Length > 0)
                errors.Add("UpgradeSequenceData", 0, line.Id, "has no levels, but a building announces it");
            var initialValue = hero.GetValue(line.Type, out _);
            var values = line.Sequence.Select(step =>
                step.Value + (line.ApplyType == EUpgradeSequenceApplyType.Add ? initialValue : 0));
            CheckIncreases("UpgradeSequenceData", line.Id, initialValue, values,
                line.Type is EUpgradeSequenceType.Damage or EUpgradeSequenceType.Health ? MinBattleIncrease : MinIncrease);
        }

        foreach (var (id, steps) in gameData.GetDataBase<TechnologiesData>().TechnoData.TechnoSequencesData)
        {
            if (GetInitialValue(gameData, steps[0]) is not { } initialValue)
                continue;

            var sum = initialValue;
            var values = new List<float>();
            foreach (var step in steps)
            {
                sum += step.ValueY.Length > 0 ? step.GetFloatParseValueY() : step.GetFloatParseValueX();
                values.Add(sum);
            }

            CheckIncreases("TechnologyLevels", id, initialValue, values, MinIncrease);
        }

        void CheckIncreases(string table, string line, float value, IEnumerable<float> steps, float minIncrease)
        {
            foreach (var (next, number) in steps.Select(static (next, index) => (next, index + 1)))
            {
                var minimum = value * (1 + minIncrease);
                if (next < minimum)
                {
                    errors.Add(table, number, line,
                        FormattableString.Invariant($"only goes from {value} to {next}; the minimum is {minimum}"));
                }

                value = next;
            }
        }
    }

    /// <summary>Returns the value without any upgrade, or null if there is none or if it depends on the building.</summary>
    private static float? GetInitialValue(GameData gameData, TechnoSequencesData step) => step.Type switch
    {
        "Sellprice_X_plus_Y" => gameData.GetDataBase<CurrenciesData>().GetDataById(step.ValueX)!.BasePrice,
        "Characterspeed_plus_X" => gameData.GetCharacterDataById("Hero")!.SpeedMove,
        "Workers_X_speed_plus_Y" => gameData.GetCharacterDataById(step.ValueX)!.SpeedMove,
        "Workers_X_stack_plus_Y" => gameData.GetCharacterDataById(step.ValueX)!.MaxStack,
        "Workers_X_attack_plus_Y" => gameData.GetCharacterDataById(step.ValueX)!.DamageObjects,
        "Citizen_X_ordersize_by_Y" => 100,
        "RW_coins_mult_plus_X" => 1,
        _ => null,
    };
}
