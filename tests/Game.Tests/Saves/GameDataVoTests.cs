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
    private int _count;

    [Fact]
    public void Every_member_that_the_reader_knows_is_written_in_order()
    {
        var full = (GameDataVo)Some(typeof(GameDataVo));
        var text = full.ToJson();
        Assert.Equal(JsonConvert.SerializeObject(full, JsonCustomResolver.Settings), text);
        Assert.Equal(text, Read(text).ToJson());
    }

    [Fact]
    public void A_new_game_has_everything_but_what_is_made_later()
    {
        var written = JObject.Parse(new GameDataVo().ToJson());
        Assert.Equal(["MissionAnalyticsData", "MainPlayerUpgrades"], Missing(typeof(GameDataVo), written));
        Assert.Equal(["Introduced"], Missing(typeof(LevelVo), (JObject)written["LevelVo"]!));
        Assert.Contains("\"ApplicationVersion\":null,\"UtcTime\":\"0001-01-01T00:00:00\"", new GameDataVo().ToJson());
        Assert.Contains("\"MissionProgress\":{\"MissionType\":\"\",\"Progress\":0.0}", new GameDataVo().ToJson());
    }

    [Fact]
    public void What_an_old_or_edited_save_lacks_is_there_again()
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
        record.CheckNullData();

        Assert.Equal(2, record.MainPlayerUpgrades!.Single().Level);
        Assert.Equal("a", record.CurrenciesAddTransaction.Values.Single().Guid);
        Assert.Equal(("kitchen", 0), record.TechnologiesUpgrades.Values.Select(line => (line.idSequence, line.level)).Single());
        Assert.Empty(record.LevelVo.CollectionStockZone["a"]);
        Assert.Equal(("b", 3), record.LevelVo.BuildingVo.Select(pair => (pair.Key, pair.Value.Level)).Single());
        Assert.Empty(record.InventoryItems);
        Assert.Single(record.AddedTokenIslands);
        Assert.Equal(record.ToJson(), Read(record.ToJson()).ToJson());
    }

    [Fact]
    public void What_a_save_lacks_or_has_as_null_is_as_in_a_new_game()
    {
        var fresh = new GameDataVo().ToJson();
        var nothing = JObject.Parse(fresh);
        foreach (var value in nothing.Descendants().OfType<JValue>().Concat<JToken>(nothing.Descendants().OfType<JArray>())
            .Concat(nothing.Descendants().OfType<JObject>().Where(static part => part.Count == 0)).ToArray())
        {
            value.Replace(JValue.CreateNull());
        }

        Assert.Equal(fresh, Read(nothing.ToString()).ToJson());
        Assert.Equal(fresh, Read("""{ "LevelVo": null, "DailyMissions": {} }""").ToJson());
    }

    [Theory]
    [InlineData("")]
    [InlineData("Grüße, 世界")]
    public void Packed_text_comes_back(string text) =>
        Assert.Equal(text, DataCompressor.UnzipStr2Str(DataCompressor.ZipStr2Str(text)));

    private static IEnumerable<string> Missing(Type type, JObject written) =>
        type.GetProperties().Select(static member => member.Name).Except(written.Properties().Select(static member => member.Name));

    private static GameDataVo Read(string text) => JsonConvert.DeserializeObject<GameDataVo>(text, JsonCustomResolver.Settings)!;

    /// <summary>Returns a value other than the default, with every member set that the type has.</summary>
    private object Some(Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        _count++;
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(1)!;
        if (type == typeof(string))
            return $"text {_count}";
        if (type == typeof(DateTime))
            return new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc).AddTicks(_count * 1_234_567L);
        if (type == typeof(bool))
            return true;
        if (type.IsPrimitive)
            return type == typeof(float) ? _count + 0.1f : Convert.ChangeType(_count, type);
        if (type == typeof(CurrencyAmount))
            return CurrencyAmount.OfId("Wood", _count);
        if (type.IsGenericType)
            return Filled(Activator.CreateInstance(type)!, type.GetGenericArguments());

        var made = RuntimeHelpers.GetUninitializedObject(type);
        foreach (var member in type.GetProperties(BindingFlags.Instance | BindingFlags.Public))
            member.SetValue(made, Some(member.PropertyType));
        return made;
    }

    private object Filled(object collection, Type[] items)
    {
        for (var i = 0; i < 2; i++)
        {
            if (collection is IDictionary map)
                map.Add(Some(items[0]), Some(items[1]));
            else
                collection.GetType().GetMethod("Add", items)!.Invoke(collection, [Some(items[0])]);
        }

        return collection;
    }
}
