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
            var loudest = clip.Samples.Max() / (float)short.MaxValue;
            Assert.True(loudest is > 0.3f and < 0.9f, $"{clip.Name}: {loudest}");
        }
    }

    [Fact]
    public void Music_loops_without_a_jump()
    {
        foreach (var clip in new[] { Music.Home, Music.Battle })
        {
            var samples = clip.Samples;
            var largestStep = 0;
            for (var i = 2; i < samples.Length; i++)
                largestStep = Math.Max(largestStep, Math.Abs(samples[i] - samples[i - 2]));

            Assert.True(Math.Abs(samples[0] - samples[^2]) < largestStep / 2, clip.Name);
        }
    }
}
