using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Effects;

/// <summary>Plays a particle effect at the position of its object.</summary>
public sealed class ParticleEmitter(ParticleEffect effect) : Visual, IFades
{
    /// <summary>
    /// Meshes that are closer to the camera, in world units, aren't drawn: a single petal would fill the screen. They begin
    /// to shrink at twice this distance.
    /// </summary>
    private const float MinCameraDistance = 3;

    /// <summary>
    /// Height above the lower edge of the screen at which an emitter counts as fully visible, as a fraction of the screen
    /// height.
    /// </summary>
    private const float VisibleHeight = 0.1f;

    private Particle[] _particles = [];
    private int _count;
    private float _playedSeconds;

    /// <summary>Particles to emit at the effect's rate. The fraction of one is kept for the next frame.</summary>
    private float _pendingCount;

    /// <summary>Particles of bursts that still have to be emitted.</summary>
    private int _pendingBurst;

    public ParticleEffect Effect { get; } = effect;

    public bool PlaysOnEnable { get; init; } = true;

    /// <summary>Height of the emitter above the ground on which particles bounce.</summary>
    public float Height { get; set; }

    public float Visibility { get; set; } = 1;

    public bool IsEmitting { get; private set; }

    /// <summary>Whether there are particles or more of them will be emitted.</summary>
    public bool IsAlive => IsEmitting || _count > 0;

    /// <summary>Starts the effect from the beginning. Existing particles continue.</summary>
    public void Play()
    {
        IsEmitting = true;
        _playedSeconds = 0;
        _pendingCount = 0;

        // The burst is emitted when the frame is drawn or the next one begins, since effects from a pool are positioned
        // after this call.
        _pendingBurst += Effect.Burst;
    }

    /// <summary>Stops emitting. Existing particles continue.</summary>
    public void Stop() => IsEmitting = false;

    public void Clear()
    {
        _count = 0;
        _pendingBurst = 0;
        IsEmitting = false;
    }

    public override void Draw(FrameContent frame)
    {
        EmitBurst();
        var visibility = Visibility * GetSourceVisibility(frame.View);
        if (visibility <= 0)
            return;

        var toWorld = Effect.UsesLocalSpace ? Transform.WorldMatrix : Matrix4x4.Identity;
        for (var i = 0; i < _count; i++)
        {
            ref readonly var particle = ref _particles[i];
            var age = particle.Age / particle.Life;
            var size = particle.Size * (1 + (Effect.Growth - 1) * age);
            var color = Effect.LastColor is { } last ? Color.Lerp(particle.Color, last, age) : particle.Color;
            var particleVisibility = VisibilityAt(age) * visibility;
            if (Effect.Mesh is { } mesh)
                DrawMesh(frame, mesh, particle, size * particleVisibility, color, toWorld);
            else
                DrawDisc(frame, particle, size, color.WithAlpha(color.A * particleVisibility), toWorld);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Clear();
    }

    protected override void OnUpdate()
    {
        var seconds = Clock.Delta;
        EmitBurst();
        MoveParticles(seconds);
        if (!IsEmitting)
            return;

        _playedSeconds += seconds;
        _pendingCount += Effect.Rate * seconds;
        Emit((int)_pendingCount);
        _pendingCount -= (int)_pendingCount;
        if (Effect.Rate == 0 || _playedSeconds >= Effect.Duration)
            IsEmitting = false;
    }

    private void EmitBurst()
    {
        if (_pendingBurst == 0)
            return;

        Emit(_pendingBurst);
        _pendingBurst = 0;
    }

    private void Emit(int count)
    {
        if (_count + count > _particles.Length)
            Array.Resize(ref _particles, Math.Max(_count + count, _particles.Length * 2));

        var random = Loop.Module<ParticleRandom>().Random;
        for (var i = 0; i < count; i++)
        {
            _particles[_count] = CreateParticle(random);
            _count++;
        }
    }

    private Particle CreateParticle(Random random)
    {
        var heading = Rotations.Euler(0, random.NextSingle() * 360, 0);
        var tilt = Rotations.Euler(Effect.Angle * MathF.Sqrt(random.NextSingle()), 0, 0);
        var direction = Vector3.Transform(Vector3.UnitY, heading * tilt);
        var position = new Vector3(SignedRandom(), SignedRandom(), SignedRandom()) * Effect.Area;
        if (Effect.Ring > 0)
        {
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            var outward = new Vector3(sin, 0, cos);
            position += outward * Effect.Ring;
            direction = Vector3.Normalize(direction + outward);
        }

        if (!Effect.UsesLocalSpace)
        {
            position = Transform.TransformPoint(position);
            direction = Transform.TransformDirection(direction);
        }

        return new Particle
        {
            Position = position,
            Velocity = direction * Effect.Speed.Pick(random),
            Life = MathF.Max(Effect.Life.Pick(random), 0.01f),
            Size = Effect.Size.Pick(random) * (Effect.UsesLocalSpace ? 1 : Transform.WorldScale.Y),
            Turn = random.NextSingle() * MathF.Tau,
            Spin = Effect.Spin.Pick(random) * MathF.PI / 180,

            // Slightly shifted, since an axis without length couldn't be normalised.
            Axis = Vector3.Normalize(new Vector3(SignedRandom(), SignedRandom() + 0.01f, SignedRandom())),
            Color = Effect.Colors[random.Next(Effect.Colors.Length)],
        };

        float SignedRandom() => random.NextSingle() * 2 - 1;
    }

    private void MoveParticles(float seconds)
    {
        var keptFraction = MathF.Pow(1 - MathF.Min(Effect.Drag, 0.999f), seconds);
        var floor = Effect.UsesLocalSpace ? -Height : Transform.Position.Y - Height * Transform.WorldScale.Y;
        for (var i = 0; i < _count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                // The last particle takes its position in the list.
                _count--;
                particle = _particles[_count];
                i--;
                continue;
            }

            particle.Velocity.Y -= Effect.Gravity * seconds;
            particle.Velocity *= keptFraction;
            particle.Position += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
            if (Effect.Bounce is { } bounce && particle.Position.Y < floor && particle.Velocity.Y < 0)
            {
                particle.Position.Y = floor;
                particle.Velocity = new Vector3(particle.Velocity.X, -particle.Velocity.Y, particle.Velocity.Z) * bounce;
                particle.Spin *= bounce;
            }
        }
    }

