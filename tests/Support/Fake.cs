using System.Reflection;

namespace Support;

/// <summary>
/// Fake of a service of which a test needs only a few members:
/// <c>Fake.For&lt;IPlayerService&gt;((nameof(IPlayerService.Player), player))</c>. If the answer of a member is a
/// delegate, it is called. All other members do nothing, return empty values, and call their callbacks at once.
/// </summary>
public class Fake : DispatchProxy
{
    private Dictionary<string, object?> _answers = [];

    public static T For<T>(params (string Member, object? Answer)[] answers) where T : class
    {
        var fake = Create<T, Fake>();
        ((Fake)(object)fake)._answers = answers.ToDictionary(static pair => pair.Member, static pair => pair.Answer);
        return fake;
    }

    /// <summary>Returns a fake of any service, for a container in which it isn't bound.</summary>
    public static object For(Type service) => Create(service, typeof(Fake));

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        // The methods of a property are called get_Name and set_Name.
        var name = method!.IsSpecialName ? method.Name[4..] : method.Name;
        if (_answers.TryGetValue(name, out var answer))
            return answer is Delegate call ? call.DynamicInvoke(arguments) : answer;

        foreach (var callback in arguments?.OfType<Action>() ?? [])
            callback();
        foreach (var parameter in method.GetParameters().Where(static parameter => parameter.IsOut))
            arguments![parameter.Position] = GetEmptyValue(parameter.ParameterType.GetElementType()!);
        return GetEmptyValue(method.ReturnType);
    }

    private static object? GetEmptyValue(Type type)
    {
        if (type.IsValueType)
            return type == typeof(void) ? null : Activator.CreateInstance(type);
        if (type == typeof(IDisposable))
            return R3.Disposable.Empty;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(R3.Observable<>))
        {
            return typeof(R3.Observable).GetMethod(nameof(R3.Observable.Never), 1, [])!
                .MakeGenericMethod(type.GetGenericArguments()).Invoke(null, null);
        }

        if (!type.IsInterface || !type.IsGenericType)
            return null;

        var arguments = type.GetGenericArguments();
        var collection = (arguments.Length == 1 ? typeof(List<>) : typeof(Dictionary<,>)).MakeGenericType(arguments);
        return collection.IsAssignableTo(type) ? Activator.CreateInstance(collection) : null;
    }
}
