using Game.Balancing;
using Game.Tables;

namespace Content.Tests.Rules;

/// <summary>The initial value of a setting in the code is the same as in the table, or empty.</summary>
public sealed class Defaults : ContentRule
{
    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var bare = new GameData(new Assets());
        foreach (var field in typeof(GameSettings).GetFields())
        {
            var valueInCode = field.GetValue(bare);
            var valueInTable = field.GetValue(gameData);
            if (valueInCode is null or "" || valueInCode.Equals(valueInTable)
                || valueInCode.Equals(Activator.CreateInstance(field.FieldType)))
            {
                continue;
            }

            errors.Add("GameSettings", 0, field.Name,
                $"is {valueInTable}, but its default in the code is {valueInCode}: change or remove the default");
        }
    }
}
