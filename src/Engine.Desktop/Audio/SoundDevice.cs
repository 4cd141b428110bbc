using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Audio;

/// <summary>
/// Plays the output of the mixer. The audio library requests samples on its own thread, through a callback that can't tell
/// streams apart, so there can be only one device.
/// </summary>
public sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>
    /// Milliseconds between a request and the moment when its samples are heard. Garbage collections and a busy processor can
    /// delay the callback; with the library's default of 20, that is heard as gaps.
    /// </summary>
    private const string Latency = "50";

    private static Mixer? s_mixer;

    private readonly ManualResetEvent _end = new(initialState: false);
    private readonly Thread _thread;

    private SoundDevice(Mixer mixer)
    {
        s_mixer = mixer;

        // Set before the device is open, so that the first sounds are already being rendered.
        mixer.HasDevice = true;
        if (OperatingSystem.IsLinux())
            _ = SoftwareDrawing.SetVariable("PULSE_LATENCY_MSEC", Latency, overwrite: 0);
        _thread = new Thread(Run) { IsBackground = true, Name = "Sound" };
        _thread.Start();
    }

    /// <summary>Returns null if there is no sound device. The game then runs without sound.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        if (MayHaveDevice())
            return new SoundDevice(mixer);

        WarnOfSilence();
        return null;
    }

    public void Dispose()
    {
        s_mixer!.HasDevice = false;
        _end.Set();
        _thread.Join(TimeSpan.FromSeconds(1));
        s_mixer = null;
    }

    /// <summary>
    /// Opens the device, and closes it at the end. Both wait for the sound server: if it hangs, opening takes long, and if it has
    /// ended, closing never returns. The game must start, save and end nevertheless.
    /// </summary>
    private void Run()
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
        {
            s_mixer?.HasDevice = false;
            WarnOfSilence();
            return;
        }

        var stream = Raylib.LoadAudioStream(SoundClip.SampleRate, sampleSize: 32, channels: 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);

        // The library plays both channels of a stream that isn't panned at 11/16 of their volume.
        Raylib.SetAudioStreamVolume(stream, 16 / 11f);
        Raylib.PlayAudioStream(stream);
        _end.WaitOne();
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    private static void WarnOfSilence() => Log.Warning("no sound device found; the game runs without sound");

    /// <summary>
    /// Whether it is worth trying to open a device. On Linux machines without sound, that writes errors to the console.
    /// </summary>
    private static bool MayHaveDevice()
    {
        if (!OperatingSystem.IsLinux() || Directory.Exists("/dev/snd"))
            return true;
        if (Environment.GetEnvironmentVariable("PULSE_SERVER") is not null)
            return true;

        var runtimeFolder = Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "";
        return File.Exists(Path.Combine(runtimeFolder, "pulse/native"));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(void* buffer, uint frames)
    {
        var samples = new Span<float>(buffer, (int)frames * 2);
        if (s_mixer is { } mixer)
            mixer.Fill(samples);
        else
            samples.Clear();
    }
}
