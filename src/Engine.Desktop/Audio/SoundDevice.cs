using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Audio;

/// <summary>Plays what the mixer fills. The library calls back from its own thread, and knows only one stream.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    private static Mixer? s_mixer;

    private readonly AudioStream _stream;

    private SoundDevice(Mixer mixer)
    {
        s_mixer = mixer;
        Raylib.SetAudioStreamBufferSizeDefault(1024);
        _stream = Raylib.LoadAudioStream(SoundClip.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(_stream, &Fill);
        Raylib.PlayAudioStream(_stream);
        mixer.HasDevice = true;
    }

    /// <summary>Null where there is no way to play sound: the game goes on without.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        if (MayHaveDevice())
            Raylib.InitAudioDevice();
        if (Raylib.IsAudioDeviceReady())
            return new SoundDevice(mixer);
        Log.Warning("no sound device found: the game stays silent");
        return null;
    }

    public void Dispose()
    {
        if (s_mixer is null)
            return;
        s_mixer.HasDevice = false;
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
        s_mixer = null;
    }

    /// <summary>Asking Linux's sound library in vain fills the console with its complaints.</summary>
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
