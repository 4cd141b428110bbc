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
            var value = field.GetValue(bare);
            var set = field.GetValue(gameData);
            if (value is not (null or "") && !value.Equals(set) && !value.Equals(Activator.CreateInstance(field.FieldType)))
                errors.Add("GameSettings", 0, field.Name, $"is {set}, but its default in the code is {value}: change or remove the default");
        }
    }
}
