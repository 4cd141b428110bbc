/*
 * Sorts types into primitive, dictionary, list and object contracts, and builds the simple ones by
 * plain reflection. CreateContract chooses by a chain of tests whose order matters; the Create
 * methods that it calls build the contract or leave shapes they don't cover to the base class.
 * Prepare then gives collections and objects a way to be created empty.
 */
using System.Collections;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Engine.Storage;

/// <summary>
/// Describes the game's own types to the JSON library, which makes the program start faster. By default, it would
/// load further libraries for databases, XML and dynamic objects to check each type, and compile code for each
/// property.
/// </summary>
public class PlainContracts : DefaultContractResolver
{
    /// <summary>Uses these contracts for all JSON that is read or written without explicit settings.</summary>
    public static void UseForAll()
    {
        // The resolver keeps the contracts it has created, so one instance is shared; a new one
        // for each call would build them again.
        var settings = new JsonSerializerSettings { ContractResolver = new PlainContracts() };
        JsonConvert.DefaultSettings = () => settings;
    }

    protected override JsonContract CreateContract(Type objectType)
    {
        // The type code of int? is Object, so the tests need the type inside. The contract still
        // gets the original type, which shows that null is allowed.
        var type = Nullable.GetUnderlyingType(objectType) ?? objectType;
        if (Type.GetTypeCode(type) != TypeCode.Object)
            return CreatePrimitiveContract(objectType);
        // Must come before the list test: byte[] and JObject are also IList, but need contracts
        // for base64 text and JSON tokens.
        if (type.Assembly == typeof(JsonConvert).Assembly || type == typeof(byte[]))
            return base.CreateContract(objectType);
        if (typeof(IDictionary).IsAssignableFrom(type))
            return CreateDictionaryContract(objectType);
        if (typeof(IList).IsAssignableFrom(type))
            return CreateArrayContract(objectType);
        if (type == typeof(object) || IsOurs(type))
            return CreateObjectContract(objectType);

        // Guid ends up here, as do sets, which are enumerable but no IList.
        return base.CreateContract(objectType);
    }

    protected override JsonPrimitiveContract CreatePrimitiveContract(Type objectType) => new(objectType);

    protected override JsonLinqContract CreateLinqContract(Type objectType) => new(objectType);

    protected override JsonDictionaryContract CreateDictionaryContract(Type objectType) =>
        HasPlainConstructor(objectType)
            ? Prepare(new JsonDictionaryContract(objectType))
            : base.CreateDictionaryContract(objectType);

    protected override JsonArrayContract CreateArrayContract(Type objectType) =>
        objectType.IsArray || HasPlainConstructor(objectType)
            ? Prepare(new JsonArrayContract(objectType))
            : base.CreateArrayContract(objectType);

    protected override JsonObjectContract CreateObjectContract(Type objectType)
    {
        var type = Nullable.GetUnderlyingType(objectType) ?? objectType;
        var constructors = type.GetConstructors(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        var publicConstructors = Array.FindAll(constructors, static candidate => candidate.IsPublic);
        var constructor = Array.Find(constructors,
            static candidate => candidate.IsDefined(typeof(JsonConstructorAttribute)));
        // A class with one public constructor uses it, with or without parameters. An unmarked
        // struct never does: with a public constructor it goes to the base class below, without
        // one it starts from its default value.
        if (constructor is null && publicConstructors.Length == 1 && !type.IsValueType)
            constructor = publicConstructors[0];

        // With several constructors, the library chooses one by its own rules.
        if (constructor is null && (publicConstructors.Length > 0 || !type.IsValueType))
            return base.CreateObjectContract(objectType);

        var contract = Prepare(new JsonObjectContract(objectType));
        contract.MemberSerialization = type.GetCustomAttribute<JsonObjectAttribute>()?.MemberSerialization
            ?? MemberSerialization.OptOut;
        foreach (var property in CreateProperties(type, contract.MemberSerialization))
            contract.Properties.AddProperty(property);

        if (constructor is null)
            return contract;

        // The arguments come in the order of CreatorParameters, which are matched with the
        // properties by name, so the properties must be added first.
        contract.OverrideCreator = constructor.Invoke;
        foreach (var parameter in CreateConstructorParameters(constructor, contract.Properties))
            contract.CreatorParameters.AddProperty(parameter);
        return contract;
    }

    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) =>
        new ReflectionValueProvider(member);

    private static bool IsOurs(Type type) =>
        type.Assembly != typeof(object).Assembly && !typeof(IEnumerable).IsAssignableFrom(type);

    private static bool HasPlainConstructor(Type type) => type.GetConstructor(Type.EmptyTypes) is not null;

    private static T Prepare<T>(T contract) where T : JsonContract
    {
        // GetConstructor returns null for a struct that declares no constructor, yet Activator can
        // create it. Arrays and classes that need arguments get no creator here.
        if (contract.CreatedType.IsValueType || HasPlainConstructor(contract.CreatedType))
            contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType)!;
        return contract;
    }
}
