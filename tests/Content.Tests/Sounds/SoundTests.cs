using Content.Sounds;

namespace Content.Tests.Sounds;

public sealed class SoundTests
{
    [Fact]
    public void Every_effect_is_short_and_can_be_heard()
    {
        foreach (var clip in SoundEffects.All)
        {
            Assert.InRange(clip.Seconds, 0.05f, 2.5f);
            Assert.All(clip.Samples, sample => Assert.InRange(sample, -1, 1));
            Assert.True(clip.Samples.Max() > 0.3f, clip.Name);
        }
    }

    [Fact]
    public void Music_loops_without_a_jump()
    {
        foreach (var clip in new[] { Music.Home, Music.Battle })
        {
            var samples = clip.Samples;
            var largestStep = 0f;
            for (var i = 2; i < samples.Length; i++)
                largestStep = Math.Max(largestStep, MathF.Abs(samples[i] - samples[i - 2]));

            Assert.True(MathF.Abs(samples[0] - samples[^2]) < largestStep / 2, clip.Name);
        }
    }
}
