namespace Engine.Tests.Effects;

public sealed class ParticleTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_burst_flies_ends_and_can_be_played_again()
    {
        var emitter = Play(new ParticleEffect { Burst = 12, Life = 1, Speed = 2, Angle = 0 });
        _loop.RunVirtual(0.5);
        var discs = Discs();
        Assert.Equal(12 * 4, discs.Length);
        Assert.All(discs, corner => Assert.InRange(corner.Position.Y, 0.7f, 1.3f));

        _loop.RunVirtual(0.6);
        Assert.False(emitter.IsAlive);
        emitter.Play();
        Assert.True(emitter.IsAlive);
        emitter.Object.Active = false;
        Assert.False(emitter.IsAlive);
    }

    [Fact]
    public void A_stream_keeps_its_rate_and_stands_still_with_the_game()
    {
        var emitter = Play(new ParticleEffect { Rate = 30, Life = 0.5f, Speed = 1 });
        _loop.RunVirtual(3);
        Assert.InRange(Discs().Length / 4, 13, 17);

        using (_loop.Clock.Hold())
        {
            var before = Discs();
            _loop.RunVirtual(2);
            Assert.Equal(before, Discs());
        }

        emitter.Stop();
        _loop.RunVirtual(0.6);
        Assert.Empty(Discs());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.8f)]
    public void What_bounces_comes_to_rest_on_the_ground(float height)
    {
        Play(new ParticleEffect { Burst = 20, Life = 5, Speed = 1, Gravity = 20, Bounce = 0.5f, Size = 0 }, height);
        for (var i = 0; i < 20; i++)
        {
            _loop.RunVirtual(0.1);
            Assert.All(Discs(), corner => Assert.True(corner.Position.Y >= -height));
        }

        Assert.All(Discs(), corner => Assert.Equal(-height, corner.Position.Y, 0.02f));
    }

    private ParticleEmitter Play(ParticleEffect effect, float height = 0) =>
        _loop.Stage.Add(new SceneObject()).Add(new ParticleEmitter(effect) { Height = height });

    private SoftVertex[] Discs()
    {
        var content = new FrameContent();
        var view = new CameraView(new Vector3(0, 1, -20), Quaternion.Identity, 60, new Vector2(800, 600));
        content.Gather(_loop.Module<VisualList>().All, view, uint.MaxValue);
        return content.Soft.Vertices.ToArray();
    }
}
