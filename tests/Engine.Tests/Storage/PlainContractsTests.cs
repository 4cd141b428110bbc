using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Engine.Tests.Storage;

public sealed class PlainContractsTests
{
    /// <summary>
    /// Saved records are read and written exactly as by the JSON library, whatever the types of their members are.
    /// </summary>
    [Fact]
    public void Records_are_read_and_written_as_ever()
    {
        const string text = """
            {"Names":["a","b"],"Days":[1,4],"Numbers":[3],"Stock":{"Wood":{"Amount":2,"Since":null}},"Factor":1.5,
            "Bytes":"AQI=","At":"2026-05-01T09:00:00Z","Id":"0f8fad5b-d9cb-469f-a165-70867728950e","Any":{"x":[1]},
            "Rest":{"Amount":7,"Since":"2026-05-02T09:00:00Z"},"Sign":{"Title":"t","Count":5}}
            """;
        var plainSettings = new JsonSerializerSettings { ContractResolver = new PlainContracts() };
        var usualSettings = new JsonSerializerSettings { ContractResolver = new DefaultContractResolver() };

        var expected = ReadAndWrite(text, usualSettings);

        Assert.Contains("\"Count\":5", expected, StringComparison.Ordinal);
        Assert.Equal(expected, ReadAndWrite(text, plainSettings));
    }

    private static string ReadAndWrite(string text, JsonSerializerSettings settings) =>
        JsonConvert.SerializeObject(JsonConvert.DeserializeObject<Saved>(text, settings), settings);

    public enum Good
    {
        Wood,
    }

    public struct Pile
    {
        public int Amount { get; set; }

        public DateTime? Since { get; set; }
    }

    public sealed record Sign(string Title, int Count);

    public sealed class Saved
    {
        public List<string> Names { get; set; } = [];

        public HashSet<DayOfWeek> Days { get; set; } = [];

        public int[] Numbers { get; set; } = [];

        public Dictionary<Good, Pile> Stock { get; set; } = [];

        public float? Factor { get; set; }

        public byte[]? Bytes { get; set; }

        public DateTime At { get; set; }

        public Guid Id { get; set; }

        public object? Any { get; set; }

        public Pile? Rest { get; set; }

        public Sign? Sign { get; set; }
    }
}
