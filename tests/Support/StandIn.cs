using System.Reflection;

namespace Support;

/// <summary>
/// Stands in for a service of which a test needs a few answers only:
/// <c>StandIn.For&lt;IPlayerService&gt;((nameof(IPlayerService.Player), player))</c>. An answer that is a function is
/// called; everything else does nothing.
/// </summary>
public class StandIn : DispatchProxy
{
    private Dictionary<string, object?> _answers = [];

    public static T For<T>(params (string Member, object? Answer)[] answers) where T : class
    {
        var standIn = Create<T, StandIn>();
        ((StandIn)(object)standIn)._answers = answers.ToDictionary(static pair => pair.Member, static pair => pair.Answer);
        return standIn;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        var name = method!.IsSpecialName ? method.Name[4..] : method.Name;
        if (_answers.TryGetValue(name, out var answer))
            return answer is Delegate call ? call.DynamicInvoke(arguments) : answer;
        var type = method.ReturnType;
        return type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }
}