    private float GetSourceVisibility(in CameraView view) => Effect.NeedsVisibleSource
        ? Math.Clamp(view.WorldToScreen(Transform.Position).Y / (VisibleHeight * view.ScreenSize.Y), 0, 1)
        : 1;

    private float VisibilityAt(float age)
    {
        var fadeIn = Effect.FadeIn > 0 ? MathF.Min(age / Effect.FadeIn, 1) : 1;
        var fadeOut = Effect.FadeOut > 0 ? MathF.Min((1 - age) / Effect.FadeOut, 1) : 1;
        return MathF.Min(fadeIn, fadeOut);
    }

    private void DrawMesh(FrameContent frame, Mesh mesh, in Particle particle, float size, Color color,
        in Matrix4x4 toWorld)
    {
        var position = Vector3.Transform(particle.Position, toWorld);
        size *= Math.Clamp(Vector3.Distance(frame.View.Position, position) / MinCameraDistance - 1, 0, 1);
        if (size <= 0)
            return;

        var world = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromAxisAngle(particle.Axis, particle.Turn);
        world.Translation = particle.Position;
        world *= toWorld;
        var instance = new MeshInstance();
        instance.SetWorldMatrix(world);
        frame.AddMesh(new PlacedMesh(mesh, Effect.Material, ref instance)
        {
            Tint = color,
            Center = world.Translation,
            Radius = mesh.Bounds.Size.Length() / 2 * size,
        });
    }

    private void DrawDisc(FrameContent frame, in Particle particle, float size, Color color, in Matrix4x4 toWorld)
    {
        var position = Vector3.Transform(particle.Position, toWorld);
        var rim = new SoftRim(Effect.Softness, Effect.Additive, Effect.Star);
        if (Effect.Streak > 0 && particle.Velocity.LengthSquared() > 0.01f)
        {
            var velocity = Vector3.TransformNormal(particle.Velocity, toWorld);
            var along = Vector3.Normalize(velocity) * size / 2 + velocity * (Effect.Streak / 2);
            var across = Vector3.Cross(along, frame.View.Position - position);
            frame.AddDisc(position, Vector3.Normalize(across) * size / 2, along, color, rim);
            return;
        }

        // The disc is moved towards the camera by its radius: the ground would cut a cloud of dust in a straight line.
        position += Vector3.Normalize(frame.View.Position - position) * size / 2;
        var (sin, cos) = MathF.SinCos(particle.Turn);
        var x = (frame.Right * cos + frame.Up * sin) * size / 2;
        var y = (frame.Up * cos - frame.Right * sin) * size / 2;
        frame.AddDisc(position, x, y, color, rim);
    }

    private struct Particle
    {
        public Vector3 Position;
        public Vector3 Velocity;
        public Vector3 Axis;
        public float Age;
        public float Life;
        public float Size;
        public float Turn;
        public float Spin;
        public Color Color;
    }
}
