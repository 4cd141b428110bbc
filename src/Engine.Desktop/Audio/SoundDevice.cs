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
    private static Mixer? s_mixer;

    private readonly AudioStream _stream;

    private SoundDevice(Mixer mixer)
    {
        s_mixer = mixer;
        Raylib.SetAudioStreamBufferSizeDefault(1024);
        _stream = Raylib.LoadAudioStream(SoundClip.SampleRate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
        mixer.HasDevice = true;
    }

    /// <summary>Returns null if there is no sound device. The game then runs without sound.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        if (MayHaveDevice())
            Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady())
            return new SoundDevice(mixer);
        Log.Warning("no sound device found; the game runs without sound");
        return null;
    }

    public void Dispose()
    {
        if (s_mixer is null)
            return;
        s_mixer.HasDevice = false;
        // If the sound server has ended, closing its device never returns, and the game would neither save nor end.
        var closing = new Thread(Close) { IsBackground = true };
        closing.Start();
        closing.Join(TimeSpan.FromSeconds(1));
        s_mixer = null;
    }

    private void Close()
    {
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    /// <summary>On Linux machines without sound, opening a device writes errors to the console.</summary>
    private static bool MayHaveDevice() =>
        !OperatingSystem.IsLinux()
        || Directory.Exists("/dev/snd")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") is not null
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "", "pulse/native"));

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
