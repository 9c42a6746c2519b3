using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace ONYR.Engine;

/// <summary>The system's sound output. Its own thread asks the mixer for the next block, so a slow frame is never heard.</summary>
internal sealed unsafe class AudioDevice : IDisposable
{
    private readonly Mixer mixer;
    private readonly float[] block = new float[2 * 4096];
    private GCHandle handle;
    private SDL_AudioStream* stream;

    private AudioDevice(Mixer mixer)
    {
        this.mixer = mixer;
        handle = GCHandle.Alloc(this);
    }

    /// <summary>The default output, or none when the system has none. The window hears of one that comes later.</summary>
    public static AudioDevice? Open(Mixer mixer)
    {
        if (SDL3.SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0 && !SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Log.Info($"No sound: {SDL3.SDL_GetError()}");
            return null;
        }
        var device = new AudioDevice(mixer);
        var format = new SDL_AudioSpec { format = SDL3.SDL_AUDIO_F32, channels = 2, freq = Cue.Rate };
        device.stream = SDL3.SDL_OpenAudioDeviceStream(
            SDL3.SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(device.handle));
        if (device.stream is not null && SDL3.SDL_ResumeAudioStreamDevice(device.stream)) return device;
        Log.Info($"No sound: {SDL3.SDL_GetError()}");
        device.Dispose();
        return null;
    }

    /// <summary>A sound server that has ended takes all its outputs along.</summary>
    public static bool HasOutput
    {
        get
        {
            int count;
            SDL3.SDL_free(SDL3.SDL_GetAudioPlaybackDevices(&count));
            return count > 0;
        }
    }

    /// <summary>Ends the connection to the sound server. The next device makes a new one.</summary>
    public static void Disconnect() => SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(IntPtr self, SDL_AudioStream* stream, int wanted, int total)
    {
        var device = (AudioDevice)GCHandle.FromIntPtr(self).Target!;
        for (var left = wanted / sizeof(float); left > 0;)
        {
            var part = device.block.AsSpan(0, Math.Min(left, device.block.Length));
            device.mixer.Mix(part);
            fixed (float* samples = part) SDL3.SDL_PutAudioStreamData(stream, (IntPtr)samples, part.Length * sizeof(float));
            left -= part.Length;
        }
    }

    public void Dispose()
    {
        if (stream is not null) SDL3.SDL_DestroyAudioStream(stream);
        handle.Free();
    }
}
