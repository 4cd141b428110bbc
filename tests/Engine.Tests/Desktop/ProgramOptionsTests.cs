/*
 * Checks how ProgramOptions.Read turns command-line words into typed settings. One test reads a
 * valid line with many options, the other gives it faulty lines and compares the start of the
 * FormatException's message.
 */
using Engine.Desktop;

namespace Engine.Tests.Desktop;

public sealed class ProgramOptionsTests
{
    [Fact]
    public void Reads_options_and_leaves_other_words_to_the_program()
    {
        // "castle" stands between two options and belongs to neither, so it ends up in Words. Zero
        // is a valid value for --fps, while the cases below show that --every refuses it.
        var options = new ProgramOptions().Read(
            ["--fps", "0", "castle", "--seconds", "2.5", "--pictures", "out", "--every", "0.5", "--size", "800x600"]);

        Assert.Equal(0, options.FramesPerSecond);
        Assert.Equal(2.5, options.Seconds);
        Assert.Equal("out", options.PicturesFolder);
        Assert.Equal(0.5, options.PictureInterval);
        Assert.Equal(new Vector2(800, 600), options.Size);
        Assert.Equal(["castle"], options.Words);
        Assert.False(options.IsHeadless);
    }

    [Theory]
    [InlineData("There is no option --speed", "--speed", "3")]
    [InlineData("--seconds needs a value", "--seconds")]
    [InlineData("'soon' is not a valid value for --seconds", "--seconds", "soon")]
    [InlineData("'0' is not a valid value for --every", "--every", "0")]
    [InlineData("'NaN' is not a valid value for --fps", "--fps", "NaN")]
    [InlineData("'800' is not a valid value for --size", "--size", "800")]
    [InlineData("'' is not a valid value for --data", "--data", "")]
    [InlineData("'' is not a valid value for --pictures", "--pictures", "")]
    public void Says_what_it_cannot_use(string message, params string[] arguments)
    {
        var error = Assert.Throws<FormatException>(() => new ProgramOptions().Read(arguments));
        // Compares the beginning only, so the message may go on after it.
        Assert.StartsWith(message, error.Message, StringComparison.Ordinal);
    }
}
