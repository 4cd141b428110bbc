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

    private static readonly Type[] Digits = [typeof(A<>), typeof(B<>), typeof(C<>)];

    private static readonly MethodInfo BindMethod =
        typeof(LevelContainer).GetMethod(nameof(BindService), BindingFlags.Static | BindingFlags.NonPublic)!;

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Action<Container, bool>[] _bind = [.. Enumerable.Range(0, Bindings).Select(CreateBind)];
    private Container? _container;

    public override string Name => "Container: 400 bindings, 150 eager, built and initialised";

    public override string ExpectedResult => "under 50 ms";

    public override int WarmUps => 3;

    public override int Rounds => 50;

    public override void BeforeRound() => _container?.Dispose();

    public override void Round()
    {
        _container = new Container(_loop.Stage.Active);
        for (var i = 0; i < _bind.Length; i++)
        {
            // Three of eight, until there are enough.
            var isEager = i % 8 < 3 && i < EagerBindings * 8 / 3;
            _bind[i](_container, isEager);
        }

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
    private static Action<Container, bool> CreateBind(int number)
    {
        var digits = typeof(Zero);
        for (var rest = number + 1; rest > 0; rest /= 3)
            digits = Digits[rest % 3].MakeGenericType(digits);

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
        private IDisposable? _subscription;

        public void Initialize() => _subscription = signals.Subscribe<T>(_ => loop.Quit());

        public void Dispose()
        {
            if (clock.Frame >= 0)
                _subscription?.Dispose();
        }
    }

    private sealed class Zero;

    private sealed class A<T>;

    private sealed class B<T>;

    private sealed class C<T>;
}
