/*
 * Tests text lookup, time formatting and the choice of language against small tables of key,
 * English and German text. Each test builds its own ScreenStage with the keys it reads, and starts
 * the container before it uses the texts.
 */
using Game.Ui;

namespace Game.Tests.Ui;

public sealed class LocalizationTests
{
    [Theory]
    [InlineData(1, 5, 30, 0, "1d 5h")]
    [InlineData(0, 5, 30, 10, " 5h 30min")]
    [InlineData(0, 0, 0, 45, " 45s")]
    [InlineData(0, 0, 0, 0, "")]
    public void Times_show_their_two_largest_units(int days, int hours, int minutes, int seconds, string expected)
    {
        using var stage = new ScreenStage(("day", "d", "T"), ("hour", "h", "Std"), ("min", "min", "min"),
            ("seconds", "s", "s"));
        stage.Container.Start();

        // At most two units appear, so 5h 30min drops the 10 seconds. Larger units that are zero
        // vanish, but one leading space remains.
        Assert.Equal(expected, stage.Texts.GetTime(new TimeSpan(days, hours, minutes, seconds)));
    }

    [Fact]
    public void Texts_take_arguments_and_a_broken_one_says_so()
    {
        Log.ToConsole = false;
        // The first text contains a backslash and an n, which Get turns into a line break.
        using var stage = new ScreenStage(("need", "Needs {0}\\nof {1}", ""), ("broken", "{0", ""), ("raw", "+{0}", ""));
        stage.Container.Start();

        Assert.Equal("Needs 3\nof 5", stage.Texts.Get("need", 3, 5));
        Assert.StartsWith("ERROR: ", stage.Texts.Get("broken", 1));
        // Without arguments the text isn't formatted, so its braces survive.
        Assert.Equal("+{0}", stage.Texts.Get("raw"));
        Assert.Equal("unknown", stage.Texts.Get("unknown"));
    }

    [Fact]
    public void The_chosen_language_is_remembered_and_an_unknown_one_refused()
    {
        using var stage = new ScreenStage(("decimal_separator", ".", ","));
        stage.Container.Start();

        stage.Texts.ChangeLanguage("German");
        Assert.Equal("1,5K", 1500.ToFormatNumber());

        stage.Texts.ChangeLanguage("Elvish");
        // A second provider can only know the language from what the first one has stored.
        var nextStart = stage.Container.Make<LocalizationProvider>();
        nextStart.Initialize();

        Assert.Equal("German", stage.Texts.GetCurrentLanguage());
        Assert.Equal("German", nextStart.GetCurrentLanguage());
    }
}
