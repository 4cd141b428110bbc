/*
 * Starts the program as a separate process with an unknown name and checks that it answers with
 * similar names on the error stream.
 */
using System.Diagnostics;

namespace Showcase.Tests;

public sealed class ProgramTests
{
    /// <summary>It would block the script until somebody closes it.</summary>
    [Fact]
    public void A_script_with_a_wrong_argument_gets_an_error_and_no_message_box()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;

        // Any program with this name could show the box.
        File.Copy("/bin/echo", Path.Combine(folder, "zenity"));
        using var program = Process.Start(new ProcessStartInfo("dotnet",
            [Path.Combine(AppContext.BaseDirectory, "Showcase.dll"), "HomeHut"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["PATH"] = folder },
        })!;
        // The copied echo would print its arguments here, so empty output shows that no box was
        // requested. Reading to the end also waits until the program closes the stream.
        Assert.Equal("", program.StandardOutput.ReadToEnd());
        Assert.Contains("Similar names: DayAtHome, HomeView, HomeHud", program.StandardError.ReadToEnd());

        Directory.Delete(folder, recursive: true);
    }
}
