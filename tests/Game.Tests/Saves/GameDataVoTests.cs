/*
 * Checks that a saved game survives the way to JSON and back, and that gaps in it are filled as in
 * a new game. CreateValue and AddItems build a record by reflection in which every member has a
 * value, so a member added to the record later is covered without a change here. Read uses the
 * same resolver settings as the comparison with Newtonsoft's own output.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Game.Saves;
using Game.Tables;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Saves;

public sealed class GameDataVoTests
{
    private int _lastNumber;

    [Fact]
    public void Every_member_that_the_reader_knows_is_written_in_order()
    {
        var record = (GameDataVo)CreateValue(typeof(GameDataVo));
        var text = record.ToJson();
        // ToJson has to give the same text as the serializer, member order included. The next
        // check fails if a member is written but not read back.
        Assert.Equal(JsonConvert.SerializeObject(record, JsonCustomResolver.Settings), text);
        Assert.Equal(text, Read(text).ToJson());
    }

    [Fact]
    public void A_new_game_has_all_members_except_those_that_are_created_later()
    {
        var written = JObject.Parse(new GameDataVo().ToJson());
        // These members are left out entirely, while others without a value, such as
        // ApplicationVersion, are written as null.
        Assert.Equal(["MissionAnalyticsData", "MainPlayerUpgrades"], GetMissingMembers(typeof(GameDataVo), written));
        Assert.Equal(["Introduced"], GetMissingMembers(typeof(LevelVo), (JObject)written["LevelVo"]!));
        Assert.Contains("\"ApplicationVersion\":null,\"UtcTime\":\"0001-01-01T00:00:00\"", new GameDataVo().ToJson());
        Assert.Contains("\"MissionProgress\":{\"MissionType\":\"\",\"Progress\":0.0}", new GameDataVo().ToJson());
    }

    [Fact]
    public void What_an_old_or_edited_save_lacks_is_restored()
    {
        var record = Read("""
            {
              "fromTheFuture": { "a": [1] }, "InventoryItems": null, "NoAdsOffer": null, "AddedTokenIslands": [2, 2],
              "PlayerLevel": null, "MainPlayerUpgrades": [null, { "Level": 2 }, null],
              "CurrenciesAddTransaction": { "a": { "Id": "Coin" } },
              "TechnologiesUpgrades": { "kitchen": { "idSequence": "attic", "level": -3 } },
              "LevelVo": {
                "BuildingVo": { "a": null, "b": { "Level": 3 } }, "RwUiOffer": null, "DestroyedWoGuids": null,
                "CollectionStockZone": { "a": [null] }
              }
            }
            """);
        // Reading and this repair together drop the null entries and the repeated island. They
        // also take the transaction's Guid and the technology's idSequence from the dictionary
        // key, so "attic" becomes "kitchen", and raise the level from -3 to 0.
        record.CheckNullData();

        Assert.Equal(2, record.MainPlayerUpgrades!.Single().Level);
        Assert.Equal("a", record.CurrenciesAddTransaction.Values.Single().Guid);

        var technology = record.TechnologiesUpgrades.Values.Single();
        Assert.Equal("kitchen", technology.idSequence);
        Assert.Equal(0, technology.level);

        Assert.Empty(record.LevelVo.CollectionStockZone["a"]);
        var (buildingId, building) = record.LevelVo.BuildingVo.Single();
        Assert.Equal("b", buildingId);
        Assert.Equal(3, building.Level);

        Assert.Empty(record.InventoryItems);
        Assert.Single(record.AddedTokenIslands);
        // A repaired record must come back unchanged when it is saved and read again.
        Assert.Equal(record.ToJson(), Read(record.ToJson()).ToJson());
    }

    [Fact]
    public void What_a_save_lacks_or_has_as_null_is_as_in_a_new_game()
    {
        var newGame = new GameDataVo().ToJson();
        var emptied = JObject.Parse(newGame);
        // Objects with content are kept, so the nulls end up at every depth and not only at the
        // top.
        var leaves = emptied.Descendants().Where(static token => token is JValue or JArray or JObject { Count: 0 });
        // The list is copied first, because replacing a token changes the tree that is being
        // enumerated.
        foreach (var leaf in leaves.ToArray())
            leaf.Replace(JValue.CreateNull());

        // CheckNullData is not called here, so reading alone has to restore the defaults.
        Assert.Equal(newGame, Read(emptied.ToString()).ToJson());
        Assert.Equal(newGame, Read("""{ "LevelVo": null, "DailyMissions": {} }""").ToJson());
    }

    [Theory]
    [InlineData("")]
    [InlineData("Grüße, 世界")]
    public void Packed_text_comes_back(string text) =>
        Assert.Equal(text, DataCompressor.UnzipStr2Str(DataCompressor.ZipStr2Str(text)));

    /// <summary>
    /// The names come in the order in which the type lists its properties.
    /// </summary>
    private static IEnumerable<string> GetMissingMembers(Type type, JObject written) =>
        type.GetProperties().Select(static member => member.Name)
            .Except(written.Properties().Select(static member => member.Name));

    private static GameDataVo Read(string text) => JsonConvert.DeserializeObject<GameDataVo>(text, JsonCustomResolver.Settings)!;

    /// <summary>Returns a value other than the default, with every member set that the type has.</summary>
    private object CreateValue(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Counts on with every call, nested ones included, so two numbers or texts never match and
        // members that are mixed up show in the comparison.
        _lastNumber++;

        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(1)!;
        if (type == typeof(string))
            return $"text {_lastNumber}";
        // One step is 0.1234567 seconds, so all seven decimal places of the time have to be kept.
        if (type == typeof(DateTime))
            return new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddTicks(_lastNumber * 1_234_567L);
        if (type == typeof(bool))
            return true;
        if (type.IsPrimitive)
            return type == typeof(float) ? _lastNumber + 0.1f : Convert.ChangeType(_lastNumber, type);
        if (type == typeof(CurrencyAmount))
            return CurrencyAmount.OfId("Wood", _lastNumber);
        if (type.IsGenericType)
            return AddItems(Activator.CreateInstance(type)!, type.GetGenericArguments());

        // No constructor runs, so a member has only what is set below and no default can hide a
        // gap. Every public property needs a setter, and a type that contains itself would never
        // end.
        var instance = RuntimeHelpers.GetUninitializedObject(type);
        foreach (var member in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
            member.SetValue(instance, CreateValue(member.PropertyType));

        return instance;
    }

    private object AddItems(object collection, Type[] items)
    {
        // Two items show that order is kept. The keys must differ, because a dictionary refuses a
        // repeated one, which rules out bool and enum keys.
        for (var i = 0; i < 2; i++)
        {
            if (collection is IDictionary map)
                map.Add(CreateValue(items[0]), CreateValue(items[1]));
            else
                collection.GetType().GetMethod("Add", items)!.Invoke(collection, [CreateValue(items[0])]);
        }

        return collection;
    }
}
