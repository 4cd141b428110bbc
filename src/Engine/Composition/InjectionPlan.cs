using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Composition;

/// <summary>Something that a class needs: a parameter or a field.</summary>
internal sealed class Dependency(Type type, string name, ICustomAttributeProvider source)
{
    private bool? _isOptional;

    public Type Type { get; } = type;

    public string Name { get; } = name;

    public object? Id { get; } = source.IsDefined(typeof(IdAttribute), inherit: true)
        ? ((IdAttribute)source.GetCustomAttributes(typeof(IdAttribute), inherit: true)[0]).Id
        : null;

    /// <summary>Nullable, or with a default value. Only checked if nothing is bound, since it is slow.</summary>
    public bool IsOptional => _isOptional ??= source switch
    {
        ParameterInfo info => info.HasDefaultValue || IsNullable(new NullabilityInfoContext().Create(info)),
        FieldInfo info => IsNullable(new NullabilityInfoContext().Create(info)),
        _ => false,
    };

    public object? Default =>
        source is ParameterInfo { HasDefaultValue: true } parameter ? parameter.DefaultValue : null;

    private static bool IsNullable(NullabilityInfo info) => info.WriteState == NullabilityState.Nullable;
}

/// <summary>What a class needs, and how it is passed. Determined once for each class.</summary>
internal sealed class InjectionPlan
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, InjectionPlan> Plans = new();

    private readonly ConstructorInfo? _constructor;

    private InjectionPlan(Type type)
    {
        Type = type;
        Interfaces = Array.FindAll(type.GetInterfaces(), IsContract);
        HasSteps = Lifecycle.HasSteps(type);
        if (!type.IsAbstract)
            _constructor = ChooseConstructor(type);
        ConstructorDependencies = _constructor is null ? [] : GetDependencies(_constructor);

        var declaringType = type;
        while (declaringType is not null && declaringType != typeof(object))
        {
            AddMembers(declaringType);
            declaringType = declaringType.BaseType;
        }
    }

    public Type Type { get; }

    /// <summary>The interfaces by which the class can be requested.</summary>
    public Type[] Interfaces { get; }

    public bool HasSteps { get; }

    public Dependency[] ConstructorDependencies { get; }

    /// <summary>Base classes first.</summary>
    public List<(FieldInfo Field, Dependency Dependency)> Fields { get; } = [];

    /// <inheritdoc cref="Fields"/>
    public List<(MethodInfo Method, Dependency[] Dependencies)> Methods { get; } = [];

    /// <summary>Dependencies of fields and methods, which are also set on objects that were created elsewhere.</summary>
    public IEnumerable<Dependency> MemberDependencies =>
    [
        .. Fields.Select(static entry => entry.Dependency),
        .. Methods.SelectMany(static entry => entry.Dependencies),
    ];

    public static InjectionPlan Of(Type type) => Plans.GetOrAdd(type, static type => new InjectionPlan(type));

    public object Create(object?[] arguments) =>
        _constructor?.Invoke(BindingFlags.DoNotWrapExceptions, binder: null, arguments, culture: null)
        ?? throw new CompositionException($"[Container] {Type.Name} can't be created, since it is abstract");

    private void AddMembers(Type declaringType)
    {
        // Searched by name, since the runtime keeps a description of each method that was ever listed.
        foreach (MethodInfo method in declaringType.GetMember("Construct", MemberTypes.Method, Declared))
        {
            // Only the first declaration is called, which leads to the override.
            if (!method.IsGenericMethod && method.GetBaseDefinition() == method)
                Methods.Insert(0, (method, GetDependencies(method)));
        }

        foreach (var field in declaringType.GetFields(Declared))
        {
            if (field.IsDefined(typeof(InjectAttribute)))
                Fields.Insert(0, (field, new Dependency(field.FieldType, field.Name, field)));
        }
    }

    /// <summary>
    /// Whether a class can be requested by this interface. Not by those of .NET, nor by <see cref="ITick"/> and the like.
    /// </summary>
    private static bool IsContract(Type type)
    {
        var isSystemType = type.Namespace is { } name && (name == "System" || name.StartsWith("System."));
        return !isSystemType && type.Namespace != typeof(ITick).Namespace;
    }

    private static ConstructorInfo? ChooseConstructor(Type type)
    {
        var constructors = type.GetConstructors();
        if (constructors.Length == 0)
            constructors = type.GetConstructors(BindingFlags.Instance | BindingFlags.NonPublic);

        return constructors.FirstOrDefault(static candidate => candidate.IsDefined(typeof(InjectAttribute)))
            ?? constructors.MaxBy(static candidate => candidate.GetParameters().Length);
    }

    private static Dependency[] GetDependencies(MethodBase method) => Array.ConvertAll(method.GetParameters(),
        static parameter => new Dependency(parameter.ParameterType, parameter.Name!, parameter));
}
