/*
 * Checks how particles fly, end, pause and bounce. AddEmitter puts an effect on the stage,
 * RunVirtual lets time pass, and GetDiscCorners gathers a frame and returns the corners of the
 * particles, four for each.
 */
namespace Engine.Tests.Effects;

public sealed class ParticleTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_burst_flies_ends_and_can_be_played_again()
    {
        var emitter = AddEmitter(new ParticleEffect { Burst = 12, Life = 1, Speed = 2, Angle = 0 });
        _loop.RunVirtual(0.5);
        var corners = GetDiscCorners();
        Assert.Equal(12 * 4, corners.Length);
        // With angle 0 and speed 2, the discs are about 1 up after 0.5 seconds. The margin leaves
        // room for their size.
        Assert.All(corners, corner => Assert.InRange(corner.Position.Y, 0.7f, 1.3f));

        // 1.1 seconds have passed now, more than the life of 1.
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
        var emitter = AddEmitter(new ParticleEffect { Rate = 30, Life = 0.5f, Speed = 1 });
        _loop.RunVirtual(3);
        // 30 a second that live for 0.5 seconds make about 15 at a time.
        Assert.InRange(GetDiscCorners().Length / 4, 13, 17);

        using (_loop.Clock.Hold())
        {
            var before = GetDiscCorners();
            _loop.RunVirtual(2);
            Assert.Equal(before, GetDiscCorners());
        }

        emitter.Stop();
        // Nothing new comes after Stop, and 0.6 seconds outlast the life of 0.5.
        _loop.RunVirtual(0.6);
        Assert.Empty(GetDiscCorners());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.8f)]
    public void What_bounces_comes_to_rest_on_the_ground(float height)
    {
        // Size 0 puts the corners on the particle's own position, so their Y can be compared with
        // the ground, which is at -height. Life 5 outlasts the 2 seconds of the test.
        AddEmitter(new ParticleEffect { Burst = 20, Life = 5, Speed = 1, Gravity = 20, Bounce = 0.5f, Size = 0 }, height);
        for (var i = 0; i < 20; i++)
        {
            _loop.RunVirtual(0.1);
            Assert.All(GetDiscCorners(), corner => Assert.True(corner.Position.Y >= -height));
        }

        Assert.All(GetDiscCorners(), corner => Assert.Equal(-height, corner.Position.Y, 0.02f));
    }

    private ParticleEmitter AddEmitter(ParticleEffect effect, float height = 0) =>
        _loop.Stage.Add(new SceneObject()).Add(new ParticleEmitter(effect) { Height = height });

    private SoftVertex[] GetDiscCorners()
    {
        // A new content for each call keeps earlier frames out of the result.
        var content = new FrameContent();
        var view = new CameraView(new Vector3(0, 1, -20), Quaternion.Identity, 60, new Vector2(800, 600));
        content.Gather(_loop.Module<VisualList>().All, view, uint.MaxValue);
        return content.Soft.Vertices.ToArray();
    }
}
