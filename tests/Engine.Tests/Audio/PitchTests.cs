using Engine.Audio.Synthesis;

namespace Engine.Tests.Audio;

public sealed class PitchTests
{
    [Theory]
    [InlineData(57, 220f)]
    [InlineData(69, 440f)]
    [InlineData(84, 1046.5f)]
    public void A_plucked_string_is_in_tune(float note, float hertz)
    {
        var samples = new SoundRecipe { new Pluck { Note = note, Hold = 1, Decay = 0.1f } }.ToClip("string").Samples;

        // Shifted by whole periods, the later part of the sound has to match itself better than with periods that are a
        // quarter tone lower or higher.
        var fits = Likeness(hertz);
        Assert.True(fits > Likeness(hertz * 0.975f) && fits > Likeness(hertz * 1.025f));

        double Likeness(float candidate)
        {
            var shift = 8 * SoundClip.SampleRate / candidate;
            var sum = 0.0;
            for (var i = 8000; i < 20000; i++)
                sum += samples[i] * samples[i + (int)MathF.Round(shift)];
            return sum;
        }
    }
}
