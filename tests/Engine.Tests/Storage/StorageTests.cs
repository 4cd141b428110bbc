namespace Engine.Tests.Storage;

public sealed class StorageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    private GameLoop _loop = new(new DateTime(2030, 1, 1));

    public StorageTests() => _loop.Module<DataFolder>().Path = _folder;

    private Preferences Preferences => _loop.Module<Preferences>();

    private string PreferencesFile => Path.Combine(_folder, "preferences.json");

    public void Dispose()
    {
        _loop.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Preferences_of_every_kind_are_there_after_a_restart_without_a_goodbye()
    {
        var longText = new string('x', 300_000);
        Preferences.Set("tab", 2);
        Preferences.Set("volume", 0.5f);
        Preferences.Set("when", "2030-01-01T00:00:00Z");
        Preferences.Set("SaveData", longText);
        _loop.RunVirtual(0.1);
        WaitFor(PreferencesFile);

        var bytesBefore = File.ReadAllBytes(PreferencesFile);
        Restart();
        Assert.Equal(bytesBefore, File.ReadAllBytes(PreferencesFile));

        Assert.Equal(2, Preferences.GetInt("tab"));
        Assert.Equal(0.5f, Preferences.GetFloat("volume"));
        Assert.Equal("2030-01-01T00:00:00Z", Preferences.GetString("when"));
        Assert.Equal(longText.Length, Preferences.GetString("SaveData").Length);
        Assert.Equal(7, Preferences.GetInt("volume", 7));
        Assert.False(Preferences.Has("other"));

        Preferences.Set("SaveData", "");
        Assert.Equal("", Preferences.GetString("SaveData"));
        Assert.Single(Directory.GetFiles(_folder));
    }

    [Fact]
    public void A_hot_counter_is_written_now_and_then_and_at_the_end()
    {
        Preferences.Set("seconds", 1, changesOften: true);
        Assert.False(File.Exists(PreferencesFile));

        _loop.RunVirtual(0.1);
        WaitFor(PreferencesFile);

        Preferences.Set("seconds", 2, changesOften: true);
        Restart();
        Assert.Equal(2, Preferences.GetInt("seconds"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"tab\": 1, \"vol")]
    [InlineData("[1, 2]")]
    [InlineData("{ \"tab\": { \"deep\": 1 } }")]
    public void Damaged_preferences_are_kept_aside_and_reported_and_long_texts_outlive_them(string content)
    {
        Preferences.Set("SaveData", new string('x', 5000));
        Restart();
        File.WriteAllText(PreferencesFile, content);

        using var log = new LogRecorder();
        Preferences.Set("tab", 3);
        Assert.Contains("preferences.json.damaged", Assert.Single(log.Texts));
        Assert.Equal(content, File.ReadAllText(PreferencesFile + ".damaged"));

        Restart();
        Assert.Equal(3, Preferences.GetInt("tab"));
        Assert.Equal(5000, Preferences.GetString("SaveData").Length);
    }

    [Fact]
    public void An_asset_is_made_once_when_wanted_and_listed_in_order()
    {
        var assets = _loop.Module<Assets>();

        // The major number of each version is its place in the sequence of creation.
        var createdPaths = new List<string>();
        foreach (var path in new[] { "Goods/Wood", "Goods/Rare/Gem", "GoodsOld/Mud", "Goods/Clay" })
        {
            assets.Add(path, () =>
            {
                createdPaths.Add(path);
                return new Version(createdPaths.Count, 0);
            });
        }

        assets.Add("Goods/Wood", "an icon");
        Assert.Same(assets.Get<Version>("Goods/Clay"), assets.Get<ICloneable>("Goods/Clay"));
        Assert.Equal([2, 3, 1], assets.GetAll<Version>("Goods").Select(asset => asset.Major));
        Assert.Equal(["Goods/Clay", "Goods/Wood", "Goods/Rare/Gem"], createdPaths);
        Assert.Equal("an icon", assets.Get<string>("Goods/Wood"));

        var error = Assert.Throws<KeyNotFoundException>(() => assets.Get<Exception>("Goods/Wood"));
        Assert.Contains("is a Version and a String", error.Message);
    }

    private static void WaitFor(string file) =>
        Assert.True(SpinWait.SpinUntil(() => File.Exists(file), TimeSpan.FromSeconds(10)));

    private void Restart()
    {
        _loop.Dispose();
        _loop = new GameLoop(new DateTime(2030, 1, 1));
        _loop.Module<DataFolder>().Path = _folder;
    }
}
