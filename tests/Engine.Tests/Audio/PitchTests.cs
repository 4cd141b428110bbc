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
        var similarity = GetSimilarity(hertz);
        Assert.True(similarity > GetSimilarity(hertz * 0.975f), "too low");
        Assert.True(similarity > GetSimilarity(hertz * 1.025f), "too high");

        double GetSimilarity(float candidate)
        {
            var shift = (int)MathF.Round(8 * SoundClip.SampleRate / candidate);
            var sum = 0.0;
            for (var i = 8000; i < 20000; i++)
                sum += samples[i] * samples[i + shift];
            return sum;
        }
    }
}
