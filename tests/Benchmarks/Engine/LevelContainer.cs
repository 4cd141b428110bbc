using System.Reflection;

namespace Benchmarks.Engine;

/// <summary>
/// A container with as many services as a level. Eager services depend on a few others, and have code that runs at the
/// start.
/// </summary>
public sealed class LevelContainer : Benchmark
{
    private const int Bindings = 400;
    private const int EagerBindings = 150;

    private static readonly MethodInfo BindMethod =
        typeof(LevelContainer).GetMethod(nameof(BindService), BindingFlags.Static | BindingFlags.NonPublic)!;

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Action<Container, bool>[] _bind = [.. Enumerable.Range(0, Bindings).Select(MakeBind)];
    private Container? _container;

    public override string Name => "Container: 400 bindings, 150 eager, built and initialised";

    public override string Wanted => "under 50 ms";

    public override int WarmUps => 3;

    public override int Rounds => 50;

    public override void BeforeRound() => _container?.Dispose();

    public override void Round()
    {
        _container = new Container(_loop.Stage.Active);
        for (var i = 0; i < _bind.Length; i++)
            _bind[i](_container, i % 8 < 3 && i < EagerBindings * 8 / 3);
        _container.Start();
    }

    public override void Dispose()
    {
        _loop.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Each binding has its own type, as in a game: the number is written in base three with nested type arguments.
    /// </summary>
    private static Action<Container, bool> MakeBind(int number)
    {
        var digits = typeof(Zero);
        for (var left = number + 1; left > 0; left /= 3)
            digits = (left % 3 == 0 ? typeof(A<>) : left % 3 == 1 ? typeof(B<>) : typeof(C<>)).MakeGenericType(digits);
        return BindMethod.MakeGenericMethod(digits).CreateDelegate<Action<Container, bool>>();
    }

    private static void BindService<T>(Container container, bool isEager)
    {
        if (isEager)
            container.Bind<Service<T>>().Eager();
        else
            container.Bind<Idle<T>>();
    }

    private interface IService<T>;

    private sealed class Idle<T> : IService<T>;

    private sealed class Service<T>(SignalBus signals, GameLoop loop, Clock clock)
        : IService<T>, IInitialize, IDisposable
    {
        private IDisposable? _heard;

        public void Initialize() => _heard = signals.Subscribe<T>(_ => loop.Quit());

        public void Dispose()
        {
            if (clock.Frame >= 0)
                _heard?.Dispose();
        }
    }

    private sealed class Zero;

    private sealed class A<T>;

    private sealed class B<T>;

    private sealed class C<T>;
}
